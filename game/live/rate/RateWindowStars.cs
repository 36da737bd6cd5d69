/*
 * Shows a row of stars and reports presses, but doesn't change itself on a press: the owner gets
 * the number through the callback and must call UpdateStars to fill the stars. The count set there
 * is what GetStarsCount returns.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Rate;

/// <summary>Five stars that the player can press to rate the game.</summary>
public sealed class RateWindowStars : UIObject
{
    private const int StarCount = 5;
    private const float StarSize = 210;

    private readonly Picture[] _stars =
        [.. Enumerable.Range(1, StarCount).Select(number => new Picture("starOff", StarSize) { Name = $"star_{number}" })];
    private readonly ExtendedButton[] _buttons;
    private int _count;

    /// <param name="pressed">Called with the number of the pressed star, 1 to 5.</param>
    public RateWindowStars(Action<int> pressed) : base("stars")
    {
        Height = StarSize;
        Add<RowLayout>(layout => (layout.Align, layout.Spacing) = (Align.Center, 20));
        Content.Add(_stars);
        _buttons = [.. _stars.Select(star => star.Add<ExtendedButton>())];
        for (int i = 0; i < StarCount; i++)
        {
            // Each handler needs its own copy, because the loop variable is shared: read at the
            // press, it would give 6 for every star.
            int number = i + 1;
            _buttons[i].Clicked += () => pressed(number);
        }
    }

    public void UpdateStars(int count, bool isClickActive)
    {
        // Out-of-range counts are clamped; with 3, indices 0 to 2 are lit.
        _count = Math.Clamp(count, 0, StarCount);
        for (int i = 0; i < StarCount; i++)
        {
            _stars[i].Sprite = Art.Icon(i < _count ? "starOn" : "starOff");
            _buttons[i].IsInteractable = isClickActive;
        }
    }

    public int GetStarsCount() => _count;
}

using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>Half of the pipe between two talents, filled as far as the player has learned them.</summary>
public sealed class TalentsPipe : UIObject
{
    private readonly UIObject _fill;

    /// <param name="isUpper">Whether it goes from the middle of its cell to the top; otherwise from the bottom to the middle.</param>
    public TalentsPipe(bool isUpper, float x) : base(isUpper ? "line_up" : "line_down")
    {
        float from = isUpper ? 0.5f : 0;
        Anchor = new Anchor(new(0, from), new(0, from + 0.5f), new(0.5f, 0.5f));
        (Width, X) = (68, x);
        _fill = new Surface("pipe-fill") { Anchor = new Anchor(new(0.5f, 0), new(0.5f, 1), new(0.5f, 0.5f)), Width = 38 };
        Content.Add([new Surface("pipe"), _fill]);
    }

    /// <summary>The filled part, 0 to 1, from below.</summary>
    public float Amount
    {
        set
        {
            _fill.IsActive = value > 0;
            _fill.Rect.AnchorMax = new(0.5f, value);
        }
    }

    public Task Fill(float duration, CancellationToken token) =>
        Tween.Value(0, 1, duration, value => Amount = value).Ease(Ease.Linear).Of(this).ToTask(token);
}

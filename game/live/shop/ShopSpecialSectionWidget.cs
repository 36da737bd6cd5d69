/*
 * Shows one card by keeping the others a canvas width to the side. _selectedIndex names the card
 * in view: ReDraw and ScrollTo set it and call Place, which moves the cards there at once, while
 * the arrows go through Slide to SlideTo, which moves them over time and ends in Place too. Setup
 * must run before ReDraw, since it sets the Context that new cards need.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>A section with special offers, one at a time, and arrows to see the others.</summary>
public sealed class ShopSpecialSectionWidget : ShopSectionWidget
{
    private const float SlideTime = 0.4f, RestTime = 0.1f;

    private readonly Restartable _slide = new();
    private readonly Cap _paint;
    private readonly UIObject _cards = new("cards") { Anchor = Anchor.Fill };
    private readonly IconButton _buttonScrollLeft, _buttonScrollRight;
    private int _selectedIndex;
    private bool _isAnimating;

    public ShopSpecialSectionWidget(ShopSectionId id, string title, Cap paint) : base(id, title)
    {
        _paint = paint;
        (_buttonScrollLeft, _buttonScrollRight) = (Arrow("left", Anchor.Left, 20, -1), Arrow("right", Anchor.Right, -20, 1));
        Content.Add(new UIObject("crates")
        {
            Height = ShopSpecialItemWidget.CardHeight + 30, Content = { _cards, _buttonScrollLeft, _buttonScrollRight },
        });
    }

    public override void Setup(IClientContext context)
    {
        base.Setup(context);
        // None yet: the first offer may be one that has come back.
        _selectedIndex = -1;
    }

    public override void ReDraw()
    {
        // Remembered as an offer, because SetupItems can shift the indices. If A, B and C become B
        // and C while B shows, index 1 would mean C; ScrollTo finds B again at 0.
        ShopConfig? shown = Items.ElementAtOrDefault(_selectedIndex)?.Config;
        SetupItems(_cards, config => new ShopSpecialItemWidget(Context, config, _paint));
        if (_selectedIndex < 0 || _selectedIndex >= OfferCount)
            _selectedIndex = 0;
        ScrollTo(shown);
    }

    public override void ScrollTo(ShopConfig? config)
    {
        // An offer that isn't here, or null, leaves the selection as it is.
        for (int i = 0; i < OfferCount; i++)
        {
            if (Items[i].Config == config)
                _selectedIndex = i;
        }
        Place();
    }

    private void Place()
    {
        _slide.Cancel();
        _isAnimating = false;
        for (int i = 0; i < OfferCount; i++)
            Items[i].X = GetStation(i, _selectedIndex);
        ShowArrows(_selectedIndex);
    }

    private void Slide(int step)
    {
        int target = _selectedIndex + step;
        if (!_isAnimating && target >= 0 && target < OfferCount)
            SlideTo(target, _slide.Restart(default)).Forget();
    }

    private async Task SlideTo(int target, CancellationToken token)
    {
        _isAnimating = true;
        ShowArrows(target);
        for (int i = 0; i < OfferCount; i++)
            Items[i].MoveTo(new(GetStation(i, target), 0), SlideTime).Ease(Ease.InOutSine).Real().ToTask(token).Forget();
        // Waits 0.5 s, a little longer than the movement. Until then _selectedIndex is the old
        // card, so a ReDraw in between returns to it.
        await Wait.RealSeconds(SlideTime + RestTime, token);
        _selectedIndex = target;
        Place();
    }

    private void ShowArrows(int index) => (_buttonScrollLeft.IsActive, _buttonScrollRight.IsActive) = (index > 0, index < OfferCount - 1);

    /// <summary>
    /// Gives -1, 0 or 1 canvas widths: for cards 0 to 3 with card 1 selected, -1, 0, 1 and 1. Cards
    /// further away share a place, so a step moves only two.
    /// </summary>
    private static float GetStation(int index, int selected) => Math.Sign(index - selected) * Theme.CanvasWidth;

    private IconButton Arrow(string icon, Anchor anchor, float x, int step) =>
        new(icon, Cap.Steel, CapSize.Square with { Height = 140, Icon = 70, Padding = 32 })
        {
            Anchor = anchor, X = x, Clicked = () => Slide(step),
        };
}

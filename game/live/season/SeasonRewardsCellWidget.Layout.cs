/*
 * Builds the parts of a reward cell once, when the constructor runs. The tile, card holder and
 * claim button sit under one object whose CanvasGroup fades them together, while the check mark
 * and the lock are its siblings and so keep their full opacity.
 */
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

public sealed partial class SeasonRewardsCellWidget
{
    /// <summary>
    /// The cell is 560 wide. Moved left by 128, the card spans -244 to -12 from the centre and
    /// clears the button, which spans 20 to 250; unmoved, it would reach 116 and overlap it.
    /// </summary>
    private const float CardWidth = 232, ClaimShift = 128;

    private readonly Surface _background = new("tile-steel");
    private readonly UIObject _container = new("card") { Anchor = Anchor.Center, Size = new(CardWidth) };
    private readonly Picture _objectReceived = new("check", 130) { Name = "received" };
    private readonly Picture _objectLocked = new("lock", 92) { Anchor = Anchor.TopRight.By(0.5f, 0.5f), Position = new(-152, -48) };
    private CapButton _buttonClaim = null!;
    private CanvasGroup _canvasGroup = null!;
    private UIShineElement _shine = null!;

    private void Build()
    {
        Size = new(560, 322);
        CapSize size = CapSize.M with { Height = 158, Letters = Letters.Outlined(60, 10, 5), Padding = 20 };
        _buttonClaim = new CapButton("[season_claim]", Cap.Green, size)
        {
            Name = "claim", Anchor = Anchor.Right, X = -30, Width = 230, Clicked = () => Claimed?.Invoke(),
        };
        var dimmed = new UIObject("dimmed") { Anchor = Anchor.Fill, Content = { _background, _container, _buttonClaim } };
        _canvasGroup = dimmed.Add<CanvasGroup>();
        _shine = _background.Add<UIShineElement>();
        Content.Add([dimmed, _objectReceived, _objectLocked]);
    }
}

/*
 * Draws the ticket count, the fill of the bar and the chests along it from the state of
 * CarnivalModule. The first ReDraw that finds rewards creates the chests, and later ones only
 * refresh them. Update is for repeated calls: it does nothing while the count is the one last
 * drawn, and otherwise redraws and plays the sound.
 */
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>A bar with the number of tickets and the chests that they open.</summary>
public sealed class CarnivalProgressWidget : UIObject
{
    private const float TrackWidth = 830;

    private readonly Caption _labelPoints = new("", Letters.Outlined(72, 10, 5)) { Y = -102 };
    private readonly Bar _sliderProgress = new(BarColor.Yellow, TrackWidth, 72) { Anchor = Anchor.Center };
    private readonly UIObject _container = new("track") { Anchor = Anchor.Center, Size = new(TrackWidth, 72), X = -24 };
    private readonly CurrencyTargetWidget _anchorTarget;
    private readonly List<CarnivalProgressItem> _items = [];
    [FromContext] private readonly CarnivalModule _carnivalModule = null!;
    [FromContext] private readonly CurrencyModule _currencyModule = null!;
    private readonly IClientContext _context;
    /// <summary>
    /// The count last drawn, which ReDraw sets and Update compares with the module's.
    /// </summary>
    private int _points;

    public CarnivalProgressWidget(IClientContext context) : base("progress")
    {
        context.Fill(this);
        _context = context;
        Height = 704;
        var ticket = new Picture("ticket", 176)
        {
            Anchor = Anchor.Left.By(0.5f, 0.5f), Position = new(126, 26), Content = { _labelPoints },
        };
        _container.Content.Add(_sliderProgress);
        Content.Add([
            new Surface("round", 64) { Inset = new Edges(12), Color = Color.Hex("1b2c66") }, Shine(), new Surface("frame-rim"),
            Frame.Corner("red", Anchor.TopLeft), Frame.Corner("red", Anchor.BottomLeft), Frame.Corner("yellow", Anchor.BottomRight),
            _container, ticket,
        ]);
        _anchorTarget = ticket.Add<CurrencyTargetWidget>(target => target.Aim(ticket));
    }

    /// <summary>Lets the icons of new tickets fly to this bar.</summary>
    public void SetTarget(bool isTarget)
    {
        // This class doesn't deregister on its own, so whoever passes true has to pass false
        // later.
        if (isTarget)
            _currencyModule.RegisterTargetAnchor(CarnivalModule.Currency, _anchorTarget);
        else
            _currencyModule?.DeregisterTargetAnchor(_anchorTarget);
    }

    /// <summary>Fills the bar, with a sound.</summary>
    public void Update()
    {
        if (_points == _carnivalModule.Points)
            return;
        ReDraw();
        AudioEvent.Play(AudioType.UISeasonsFill);
    }

    public void ReDraw()
    {
        _points = _carnivalModule.Points;
        _labelPoints.Text = $"{_points}";
        // MaxPoints is 0 when there are no chests, and the bar then stays empty instead of
        // dividing by zero. With 30 of 120 tickets the value is 0.25.
        _sliderProgress.Value = _carnivalModule.MaxPoints > 0 ? (float)_points / _carnivalModule.MaxPoints : 0;
        // The chests can't be made in the constructor with certainty, because Rewards is empty
        // until the configs have loaded. Once made they are kept, so a later change of Rewards
        // isn't picked up.
        if (_items.Count == 0)
            Template.Make(MakeItems);
        _items.ForEach(item => item.ReDraw());
    }

    /// <summary>The light behind the last chest.</summary>
    private static UIObject Shine()
    {
        // Starts without a sprite, because CarnivalEffectWidget sets one later and fades it in to
        // the colour given here. X matches the last chest's middle: 415 for half the track, plus
        // 105 from Align, minus the track's offset of 24.
        var star = new Picture((Sprite?)null, 1500) { Anchor = Anchor.Center, X = 496, Color = Color.Hex("8fa8ff").WithAlpha(0.35f) };
        star.Add<CarnivalEffectWidget>();
        var shine = new UIObject("shine") { Anchor = Anchor.Fill, Inset = new Edges(12), Content = { star } };
        shine.Add<Mask>(mask => mask.Radius = 64);
        return shine;
    }

    private void MakeItems()
    {
        IReadOnlyList<CarnivalRewardConfig> rewards = _carnivalModule.Rewards;
        for (int i = 0; i < rewards.Count; i++)
        {
            var item = new CarnivalProgressItem(rewards[i], _context, isUp: i % 2 == 0, isLast: i == rewards.Count - 1);
            // The cast keeps the fraction that integer division would drop: 60 of 120 points gives
            // 0.5, the middle of the track.
            item.Align(TrackWidth, (float)rewards[i].Points / _carnivalModule.MaxPoints);
            _items.Add(item);
            _container.Content.Add(item);
        }
    }
}

/*
 * Plays the presentation of one merge. OnShow resets the window through Setup, which creates the
 * cards, and then starts Animate and Sound side by side with one token that OnDisabled cancels.
 * Animate first runs Melt, where the used items fly together and the result grows, and then shows
 * title, level and stat in turn. Closing by a tap is possible only after the last of these steps.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed record MergeSingleAnimationWindowArgs(MergeResult Result) : IWindowArgs;

/// <summary>Shows a merge: the items melt together, the new one appears, and then its improved numbers.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class MergeSingleAnimationWindow : Window
{
    private readonly Restartable _presentation = new();
    /// <summary>
    /// The result is at index 0 and the used items follow. Animate and Melt rely on this order.
    /// </summary>
    private readonly List<EquipmentItemWidget> _items = [];
    private UIObject _objectClose = null!;
    private WidgetAnimated _animatedTitle = null!;
    private WidgetAnimated _animatedLevel = null!;
    private WidgetAnimated _animatedStat = null!;
    private MergeGain _level = null!;
    private MergeGain _stat = null!;
    private UIObject _anchorResult = null!;
    private UIObject _pipes = null!;
    private UIObject _facts = null!;
    private StarBurst _stars = null!;

    /// <summary>The places of the used items; the improved one is the first.</summary>
    private UIObject[] _anchorsOrigin = [];
    private bool _canClose;

    protected override void OnDisabled() => _presentation.Cancel();

    protected override void OnShow(IWindowArgs? args)
    {
        // This is reset at each showing, because it is still true from an earlier presentation
        // that ran to its end.
        _canClose = false;
        CancellationToken token = _presentation.Restart(Life);
        // Setup has to come before Animate, which reads the new result card before its first
        // await.
        Setup(((MergeSingleAnimationWindowArgs)args!).Result);
        Animate(token).Forget();
        Sound(token).Forget();
    }

    private void Setup(MergeResult result)
    {
        _items.ForEach(item => item.Object.Destroy());
        _items.Clear();
        // Title and gains are hidden here, and the panel is scaled to 0 below, so that nothing of
        // the previous showing is seen while the items melt.
        foreach (WidgetAnimated widget in (WidgetAnimated[])[_animatedTitle, _animatedLevel, _animatedStat])
            widget.Hide();
        _objectClose.IsActive = false;
        _facts.Scale = 0;
        _stat.SetupStat(Context, result.Primary, result.Result);
        _level.SetupLevel(Context, result.Primary, result.Result);

        EquipmentItem[] origin = [result.Primary, .. result.Secondaries];
        // At most three used items are shown. The limit is the same as that of Zip below, which
        // stops at the shorter list, so each place that is switched on gets a card.
        PlaceOrigin(Math.Min(origin.Length, _anchorsOrigin.Length));
        _items.Add(EquipmentRegistry.CreateEquipmentWidget(result.Result, _anchorResult, Context, ResultWidth));
        foreach ((EquipmentItem item, UIObject anchor) in origin.Zip(_anchorsOrigin))
        {
            EquipmentItemWidget card = EquipmentRegistry.CreateEquipmentWidget(item, anchor, Context, OriginWidth);
            card.AsMergeSlot(isExactlyItemRequired: true);
            _items.Add(card);
        }
    }

    private async Task Animate(CancellationToken token)
    {
        EquipmentItemWidget result = _items[0];
        // The shine is added anew each time, because Setup has just created this card and
        // destroyed the one before.
        UIShineElement background = Shine(result.Card.Find("card-steel")!), icon = Shine(result.Card.Image.Object);
        await Melt(token);
        await _animatedTitle.Show(token);
        background.Play();
        await _facts.ScaleTo(1, 0.25f).Ease(Ease.OutBack).ToTask(token);
        await _animatedLevel.Show(token);
        icon.Play();
        await _animatedStat.Show(token);
        _objectClose.IsActive = true;
        // If the token is cancelled during a step above, this isn't reached and taps stay without
        // effect until a later showing completes.
        _canClose = true;
    }

    /// <summary>Moves the old items to the middle, where the new one appears.</summary>
    private async Task Melt(CancellationToken token)
    {
        _anchorResult.Scale = 0;
        _pipes.IsActive = false;
        foreach (UIObject anchor in _anchorsOrigin)
        {
            anchor.Scale = 0;
            anchor.ScaleTo(1, 0.2f).Ease(Ease.OutBack).ToTask(token).Forget();
        }
        // The used cards need 0.2 seconds to pop up; the remaining 0.1 lets them rest before the
        // pipes appear and the flight begins.
        await Wait.Seconds(0.3f, token);
        _pipes.IsActive = true;
        // The result at index 0 is skipped, as it is the target. The result appears only when all
        // copies have arrived.
        await Task.WhenAll(_items.Skip(1).Select(part => FlyIn(part.Card, token)));
        _stars.Play();
        // The flash fades over the same 0.4 seconds in which the result grows, so it isn't awaited
        // separately.
        Flash(_items[0].Card, token).Forget();
        await _anchorResult.ScaleTo(1, 0.4f).Ease(Ease.OutBack).ToTask(token);
    }

    /// <summary>Lets a picture of an old item fly to the place of the new one.</summary>
    private async Task FlyIn(ItemCard part, CancellationToken token)
    {
        // Only a copy moves, and its parent is the window's own object. The card keeps its place
        // in the row.
        UIObject picture = part.CopyPicture((UIObject)Object);
        try
        {
            picture.ScaleTo(0.4f, 0.3f).Ease(Ease.InSine).ToTask(token).Forget();
            await picture.MoveToScreen(_anchorResult.Rect.ScreenPosition, 0.3f).Ease(Ease.InSine).ToTask(token);
        }
        finally
        {
            // This also runs when the flight is cancelled, so that closing the window early leaves
            // no copy behind.
            picture.Destroy();
        }
    }

    private static async Task Flash(ItemCard card, CancellationToken token)
    {
        List<Graphic> graphics = [];
        card.GetInChildren(graphics);
        // The value falls from 1 to 0, so the card starts fully flashed and ends in its normal
        // colours.
        await Tween.Value(1, 0, 0.4f, flash => graphics.ForEach(graphic => graphic.Flash = flash)).Of(card).ToTask(token);
    }

    /// <summary>Plays the sound at the moment in which the new item appears.</summary>
    private static async Task Sound(CancellationToken token)
    {
        // This is the pause of 0.3 seconds in Melt plus the flight of 0.3 seconds in FlyIn. If
        // either changes, this has to change too.
        await Wait.Seconds(0.6f, token);
        AudioEvent.Play(AudioType.LobbyMerge);
    }

    private static UIShineElement Shine(SceneObject thing)
    {
        UIShineElement shine = thing.Add<UIShineElement>();
        shine.Setup(0.1f, 1, Ease.InOutSine);
        return shine;
    }

    private void OnButton()
    {
        if (_canClose)
            DirectlyHide();
    }
}

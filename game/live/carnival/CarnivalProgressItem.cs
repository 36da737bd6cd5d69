/*
 * Builds one chest of the ticket bar and keeps its look in step with CarnivalModule. The
 * constructor only assembles the parts, so the owner has to call Align to place the item and
 * ReDraw to show its state. Pressing a chest that is reached and not yet taken collects it and
 * redraws this item.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>A chest of the carnival with its content. The last one is larger and at the end of the bar.</summary>
public sealed class CarnivalProgressItem : UIObject
{
    private const float CardWidth = 204, OffTrack = 121, Stem = 48, LastScale = 1.375f;

    private readonly CarnivalRewardConfig _config;
    private readonly bool _isUp, _isLast;
    private readonly UIObject _container = new("card") { Size = new(CardWidth) };
    private readonly Burst _effect = Burst.Round(340);
    private readonly Picture _objectOpened = new("check", 120);
    private readonly Surface _plate = new("round", 18);
    private readonly Caption _labelPoints;
    private readonly UIRotationShakeElement _shakeElement;
    [FromContext] private readonly CarnivalModule _carnivalModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;

    public CarnivalProgressItem(CarnivalRewardConfig config, IClientContext context, bool isUp, bool isLast) : base("place")
    {
        context.Fill(this);
        (_config, _isUp, _isLast) = (config, isUp, isLast);
        Size = new(CardWidth);
        _labelPoints = new Caption($"{config.Points}", Letters.Counter with { Size = 56 });
        // Moves the card 48 away from the bar and puts the plate with the points just past the
        // card's edge, 204 / 2 + 6 = 108 from its middle.
        float shift = isLast ? 0 : isUp ? Stem : -Stem, points = CardWidth / 2 + 6;
        // Above the bar, because the card's lower corner shows a number already.
        if (!isUp && !isLast)
            points = -points - 16;
        var chest = new UIObject("chest")
        {
            Anchor = Anchor.Center, Size = new(CardWidth), Y = shift,
            Content =
            {
                _effect, _container, _objectOpened,
                new UIObject("points")
                {
                    Size = new(138, 64), Scale = isLast ? 1 / LastScale : 1, Y = points, Content = { _plate, _labelPoints },
                },
            },
        };
        // Joins the card to the bar. The item's middle is 121 from the bar's and the stem's is
        // 52.8 nearer, so its length of 70 starts about 33 out, just inside the bar's half height
        // of 36. The last chest sits on the bar's line and needs no stem.
        if (!isLast)
            Content.Add(new Surface("plain") { Anchor = Anchor.Center, Size = new(16, 70), Y = -shift * 1.1f, Color = Theme.Ink });
        Content.Add(chest);
        ShowReward(context);
        _shakeElement = _container.Add<UIRotationShakeElement>(shake => shake.Angle = 6);
        var button = new UIObject($"chest_{config.Points}") { Anchor = Anchor.Fill };
        chest.Content.Add(button);
        button.Add<ExtendedButton>(key => key.Target = chest).Clicked += OnButton;
    }

    public void Align(float trackWidth, float factor)
    {
        // A factor of 0 is the start of the track, 0.5 its middle and 1 its end: with a width of
        // 830, 0.25 gives -207.5.
        float x = trackWidth * (factor - 0.5f);
        Scale = _isLast ? LastScale : 1;
        // The last chest moves out by three quarters of its scaled half width, 204 * 1.375 * 0.5 *
        // 0.75 = 105, so it still overlaps the track's end.
        Position = _isLast ? new(x + CardWidth * LastScale * 0.5f * 0.75f, 0) : new(x, _isUp ? OffTrack : -OffTrack);
    }

    public void ReDraw()
    {
        bool isCollected = _carnivalModule.IsChestCollected(_config.Points), isReached = _carnivalModule.IsChestAvailable(_config.Points);
        _objectOpened.IsActive = isCollected;
        _effect.IsActive = isReached && !isCollected;
        _container.Get<CanvasGroup>()!.Alpha = isCollected ? 0.4f : 1;
        _plate.Color = isReached ? Theme.Record : Theme.Recess;
        _labelPoints.Color = isReached ? Theme.Ink : Theme.QuietText;
        if (_effect.IsActive)
            _shakeElement.Play();
        else
            _shakeElement.Stop();
    }

    private void ShowReward(IClientContext context)
    {
        _container.Add<CanvasGroup>();
        Dictionary<InventoryItemId, int> items = [];
        for (int i = 0; i < _config.Items.Count; i++)
            items[_config.Items[i]] = i < _config.RewardCount.Count ? _config.RewardCount[i] : 1;
        // The card shows only the first id that isn't empty, although CollectChest hands over the
        // whole list.
        List<EquipmentItem> equipment = [.. _config.Equipments.Where(id => id.Length > 0).Take(1).Select(_inventoryModule.CreateEquipment)];
        var args = new RewardArgs(Source.Carnival, equipment, items);
        if (RewardCards.Create(args, _container, context, CardWidth) is EquipmentItemWidget card)
            card.DisableLevel();
    }

    private void OnButton()
    {
        // CollectChest leaves these checks to its caller, and the button stays after the chest is
        // taken, so further presses have to end here.
        if (!_carnivalModule.IsChestAvailable(_config.Points) || _carnivalModule.IsChestCollected(_config.Points))
            return;
        _carnivalModule.CollectChest(_config);
        ReDraw();
    }
}

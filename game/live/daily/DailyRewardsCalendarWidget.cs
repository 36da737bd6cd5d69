/*
 * Draws one day of the weekly calendar as claimed, available or still to come, and passes taps on
 * to the module. Setup must come first, since it fills in the modules; ReDraw then sets the state
 * and builds the reward cards when the config changes. The button, the card as a whole and the
 * reward widgets on it all end in Collect, which decides whether anything is given.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

/// <summary>One day of the week with its reward. Today's can be taken by a tap anywhere on it.</summary>
public sealed class DailyRewardsCalendarWidget : UIObject
{
    private const float CardWidth = 270;

    /// <summary>
    /// The limit for items and equipment together: 3 on the last day, 1 on the others.
    /// </summary>
    private readonly int _maxRewards;
    private readonly Surface _background = new("tile-steel");
    private readonly Caption _labelTitle;
    private readonly Row _container = new() { Name = "presents", Spacing = 36 };
    private readonly UIObject _objectAvailable;
    private readonly CapButton _buttonClaim;
    private readonly UIObject _objectClaimed = new("claimed") { Anchor = Anchor.Fill, Content = { new Picture("check", 150) } };
    private readonly List<ItemWidget> _cards = [];
    private readonly CanvasGroup _group;
    private readonly ExtendedButton _button;
    private readonly bool _isLast;
    [FromContext] private readonly DailyRewardsModule _module = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    [FromContext] private readonly InventoryModule _inventoryModule = null!;
    /// <summary>
    /// Kept because reward widgets are created later, in ShowCards.
    /// </summary>
    private IClientContext _context = null!;
    /// <summary>
    /// The config whose cards are shown; null until the first ReDraw.
    /// </summary>
    private DailyRewardCalendarConfig? _config;
    private bool _isToday;

    /// <param name="isLast">Whether it is the week's last day, which is wider and shows more.</param>
    public DailyRewardsCalendarWidget(bool isLast) : base("day")
    {
        (_isLast, _maxRewards) = (isLast, isLast ? 3 : 1);
        _labelTitle = new Caption("", Letters.Outlined(isLast ? 92 : 64, isLast ? 14 : 10, 5))
        {
            Anchor = isLast ? Anchor.Left : Anchor.Top,
        };
        _objectAvailable = new UIObject("available")
        {
            Anchor = Anchor.Fill,
            Content =
            {
                new CapFace(Cap.Yellow, 48),
                new Burst(Theme.Bone.WithAlpha(0.55f), isLast ? 1900 : 900, 40) { Inset = new Edges(12, 12, 12, 40) },
            },
        };
        CapSize size = CapSize.S with { Height = 116, Letters = Letters.Outlined(60, 9, 4), Padding = 40 };
        _buttonClaim = new CapButton("[season_claim]", Cap.Green, size)
        {
            Name = "claim", Anchor = isLast ? Anchor.Left : Anchor.Bottom, Position = isLast ? new(66, -72) : new(0, -8),
            Clicked = () => Collect(withDelay: false),
        };
        _container.Anchor = isLast ? Anchor.Right : Anchor.Bottom;
        Height = isLast ? 412 : 528;
        // The ordinary days share the width of their row equally.
        if (!isLast)
            Grow = 1;
        // Only what lies in this object fades when the day is claimed. The check mark and the
        // button are outside it and keep their full strength.
        var dimmed = new UIObject("dimmed") { Anchor = Anchor.Fill, Content = { _background, _objectAvailable, _labelTitle, _container } };
        _group = dimmed.Add<CanvasGroup>();
        Content.Add([dimmed, _objectClaimed, _buttonClaim]);
        _button = Add<ExtendedButton>(button => button.PressedScale = 0.97f);
        _button.Clicked += () => Collect(withDelay: false);
    }

    public void Setup(IClientContext context)
    {
        context.Fill(this);
        _context = context;
    }

    /// <param name="today">The index of today in the week; −1 before the first day.</param>
    public void ReDraw(int index, int today, DailyRewardCalendarConfig config)
    {
        // The reward widgets are destroyed and created anew only for another config, not at each
        // change of state.
        if (_config != config)
            ShowCards(config);
        _isToday = index == today;
        // Earlier days of the week count as claimed without asking the module. With today = 2,
        // days 0 and 1 are claimed, day 2 depends on the module and the rest are to come. With −1
        // no day is claimed or available.
        bool isClaimed = _isToday ? _module.IsCalendarCollected() : index < today, isAvailable = _isToday && !isClaimed;
        Name = $"day_{index + 1}";
        _labelTitle.Text = _isToday
            ? _localizationModule.Translate("[daily_rewards_day_today]")
            : $"{_localizationModule.Translate("[daily_rewards_day]")} {index + 1}";
        // The yellow face and the plain background exclude each other: one is shown exactly when
        // the other is hidden.
        _objectAvailable.IsActive = _buttonClaim.IsActive = isAvailable;
        Arrange(isAvailable);
        _background.IsActive = !isAvailable;
        // Claimed comes before last, so the wide card loses its violet once it is taken.
        _background.Image.Sprite = Art.Surface(isClaimed ? "tile-done" : _isLast ? "tile-violet" : "tile-steel");
        _objectClaimed.IsActive = isClaimed;
        _group.Alpha = isClaimed ? 0.5f : 1;
        _button.IsInteractable = isAvailable;
        foreach (ItemWidget card in _cards)
        {
            if (isAvailable)
                card.PlayBaitAnimation();
            else
                card.StopBaitAnimation();
        }
    }

    /// <summary>Takes today's reward, if that hasn't been done.</summary>
    public void Collect(bool withDelay)
    {
        // The module's check makes repeated calls harmless: while a delayed reward is waiting to
        // be shown, the day already counts as collected. It is also the check that CollectCalendar
        // demands of its callers.
        if (_isToday && _config != null && _module.IsCalendarAvailable())
            _module.CollectCalendar(_config, withDelay);
    }

    /// <summary>Makes room for the button: below the reward, or beside it on the wide card.</summary>
    private void Arrange(bool hasButton)
    {
        // On the wide card the title moves up by 68, as the button takes the place below it on the
        // left.
        _labelTitle.Position = _isLast ? new(66, hasButton ? 68 : 0) : new(0, -32);
        // On an ordinary day the reward rises from 84 to 122 and shrinks a little, which clears
        // the bottom edge for the button.
        _container.Position = _isLast ? new(-60, 0) : new(0, hasButton ? 122 : 84);
        _container.Scale = hasButton && !_isLast ? 0.92f : 1;
    }

    private void ShowCards(DailyRewardCalendarConfig config)
    {
        _config = config;
        // The old widgets must leave the list too, or ReDraw would go on animating destroyed ones.
        _cards.ForEach(card => card.Object.Destroy());
        _cards.Clear();
        for (int i = 0; i < config.Items.Count && _cards.Count < _maxRewards; i++)
        {
            // An item without an entry in the list of counts is given once.
            int count = i < config.Count.Count ? config.Count[i] : 1;
            InventoryItemWidget card = InventoryRegistry.CreateInventoryItemWidget(config.Items[i], count, _container, _context, CardWidth);
            card.DisableHint();
            // A tap on the reward itself should work like one on the rest of the day.
            card.SetCustomInteractable(_ => OnCard());
            _cards.Add(card);
        }
        // Equipment gets the places that items have left. On the last day, 2 items leave room for
        // 1 piece; if items fill the limit, none is shown.
        foreach (string id in config.Equipment.Take(_maxRewards - _cards.Count))
        {
            EquipmentItem item = _inventoryModule.CreateEquipment(id);
            EquipmentItemWidget card = EquipmentRegistry.CreateEquipmentWidget(item, _container, _context, CardWidth);
            card.SetCustomInteractable(_ => OnCard());
            _cards.Add(card);
        }
    }

    private void OnCard()
    {
        // The sound is played for a tap on any day's reward, even where Collect then does nothing.
        AudioEvent.Play(AudioType.UICommonButton);
        Collect(withDelay: false);
    }
}

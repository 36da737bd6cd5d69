/*
 * Shows one chest of the progress bar in one of three states: not reached, ready to open or
 * opened. Setup draws the state from the module, and a tap asks the module to hand out the chest.
 * The item doesn't redraw itself after that; its owner must call Setup again.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

/// <summary>A chest and the day on which the player gets it.</summary>
public sealed class DailyRewardsProgressItemWidget : UIObject
{
    /// <summary>The narrowest distance between two chests, of the days 3 and 7. Also the glow stays within it.</summary>
    private const float Room = 155;

    private readonly Picture _chest = new("chestCommon", 142) { Anchor = Anchor.Top, Y = -28 };
    private readonly Burst _effect = Burst.Round(194);
    private readonly Surface _disc = new("disc-steel") { Anchor = Anchor.Bottom, Size = new(104) };
    private readonly Caption _labelDay = new("", Letters.Counter) { Anchor = Anchor.Bottom.By(0.5f, 0.5f), Y = 52 };
    private readonly UIRotationShakeElement _shake;
    /// <summary>
    /// Config and module are missing until Setup, which must run before the player can tap.
    /// </summary>
    private DailyRewardsChestConfig _config = null!;
    private DailyRewardsModule _module = null!;

    public DailyRewardsProgressItemWidget() : base("chest")
    {
        (Anchor, Size) = (Anchor.Bottom, new(Room, 292));
        (_effect.Anchor, _effect.Y) = (Anchor.Top.By(0.5f, 0.5f), -99);
        Content.Add([_effect, _chest, _disc, _labelDay]);
        _shake = _chest.Add<UIRotationShakeElement>();
        // The button covers the whole item, so a tap on the day's disc counts too.
        Add<ExtendedButton>().Clicked += OnButton;
    }

    public void Setup(DailyRewardsChestConfig config, DailyRewardsModule module)
    {
        (_config, _module) = (config, module);
        Name = $"chest_{config.Day}";
        // The disc depends on the day alone and stays yellow after opening. On day 7 the chest of
        // day 7 is already reached.
        bool isReached = module.CurrentDay >= config.Day;
        bool isCollected = module.IsChestCollected(config.Day), isAvailable = module.IsChestAvailable(config.Day);
        _labelDay.Label.Style = new LetterStyle(Font.Black, 54, isReached ? Theme.Ink : Theme.QuietText);
        _labelDay.Text = $"{config.Day}";
        _disc.Image.Sprite = Art.Surface(isReached ? "disc-yellow" : "disc-steel");
        _chest.Sprite = Art.Icon(isCollected ? "chestOpen" : "chestCommon");
        _chest.Color = Color.White.WithAlpha(isCollected ? 0.5f : 1);
        // Glow and shaking mark only a chest that is reached and still closed.
        _effect.IsActive = isAvailable;
        if (isAvailable)
            _shake.Play();
        else
            _shake.Stop();
    }

    private void OnButton()
    {
        // Chests that are not reached or already opened can be tapped as well, and CollectChest
        // leaves this check to its callers.
        if (_module.IsChestAvailable(_config.Day))
            _module.CollectChest(_config);
    }
}

/*
 * Builds the widget's object tree and fills the fields that the per-frame update and the event
 * handlers use, so Build must run before either. The bars sit in a panel that tracks the kart,
 * while damage and heal numbers get layers of their own.
 */
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class PlayerWidget
{
    public void Build(IClientContext context)
    {
        // Must come first: the tracking set up at the end reads the injected hero module.
        context.Fill(this);
        _context = context;
        var health = new Bar(BarColor.Red, 412, 66) { Icon = "health" };
        var ammo = new Bar(BarColor.Yellow, 398, 56);
        var ammoAlternative = new Bar(BarColor.Violet, 398, 56);
        (health.Label.Size, ammo.Label.Size) = (52, 42);
        var panel = new UIObject("panel")
        {
            Content =
            {
                new Column { Anchor = Anchor.Center, Align = Align.TopRight, Spacing = 2, Content = { health, ammo, ammoAlternative } },
            },
        };
        _fillHealth = health.Add<FillWidget>();
        _fillAmmo = ammo.Add<FillWidget>();
        _fillAmmoAlternative = ammoAlternative.Add<FillWidget>();
        _trackerWidget = panel.Add<TrackerWidget>();

        // These layers are siblings of the panel, so numbers keep flying when the update hides the
        // panel.
        var damage = new UIObject("damage") { Anchor = Anchor.Fill };
        var heal = new UIObject("heal") { Anchor = Anchor.Fill };
        _damageWidget = damage.Add<PlayerDamageWidget>(widget =>
        {
            widget.Target = panel.Rect;
            // The widget's OnCreated hands this template to its pool, so it has to be set by then.
            widget.Template = parent => MakeNumber(parent, Letters.Hurt);
            widget.Angles = [(100, 150), (210, 260)];
        });
        _healWidget = heal.Add<PlayerHealWidget>(widget =>
        {
            widget.Target = panel.Rect;
            widget.Template = parent => MakeNumber(parent, Letters.Healed);
            (widget.ColorA, widget.ColorB) = (Theme.Gain, Color.Hex("5cbb2c"));
        });
        this.Content.Add([panel, damage, heal]);
        _trackerWidget.SetupTrack(_heroModule.KartTransform);
    }

    private static PlayerNumberItem MakeNumber(SceneObject? parent, LetterStyle style)
    {
        var number = new UIObject("number", parent) { Size = default };
        // The label comes first because the item writes to it as soon as it flies.
        Label label = number.Add<Label>(label => label.Style = style);
        return number.Add<PlayerNumberItem>(item => item.Label = label);
    }
}

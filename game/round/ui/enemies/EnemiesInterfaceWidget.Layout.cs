/*
 * Creates the layer for damage numbers and supplies the two factory methods that OnSetup hands to
 * the pools.
 */
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class EnemiesInterfaceWidget
{
    private UIObject _containerDamage = null!;

    protected override void Build()
    {
        InvokeAudioEvent = false;
        // Must exist before OnSetup, which makes it the parent of the pooled numbers; the boss
        // bars go directly under the window.
        _containerDamage = new UIObject("numbers") { Anchor = Anchor.Fill };
        Content.Add(_containerDamage);
    }

    private static EnemyDamageWidget MakeNumber(SceneObject? parent)
    {
        var number = new UIObject("number", parent) { Size = default };
        Label label = number.Add<Label>(label => (label.Style, label.Text) = (Letters.Hit, 0.ToText()));
        return number.Add<EnemyDamageWidget>(widget => widget.Label = label);
    }

    /// <summary>
    /// The bar, its fill and the tracker are assigned in the initialiser, so Track gets a widget
    /// whose parts are already connected.
    /// </summary>
    private static EnemyHudWidget MakeHud(SceneObject? parent)
    {
        var bar = new Bar(BarColor.Red, 300, 52) { Icon = "skull" };
        var hud = new UIObject("boss", parent) { Size = default, Content = { bar } };
        return hud.Add<EnemyHudWidget>(widget =>
        {
            widget.Container = bar;
            widget.Fill = bar.Add<FillWidget>();
            widget.Tracker = hud.Add<TrackerWidget>();
        });
    }
}

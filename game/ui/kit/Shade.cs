/*
 * Covers its whole parent with one plain image and catches the touches there. The strength is the
 * alpha given to Theme.Shade.
 */
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>Darkens everything behind it and blocks touches there.</summary>
public sealed class Shade : UIObject
{
    public Shade(float strength = 0.76f) : base("background")
    {
        Anchor = Anchor.Fill;
        CatchesTouches = true;
        Image = Add<Image>(image => (image.IsPlain, image.Color) = (true, Theme.Shade.WithAlpha(strength)));
    }

    public Image Image { get; }
}

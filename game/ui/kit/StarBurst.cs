/*
 * Sets up a burst of particles from two sprites in the constructor, with the count, speeds, sizes
 * and lifetimes fixed there. Play shows that same burst through the stored component.
 */
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>Stars that fly out from behind something new.</summary>
public sealed class StarBurst : UIObject
{
    private readonly CanvasParticles _stars;

    public StarBurst(int count = 50) : base("stars") => _stars = Add<CanvasParticles>(stars =>
    {
        stars.Sprites = [Art.Surface("twinkle")!, Art.Surface("star-on")!];
        stars.Burst = count;
        stars.Speed = (500, 1500);
        stars.Size = (50, 130);
        stars.Lifetime = (0.6f, 1.2f);
        stars.Gravity = 1100;
        stars.Spin = 200;
    });

    public void Play() => _stars.Show();
}

using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>Small stars that glitter on something that can be claimed, for as long as this is active.</summary>
public sealed class Sparkles : UIObject
{
    /// <param name="rate">How many stars light up a second.</param>
    public Sparkles(float rate) : base("sparkles")
    {
        IgnoresLayout = true;
        Add<CanvasParticles>(stars =>
        {
            (stars.Sprites, stars.Colors) = ([Art.Surface("twinkle")!], [Theme.Record]);
            stars.Rate = rate;
            stars.Speed = (0, 20);
            stars.Size = (40, 90);
            stars.Lifetime = (0.7f, 1.4f);
            stars.PlaysAtOnce = true;
        });
    }
}

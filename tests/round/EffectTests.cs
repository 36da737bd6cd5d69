/*
 * Checks that a finished effect can be handed out again without its former carrier. The first use
 * follows a carrier at x = 100 until it has played out; the second has none.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round;
using Tests.Engine;

namespace Tests.Round;

public class EffectTests : EngineTest
{
    [Fact]
    public void An_effect_that_is_used_again_has_left_what_carried_it()
    {
        var playing = new SceneObject("effects").Add<PlayingEffects>();
        var carrier = new SceneObject("carrier") { Transform = { Position = new Vector3(100, 0, 0) } };
        Particles first = playing.Take(KartEffects.Gain, carrier.Transform);
        first.Restart();
        for (int i = 0; i < 300 && playing.Count(KartEffects.Gain) > 0; i++)
            Frames();
        Assert.Equal(new Vector3(100, 0, 0), first.Position);

        Particles again = playing.Take(KartEffects.Gain);
        // Being the same object, it could still be tied to the carrier and jump back to x = 100 in
        // the next frame.
        Assert.Same(first, again);
        again.Position = Vector3.Zero;
        again.Restart();
        Frames();
        Assert.Equal(Vector3.Zero, again.Position);
    }
}

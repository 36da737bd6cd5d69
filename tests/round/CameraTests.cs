/*
 * Checks what the ride's camera shows while simulated touches drive the kart. Each test starts a
 * ride, advances it frame by frame and reads the camera's view again after the frames have passed,
 * since the view moves with the ride. Where experience is switched off, that is done before the
 * ride starts.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round;

namespace Tests.Round;

public class CameraTests : RideTest
{
    /// <summary>Half of the kart's width and a margin, as a part of the picture.</summary>
    private const float HalfKart = 0.25f;

    [Fact]
    public void The_whole_kart_stays_in_the_picture_in_the_sharpest_bends()
    {
        HasExperience = false;
        Ride("level_06");
        Touch(frames: 2);
        int bends = 0;
        for (int i = 0; i < 1200; i++)
        {
            Touch();
            if (Road.CurrentSector!.SceneName == "sector_frost_bends")
                bends++;
            Vector3 picture = Round.Get<CameraModule>()!.Camera.View.WorldToViewport(Kart.Transform.Position);
            Assert.InRange(picture.X, HalfKart, 1 - HalfKart);
            Assert.InRange(picture.Y, 0.12f, 0.4f);
        }
        // Makes sure that enough of the 1200 frames were spent in bends; on a mostly straight road
        // the checks above would prove little.
        Assert.True(bends > 300);
    }

    [Fact]
    public void Effects_face_the_player_in_bends_too()
    {
        HasExperience = false;
        Ride(("sector_desert_left", ""), ("sector_desert_straight", ""));
        // Drives on until the flattened view points about 44° away from the z axis (the sine of
        // 44° is about 0.7), so that an effect with a fixed facing would be noticed.
        while (Math.Abs(Ahead().X) < 0.7f)
            Touch();
        EffectModule effects = Round.Get<EffectModule>()!;
        ParticleEffect there = new(false, EffectParts.Star(3, Color.White, 1, 0.1f)), carried = new(false, [.. there.Emitters]);
        effects.Play(there, Kart.Transform.Position);
        effects.PlayOn(Kart.Transform, carried, Vector3.Zero);
        // Kept right after the start of the effects, because the camera may turn further while
        // they play out.
        Vector3 ahead = Ahead();
        UntilTrue(() => effects.Count(there) + effects.Count(carried) == 0);
        PlayingEffects used = Scenes.Find<PlayingEffects>()!;
        Assert.All([used.Take(there), used.Take(carried)], effect =>
            Assert.InRange(Maths.Angle(effect.Rotation.Rotate(Maths.Forward), ahead), 0, 12));

        static Vector3 Ahead() => (Round.Get<CameraModule>()!.Camera.View.Forward with { Y = 0 }).Normalized();
    }

    [Fact]
    public void A_collision_shakes_the_picture_only_for_a_moment()
    {
        Ride(("sector_desert_straight", ""));
        // With the kart held still, movement of the eye can be put down to the shake.
        Kart.KartSettings.MaxSpeed = 0;
        Touch(frames: 120);
        Assert.False(IsShaking());
        Round.Get<CameraModule>()!.Shake();
        Assert.True(IsShaking());
        Seconds(1);
        Assert.False(IsShaking());

        bool IsShaking()
        {
            Vector3 eye = Round.Get<CameraModule>()!.Camera.View.Eye;
            Frames(3);
            return Vector3.Distance(eye, Round.Get<CameraModule>()!.Camera.View.Eye) > 0.001f;
        }
    }
}

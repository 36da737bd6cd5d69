/*
 * Checks how the culling shares its work between frames and which things it leaves active. The
 * constructor gives the culling its camera and then starts it; the tests add things through a
 * helper, let frames pass and read the activity of the things or the number examined.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Culling;
using Tests.Engine;

namespace Tests.Round;

/// <summary>The camera is at the origin and looks along +z.</summary>
public class CullingTests : EngineTest
{
    private readonly WorldCamera _camera;
    private readonly FrustumCulling _culling;

    public CullingTests()
    {
        _camera = new SceneObject("camera").Add<WorldCamera>();
        _culling = new SceneObject("culling").Add<FrustumCulling>();
        _culling.SetCamera(_camera);
        _culling.StartHandle();
    }

    [Fact]
    public void A_steady_camera_looks_at_fewer_things_a_frame_and_a_turning_one_at_more()
    {
        // With 100 things, the count goes from 16 to 14 to 12 and is down to 5 by the 16th frame.
        // A turn of 3° within one frame brings it to 20, a fifth of them.
        for (int i = 0; i < 100; i++)
            Add(new Vector3(0, 0, 20));
        var examined = new List<int>();
        for (int i = 0; i < 16; i++)
        {
            Frames();
            examined.Add(_culling.Examined);
        }
        Assert.Equal([16, 14, 12], examined.Take(3));
        Assert.Equal(5, examined[^1]);
        _camera.Transform.Rotation = Maths.Euler(0, 3, 0);
        Frames();
        Assert.Equal(20, _culling.Examined);
    }

    [Fact]
    public void What_is_seen_stays_and_what_lies_behind_goes()
    {
        FrustumCullingObject ahead = Add(new Vector3(0, 0, 20)), behind = Add(new Vector3(0, 0, -20)), aside = Add(new Vector3(60, 0, 20));
        // Both ends lie about 72° off the view's axis, like the thing aside, yet the line between
        // them crosses the picture. Testing the ends one by one would wrongly hide it.
        FrustumCullingObject across = Add(new Vector3(-60, 0, 20), new Vector3(60, 0, 20));
        // One frame may examine just a part of the things, so several pass before the result is
        // read.
        Frames(8);
        Assert.Equal([true, false, false, true], new[] { ahead, behind, aside, across }.Select(thing => thing.Object.IsActive));

        // An object that is used again is visible until it has been checked.
        _culling.Remove(behind);
        _culling.Add(behind);
        Assert.True(behind.Object.IsActive);
        Frames(8);
        Assert.False(behind.Object.IsActive);
    }

    private FrustumCullingObject Add(params Vector3[] edges)
    {
        Transform[] markers = [.. edges.Select(edge => new SceneObject("edge") { Transform = { Position = edge } }.Transform)];
        FrustumCullingObject thing = new SceneObject("thing").Add<FrustumCullingObject>(cullable => cullable.Edges = markers);
        _culling.Add(thing);
        return thing;
    }
}

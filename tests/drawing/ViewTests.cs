/*
 * Checks that the camera's viewport mapping, its clip matrix and the shadow frustum agree with one
 * another, all with one fixed camera 14 units above the ground. The first test establishes what
 * the viewport's numbers mean, and the next two hold the matrix and the shadow map against it. The
 * last one submits and draws a small world without opening a window.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Tests.Drawing;

public class ViewTests
{
    private static readonly ViewCamera Camera = new(new Vector3(3, 14, -22), Maths.Euler(17, 30, 0));

    [Fact]
    public void What_lies_to_the_right_and_above_is_shown_there()
    {
        // Ten units ahead gives a depth of 10, and the steps to the right and up push both
        // coordinates past the middle, 0.5. A point behind the eye gets a negative depth.
        Vector3 at = Camera.WorldToViewport(Camera.Eye + Camera.Forward * 10 + Camera.Right + Camera.Up * 2);
        Assert.True(at.X is > 0.5f and < 1 && at.Y is > 0.5f and < 1, $"{at}");
        Assert.Equal(10, at.Z, 1e-3);
        Assert.True(Camera.WorldToViewport(Camera.Eye - Camera.Forward).Z < 0);
    }

    /// <summary>The shader's projection must match the one that widgets and culling calculate.</summary>
    [Fact]
    public void The_projection_puts_points_where_the_viewport_has_them()
    {
        Vector3 thing = new(-4, 2, 30), at = Camera.WorldToViewport(thing);
        // Clip space runs from -1 to 1 after the division by W, the viewport from 0 to 1, so 0.75
        // there is 0.5 here. W itself carries the depth.
        Vector4 clip = Vector4.Transform(new Vector4(thing, 1), Camera.ToClip());
        Assert.Equal(at.X * 2 - 1, clip.X / clip.W, 1e-4);
        Assert.Equal(at.Y * 2 - 1, clip.Y / clip.W, 1e-4);
        Assert.Equal(at.Z, clip.W, 1e-3);
    }

    [Fact]
    public void Shadows_of_all_that_stands_in_the_picture_fall_into_the_map()
    {
        Vector3 toSun = new Atmosphere().Direction(-122, 33);
        var frustum = new ViewFrustum(Camera, toSun, 0, 110);
        foreach (Vector2 corner in (Vector2[])[new(0, 0), new(1, 0), new(0.5f, 0.5f), new(0, 0.6f), new(1, 0.6f)])
        {
            Vector3 sight = Vector3.Transform(new Vector3((corner * 2 - Vector2.One) * Camera.Reach, 1), Camera.Rotation);
            // Lengthens the ray until its height is zero: from 14 up, a sight.Y of -0.5 gives 28
            // times the ray.
            Vector3 ground = Camera.Eye - sight * (Camera.Eye.Y / sight.Y);
            Assert.True(frustum.Sees(ground, 0.1f) && frustum.SeesShadow(ground, 0.1f), $"{corner}");

            // The same calculation as in the shader.
            Vector3 at = ground - frustum.Eye;
            float x = Vector3.Dot(at, frustum.Side), w = Vector3.Dot(at, frustum.Level) + 40;
            // Inside the map means -1 to 1 after the division; the extra 0.001 allows for
            // rounding.
            Assert.InRange((frustum.Map.X * x + frustum.Map.Y * w) / w, -1.001f, 1.001f);
            Assert.InRange((frustum.Map.Z * w + frustum.Map.W) / w, -1.001f, 1.001f);
        }
        Assert.False(frustum.Sees(Camera.Eye - Camera.Forward * 30, 2));
    }

    [Fact]
    public void Without_a_window_everything_is_accepted()
    {
        using var world = new World3D();
        using var mesh = new DynamicMesh();
        Vector3[] corners = [Vector3.Zero, Vector3.UnitZ, Vector3.UnitX];
        mesh.Fill([.. corners.Select(corner => new MeshVertex(corner, Vector3.UnitY, default))], [0, 1, 2]);
        world.Begin(Camera);
        world.Submit(ModelLibrary.Load("vehicles/vehicle_02"), Matrix4x4.Identity, Look.Plain);
        world.Submit(mesh, Matrix4x4.Identity, new Surface("Models/road/ground_desert"));
        world.Soft.Halo(Vector3.Zero, 1, Color.White);
        world.Draw(0, 0, 540, 1200);
        Assert.Equal(0, world.GpuMilliseconds);
    }
}

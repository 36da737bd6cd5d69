/*
 * Loads real models through ModelLibrary and checks what drawing relies on: axes, the winding of
 * triangles, coarse copies, looping clips and the release of unused models. A pose takes two
 * steps: a clip is applied to a Pose, which is then placed into one matrix per part. ModelLibrary
 * is static, so what one test loads can still be there for the next.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Drawing;

namespace Tests.Drawing;

public class ModelTests
{
    /// <summary>
    /// Nothing else may hold this model during the release test, or it would stay alive there.
    /// </summary>
    private const string Rare = "vehicles/vehicle_05_wreck";

    [Fact]
    public void Files_are_turned_into_the_worlds_left_handed_space()
    {
        Model kart = ModelLibrary.Load("vehicles/vehicle_02");
        Vector3 wheel = kart.RestOf(kart.Find("wheel_front_right")).Translation;
        // Right is +X and ahead is +Z; a mirrored model would have this wheel on the negative side
        // of one of them.
        Assert.True(wheel is { X: > 1, Z: > 1 }, $"{wheel}");
    }

    [Theory]
    [InlineData("vehicles/vehicle_02")]
    [InlineData("enemies/walker_1")]
    [InlineData("desert/cactus_arm")]
    public void Triangles_face_the_way_their_normals_do(string name)
    {
        ModelMesh mesh = ModelLibrary.Load(name).Mesh;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            ModelVertex a = mesh.Vertices[mesh.Indices[i]], b = mesh.Vertices[mesh.Indices[i + 1]], c = mesh.Vertices[mesh.Indices[i + 2]];
            // The order of the corners decides the sign of this product, so a flipped triangle
            // gives a negative dot product below. One without area gives 0 and passes.
            Vector3 outside = Vector3.Cross(b.Place - a.Place, c.Place - a.Place);
            Assert.True(Vector3.Dot(outside, new Vector3(a.NormalX, a.NormalY, a.NormalZ)) >= 0, $"triangle {i / 3}");
        }
    }

    /// <summary>The simplified model for distant figures must be in the same place as the full one, in every pose.</summary>
    [Theory]
    [InlineData("enemies/walker_1", "run")]
    [InlineData("enemies/vehicle_large_1", "run")]
    [InlineData("desert/barrel_red", null)]
    [InlineData("obstacles/break_crates", null)]
    public void Coarse_copies_follow_the_fine_model(string name, string? clip)
    {
        Model model = ModelLibrary.Load(name), far = model.Far!;
        var pose = new Pose(model);
        if (clip != null)
            model.Clip(clip)!.Apply(pose, 0.2f);
        var parts = new Matrix4x4[model.PartCount];
        var coarse = new Matrix4x4[far.PartCount];
        // The turn and the shift show whether ToFar carries the whole placement over, not just the
        // joints.
        pose.Place(Matrix4x4.CreateRotationY(1) * Matrix4x4.CreateTranslation(5, 6, 7), parts);
        model.ToFar(parts, coarse);

        (Vector3 min, Vector3 max) = model.Mesh.Bounds(parts);
        (Vector3 farMin, Vector3 farMax) = far.Mesh.Bounds(coarse);
        // 12 % of the diagonal of the fine model's box, so the limit grows with the model.
        float allowed = 0.12f * Vector3.Distance(min, max);
        Assert.True(Vector3.Distance(min, farMin) < allowed && Vector3.Distance(max, farMax) < allowed,
            $"{min} {max} and {farMin} {farMax}");
    }

    [Fact]
    public void A_looping_clip_ends_as_it_begins()
    {
        Model model = ModelLibrary.Load("enemies/walker_1");
        ModelClip run = model.Clip("run")!;
        Pose first = new(model), middle = new(model), last = new(model);
        run.Apply(first, 0);
        // Without this third pose, a clip that stands still would pass as a perfect loop.
        run.Apply(middle, run.Length / 4);
        run.Apply(last, run.Length);
        int thigh = model.Find("thigh_left");
        // A quaternion and its negative are the same rotation, so the sign is dropped; 1 means
        // equal.
        Assert.Equal(1, Math.Abs(Quaternion.Dot(first.Rotations[thigh], last.Rotations[thigh])), 1e-3);
        Assert.True(Math.Abs(Quaternion.Dot(first.Rotations[thigh], middle.Rotations[thigh])) < 0.999f);
    }

    [Fact]
    public void What_was_released_goes_unless_somebody_uses_it()
    {
        // This reference is used again after the collection, which keeps the model alive until
        // then.
        Model used = ModelLibrary.Load("vehicles/vehicle_01");
        (WeakReference unused, int slot) = LoadAndForget();
        ModelLibrary.ReleaseAll();
        GC.Collect();
        Assert.False(unused.IsAlive);
        Assert.Same(used, ModelLibrary.Load("vehicles/vehicle_01"));
        // Loaded again it must get the same slot; otherwise it would be sent to the graphics card each time.
        Assert.Equal(slot, ModelLibrary.Load(Rare).Slot);
    }

    /// <summary>A method of its own, so that no reference stays on the stack.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static (WeakReference Model, int Slot) LoadAndForget()
    {
        Model model = ModelLibrary.Load(Rare);
        return (new WeakReference(model), model.Slot);
    }
}

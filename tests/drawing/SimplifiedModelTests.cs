/*
 * Checks by name which copy of a model Instances picks at a given distance, and that the full one
 * stays when Clear was told of a close-up.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Tests.Drawing;

public sealed class SimplifiedModelTests
{
    private static readonly ViewFrustum Ahead = new(new ViewCamera(new Vector3(0, 2, 0), Quaternion.Identity, 54), Vector3.UnitY, 0, 110);

    [Theory]
    [InlineData(5, false, "enemies/walker_1")]
    [InlineData(40, false, "enemies/walker_1_far")]
    [InlineData(100, false, "enemies/walker_1_far_far")]
    [InlineData(100, true, "enemies/walker_1")]
    public void A_copy_stands_in_for_what_is_far_unless_one_looks_closely(float distance, bool isCloseUp, string shown)
    {
        var instances = new Instances();
        instances.Clear(DrawingQuality.Software, isCloseUp);
        Model walker = ModelLibrary.Load("enemies/walker_1");
        var parts = new Matrix4x4[walker.PartCount];
        // The matrices are those of the full model, one for each of its parts, even where a
        // coarser copy ends up in the picture.
        walker.Rest(Matrix4x4.CreateTranslation(0, 0, distance), parts);
        instances.Add(walker, parts, Look.Plain, Ahead);
        instances.Arrange();
        Assert.Equal(shown, Assert.Single(instances.Picture.Calls).Model.Name);
    }
}

/*
 * Sends one triangle through the steps that come before software drawing and checks whether it
 * survives them. Instances takes the model with its matrix and the frustum, and Arrange lays the
 * matrices out. PlacedTriangles then goes through Begin, Add, Prepare and Place, in this order,
 * before Of tells what is left of an object.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Tests.Drawing;

public class PlacedTrianglesTests
{
    private static readonly ViewCamera Camera = new(Vector3.Zero, Quaternion.Identity);

    /// <summary>A triangle one metre wide, visible from the camera's side, and its mirror image.</summary>
    private static readonly Model Front = Triangle("front", [0, 2, 1]), Back = Triangle("back", [0, 1, 2]);

    [Theory]
    [InlineData(0, 10, 1, true)]        // in full view
    [InlineData(0, 10, -1, false)]      // turned away
    [InlineData(0.02f, 900, 1, false)]  // between the middles of two pixels
    [InlineData(0, 0.9f, 1, true)]      // larger than the picture
    public void Only_triangles_that_can_be_seen_are_drawn(float x, float ahead, int side, bool isSeen)
    {
        var frustum = new ViewFrustum(Camera, Vector3.UnitY, -10, 0);
        var instances = new Instances();
        instances.Clear(DrawingQuality.Software, false);
        // Both models have the same corners and normals; the order of the indices alone makes Back
        // the one that is turned away.
        instances.Add(side > 0 ? Front : Back, [Matrix4x4.CreateTranslation(x, 0, ahead)], Look.Plain, frustum);
        var triangles = new PlacedTriangles();
        triangles.Begin(instances.Arrange().Array!, new WorldBlock(Camera, frustum, new Atmosphere(), 0), 270, 600);
        triangles.Add(instances.Picture, Substance.Thing);
        triangles.Prepare();
        triangles.Place(0);
        Assert.Equal(isSeen ? 1 : 0, triangles.Of(triangles.Objects[0]).Length);
    }

    private static Model Triangle(string name, int[] indices)
    {
        ModelVertex[] vertices = [.. new Vector3[] { new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0), new(0, 0.5f, 0) }
            .Select(place => new ModelVertex { Place = place, NormalZ = -127, Red = 40_000, Open = 65_535 })];
        // The farthest corners are 0.71 from the middle, so a radius of 0.8 encloses the triangle.
        var mesh = new ModelMesh(vertices, indices, indices.Length, [new PartBounds(Vector3.Zero, 0.8f)]);
        return new Model("tests/" + name, [], [], mesh);
    }
}

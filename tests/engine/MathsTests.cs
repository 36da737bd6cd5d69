/*
 * Pins down the conventions of the maths helpers: the directions of axes and turns, Euler angles
 * that survive a round trip, and rotations that lead to a given direction.
 */
using System.Numerics;
using Engine;

namespace Tests.Engine;

public class MathsTests
{
    [Fact]
    public void The_world_is_left_handed()
    {
        Assert.True((Maths.Euler(0, 90, 0).Rotate(Maths.Forward) - Maths.Right).Length() < 1e-5f);
        Assert.True(Maths.Euler(10, 0, 0).Rotate(Maths.Forward).Y < 0, "positive pitch lowers the nose");
        Assert.Equal(90, Maths.SignedAngle(Maths.Forward, Maths.Right, Maths.Up), 3);
    }

    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(350, 180, 5)]
    [InlineData(80, 270, 200)]
    [InlineData(0, 0, 0)]
    public void Angles_read_back_as_they_were_set(float x, float y, float z)
    {
        Vector3 read = Maths.Euler(x, y, z).ToEuler();
        // Compares by the difference of angles, because 350° may be read back as -10°, which is
        // the same turn.
        Assert.Equal(0, Maths.DeltaAngle(x, read.X), 2);
        Assert.Equal(0, Maths.DeltaAngle(y, read.Y), 2);
        Assert.Equal(0, Maths.DeltaAngle(z, read.Z), 2);
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(1, 0.3f, -1)]
    [InlineData(0, 1, 0)]
    [InlineData(-1, -5, 0.1f)]
    public void Looking_somewhere_turns_forward_there(float x, float y, float z)
    {
        Vector3 direction = new Vector3(x, y, z).Normalized();
        Quaternion rotation = Maths.LookRotation(direction);
        Assert.True((rotation.Rotate(Maths.Forward) - direction).Length() < 1e-4f);
        Assert.True(rotation.Rotate(Maths.Up).Y > -1e-4f);
        // Turning from the opposite direction is the hard case, since a half turn has no single
        // axis; with (0, 1, 0), up already points there and needs no turn.
        Assert.All([Maths.Up, Maths.Right, -direction],
            from => Assert.True((Maths.Turn(from, direction).Rotate(from) - direction).Length() < 1e-3f));
    }
}

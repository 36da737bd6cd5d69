/*
 * Checks a path whose time runs from 0 to 1 by length and is held at the ends: points, closest
 * times, directions and rotations. With a transform given, these are in world space and follow it
 * after the path has been built.
 */
using System.Numerics;
using Engine;

namespace Tests.Engine;

public class VertexPathTests : EngineTest
{
    [Fact]
    public void Times_run_by_length_and_stop_at_the_ends()
    {
        // The pieces are 10 and 90 long. A quarter of the length is z 25, while a quarter counted
        // by points would be 5.
        var path = new VertexPath([new(0, 0, 0), new(0, 0, 10), new(0, 0, 100)]);
        Assert.Equal(100, path.Length, 0.01f);
        foreach ((float time, float z) in ((float, float)[])[(0, 0), (0.25f, 25), (1, 100), (-3, 0), (7, 100)])
            Assert.Equal(z, path.PointAt(time).Z, 0.05f);
        Assert.Equal(0.33f, path.ClosestTime(new Vector3(8, 3, 33)), 0.001f);
        Assert.Equal(0, path.ClosestTime(new Vector3(0, 0, -5)));
        Assert.Equal(1, path.ClosestTime(new Vector3(0, 0, 500)));
    }

    [Fact]
    public void It_follows_its_transform_and_never_rolls()
    {
        var holder = new SceneObject("path");
        var path = new VertexPath([new(0, 0, 0), new(10, 2, 40), new(40, 0, 60), new(90, 5, 60)], holder.Transform);
        float length = path.Length;
        holder.Transform.SetPose(new Vector3(100, 5, 100), Maths.AngleAxis(90, Maths.Up));
        Assert.True(Vector3.Distance(new Vector3(100, 5, 100), path.PointAt(0)) < 0.001f);
        // The quarter turn takes the last point (90, 5, 60) to (60, 5, -90), and the holder's
        // place makes it (160, 10, 10).
        Assert.True(Vector3.Distance(new Vector3(160, 10, 10), path.PointAt(1)) < 0.01f, path.PointAt(1).ToString());
        for (float time = 0; time <= 1; time += 0.02f)
        {
            Quaternion rotation = path.RotationAt(time);
            // A level right-hand side means no roll, even where the path climbs.
            Assert.Equal(0, rotation.Rotate(Maths.Right).Y, 0.0001f);
            Assert.Equal(time, path.ClosestTime(path.PointAt(time) + rotation.Rotate(Maths.Right) * 3), 0.01f);
            Vector3 ahead = path.PointAt(time + 1 / length) - path.PointAt(time);
            // Close to the end the point ahead is held at the end, so the difference no longer
            // gives a direction.
            Assert.True(time > 0.98f || Maths.Angle(ahead, path.DirectionAt(time)) < 4);
        }
    }
}

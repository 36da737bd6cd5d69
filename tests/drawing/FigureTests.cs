/*
 * Checks the animation of a walker: where its mount is, when a blow ends and what a crowd
 * allocates. Make builds each figure together with a mount on its right forearm, and the tests
 * then let frames pass, since clips advance frame by frame.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Tests.Engine;

namespace Tests.Drawing;

public class FigureTests : EngineTest
{
    /// <summary>Guns fire from mounts and aim at them, so mounts must be right even if the figure isn't drawn.</summary>
    [Fact]
    public void Mounts_go_with_their_joints_and_with_the_figure()
    {
        (Figure figure, Transform hand) = Make();
        Vector3 rest = figure.Model.RestOf(figure.Model.Find("forearm_right")).Translation;
        // Before a clip plays, the mount must sit where the model's rest pose has the joint,
        // within 1 cm.
        Assert.True(Vector3.Distance(rest, hand.Position) < 0.01f, $"{rest} {hand.Position}");
        figure.Play("run");
        figure.Transform.SetPose(new Vector3(10, 0, 0), Maths.Euler(0, 90, 0));
        float low = float.MaxValue, high = 0;
        for (int i = 0; i < 60; i++)
        {
            Frames();
            low = Math.Min(low, hand.Position.Y);
            high = Math.Max(high, hand.Position.Y);
            // The turn about the upright axis leaves heights alone, so the hand stays near its
            // rest height above the figure's new place at x = 10.
            Assert.InRange(Vector3.Distance(hand.Position, new Vector3(10, rest.Y, 0)), 0, 1.5f);
        }
        Assert.True(high - low > 0.02f, "nothing moved");
    }

    [Fact]
    public void A_blow_is_over_by_itself_and_gone_after_the_pool()
    {
        (Figure figure, _) = Make();
        figure.Play("run");
        figure.PlayOnce("hit");
        Frames(3);
        Assert.True(figure.IsPlayingOnce);
        // Switching the figure off and on, as a pool does, must end a blow that is still running.
        figure.Object.IsActive = false;
        figure.Object.IsActive = true;
        Assert.False(figure.IsPlayingOnce);
        figure.PlayOnce("hit");
        Frames(120);
        Assert.False(figure.IsPlayingOnce);
    }

    [Fact]
    public void A_crowd_that_is_hit_costs_no_memory()
    {
        Figure[] crowd = [.. Enumerable.Range(0, 20).Select(_ => Make().Figure)];
        foreach (Figure figure in crowd)
            figure.Play("run");
        Frames(300);
        Assert.Equal(0, Allocation.Least(() =>
        {
            for (int i = 0; i < 30; i++)
            {
                foreach (Figure figure in crowd)
                    figure.Flash();
                // Over 30 rounds, figures 0 to 9 are hit twice, so a repeated blow is measured
                // too.
                crowd[i % 20].PlayOnce("hit");
                Frames();
            }
        }));
    }

    private static (Figure Figure, Transform Hand) Make() => Template.Make(() =>
    {
        Figure figure = new SceneObject("walker").Add<Figure>(figure => figure.Model = ModelLibrary.Load("enemies/walker_1"));
        return (figure, figure.Mount("forearm_right"));
    });
}

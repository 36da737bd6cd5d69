/*
 * Checks what one turn of the game loop does: the order of its stages, its memory use, its sleep
 * while minimised, the way it ends, and its key states. The tests set up input, tweens or waits,
 * run frames by hand and then look at the outcome. For the order, a recorder component, a waiting
 * flow and a tween write into one static list, which is compared as text.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Tests.Engine;

public class FrameTests : EngineTest
{
    [Theory]
    [InlineData(1, "press, fixed 0.02, update 0.02, wait, tween, late 0.02")]
    [InlineData(0, "press, update 0, wait, tween, late 0")]
    public void A_frame_has_one_order_and_a_pause_leaves_out_its_fixed_steps_alone(float scale, string expected)
    {
        UIObject canvas = Canvas.Make("canvas");
        Template.Make(() => new UIObject("button", canvas) { Size = new Vector2(400) }.Add<PressRecorder>());
        // The list is static and outlives a test case, so the second case would otherwise begin
        // with the calls of the first.
        PressRecorder.Calls.Clear();
        Time.Scale = scale;
        Input.SetTouch(0, new Vector2(Screen.Width, Screen.Height) / 2);

        async Task Flow()
        {
            await Wait.NextFrame();
            PressRecorder.Calls.Add("wait");
        }

        Flow().Forget();
        // Runs in real time, so it also moves at scale 0, and is shorter than the frame, so it
        // reports once.
        Tween.Value(0, 1, 0.01f, _ => PressRecorder.Calls.Add("tween")).Real();
        // A frame as long as one fixed step makes exactly one such step due at scale 1.
        GameLoop.Frame(Time.FixedDelta);
        Assert.Equal(expected, string.Join(", ", PressRecorder.Calls));
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        new SceneObject("ground") { Layer = Physics.Layer("Ground") }.Add<BoxCollider>(box => box.Size = new Vector3(40, 1, 40));
        Physics.SetSolid(Physics.Layer("Ground"), Physics.Layer("Loose"));
        for (int i = 0; i < 10; i++)
        {
            var place = new Vector3(i * 2 - 10, 3, 0);
            var thing = new SceneObject("thing") { Layer = Physics.Layer("Loose"), Transform = { Position = place } };
            thing.Add<SphereCollider>();
            thing.Add<RigidBody>();
        }
        UIObject canvas = Canvas.Make("canvas");
        var moving = new UIObject("moving", canvas) { Size = new Vector2(100) };
        moving.Add<Button>();
        Tween.Value(0, 300, 1, x => moving.X = x).Of(moving).Loops(-1, yoyo: true);
        Wait.Seconds(1000).Forget();
        Input.SetTouch(0, new Vector2(500, 900));
        // Five seconds let the balls fall and settle and one-time allocations happen before
        // measuring. The wait of 1000 seconds stays pending throughout.
        Frames(300);

        Assert.Equal(0, Allocation.Least(() => Frames(100)));
    }

    [Fact]
    public void A_minimised_program_sleeps_but_can_still_be_ended()
    {
        AppEvents.SetPaused(true);
        Frames(10);
        Assert.Equal(0, Time.Now);

        bool wasAsked = false;
        MainThread.PostAction(() => wasAsked = true);
        Frames();
        Assert.True(wasAsked);

        AppEvents.Quit();
        // The program is still paused here, so time can only move on because quitting overrides
        // the sleep.
        Frames();
        Assert.True(Time.Now > 0);
    }

    [Fact]
    public void Who_fails_at_the_end_keeps_nobody_else_from_saving()
    {
        bool isSaved = false;
        AppEvents.QuitRequested += () => throw new IOException("the disk is full");
        AppEvents.QuitRequested += () => isSaved = true;
        AppEvents.Quit();
        Assert.True(isSaved);
        // The failing handler was added first, so its exception must be caught and logged for the
        // second one to run.
        Assert.Single(Exceptions);
    }

    [Fact]
    public void A_key_that_is_held_is_pressed_once_and_typed_again_and_again()
    {
        Input.Hold(Key.Left, true);
        Frames();
        Assert.True(Input.WasPressed(Key.Left) && Input.WasStruck(Key.Left));
        Input.Hold(Key.Left, true);
        // Holding a key that is already down is no new press; only the repeat makes it count as
        // struck again.
        Input.Repeat(Key.Left);
        Frames();
        Assert.False(Input.WasPressed(Key.Left));
        Assert.True(Input.WasStruck(Key.Left) && Input.IsHeld(Key.Left));
    }

    private sealed class PressRecorder : Component, IPointerDownHandler
    {
        public static List<string> Calls { get; } = [];

        public void OnPointerDown(Pointer pointer) => Calls.Add("press");

        protected internal override void OnCreated() => ((UIObject)Object).CatchesTouches = true;

        protected internal override void OnFixedUpdated() => Calls.Add($"fixed {Time.Delta}");

        protected internal override void OnUpdated() => Calls.Add($"update {Time.Delta}");

        protected internal override void OnLateUpdated() => Calls.Add($"late {Time.Delta}");
    }
}

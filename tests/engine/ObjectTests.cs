/*
 * Checks the life of scene objects: the order in which components hear of creation, enabling,
 * disabling and destruction, how poses follow parents, and what goes when a parent or a scene
 * goes. LifecycleRecorder writes each callback into one static list, which outlives a single test,
 * so a test that reads it clears it first. ThrowingComponent supplies the failure for the test of
 * isolation. Where a callback depends on the engine's loop, Frames() runs it before the asserts.
 */
using System.Numerics;
using Engine;

namespace Tests.Engine;

public class ObjectTests : EngineTest
{
    [Fact]
    public void A_template_is_created_when_all_of_it_stands()
    {
        LifecycleRecorder.Calls.Clear();
        SceneObject root = Template.Make(() =>
        {
            var made = new SceneObject("root");
            made.Add<LifecycleRecorder>().Label = "a";
            var child = new SceneObject("child", made) { IsActive = false };
            child.Add<LifecycleRecorder>().Label = "b";
            return made;
        });
        // Labels are set after Add returns, yet they show up here, so the callbacks wait until the
        // function given to Make has returned. "b enabled" is missing because the child is
        // inactive by then.
        Assert.Equal(["a created", "a enabled", "b created"], LifecycleRecorder.Calls);

        LifecycleRecorder.Calls.Clear();
        // With the root still active, this alone enables b. Switching the root off then disables
        // both, parent first, so Destroy has only the two "destroyed" calls left to add.
        root.Children[0].IsActive = true;
        root.IsActive = false;
        root.Destroy();
        Assert.Equal(["b enabled", "a disabled", "b disabled", "a destroyed", "b destroyed"], LifecycleRecorder.Calls);
        Assert.False(root.Exists());
    }

    [Fact]
    public void What_fails_in_one_component_does_not_stop_the_others()
    {
        LifecycleRecorder.Calls.Clear();
        var thing = new SceneObject("thing");
        // Added before the recorder, so an exception that escaped the update loop would keep "a
        // updated" from being written.
        thing.Add<ThrowingComponent>();
        thing.Add<LifecycleRecorder>(recorder => recorder.Label = "a");
        Frames();
        Assert.Contains("a updated", LifecycleRecorder.Calls);
        Assert.Single(Exceptions);
    }

    [Fact]
    public void Places_follow_their_parents_and_survive_a_new_one()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent);
        child.Transform.LocalPosition = new Vector3(0, 0, 2);
        // A quarter turn about Y carries the child's local (0, 0, 2) to (2, 0, 0); the parent's
        // (1, 0, 0) makes it (3, 0, 0).
        parent.Transform.SetPose(new Vector3(1, 0, 0), Maths.Euler(0, 90, 0));
        Assert.True((child.Transform.Position - new Vector3(3, 0, 0)).Length() < 1e-4f);

        // Leaving the parent keeps the world pose, including the turn that makes Forward equal
        // Right. The parent's later move must not reach the child.
        child.SetParent(null);
        parent.Transform.Position = new Vector3(50, 0, 0);
        Assert.True((child.Transform.Position - new Vector3(3, 0, 0)).Length() < 1e-4f);
        Assert.True((child.Transform.Forward - Maths.Right).Length() < 1e-4f);
    }

    [Fact]
    public void What_is_made_below_a_destroyed_thing_is_gone_too()
    {
        LifecycleRecorder.Calls.Clear();
        var gone = new SceneObject("gone");
        gone.Destroy();
        // Counted after the destruction, so the two objects made next must both be gone for the
        // numbers to match.
        int alive = SceneObject.Count;
        SceneObject late = new("late", gone), moved = new("moved");
        late.Add<LifecycleRecorder>(recorder => recorder.Label = "a");
        moved.Add<LifecycleRecorder>(recorder => recorder.Label = "b");
        moved.SetParent(gone);
        Frames();
        // The first is born below a destroyed parent and is never enabled. The second lived on its
        // own before it was moved there, so it gets the full sequence.
        Assert.Equal(["a created", "a destroyed", "b created", "b enabled", "b disabled", "b destroyed"], LifecycleRecorder.Calls);
        Assert.Equal(alive, SceneObject.Count);
    }

    [Fact]
    public void Scenes_of_one_name_are_told_apart_and_take_their_objects_with_them()
    {
        Scenes.Register("piece", scene => new SceneObject("thing", scene));
        Task<Scene> first = Scenes.Load("piece"), second = Scenes.Load("piece");
        // Names no scene, and the asserts show where it belongs: it outlives the second scene and
        // goes with the first.
        SceneObject made = new("made in a ride");
        Scenes.Unload(second.Result);
        Assert.False(first.Result.Roots[0].IsDestroyed);
        Assert.False(made.IsDestroyed);
        Scenes.Unload(first.Result);
        Assert.True(made.IsDestroyed);
        Assert.Throws<ArgumentException>(() => Scenes.Load("../piece").GetAwaiter().GetResult());
    }

    private sealed class LifecycleRecorder : Component
    {
        /// <summary>
        /// Static, so that the calls of several recorders stand in one list in the order they
        /// happened.
        /// </summary>
        public static List<string> Calls { get; } = [];

        public string Label { get; set; } = "";

        protected internal override void OnCreated() => Calls.Add(Label + " created");

        protected internal override void OnEnabled() => Calls.Add(Label + " enabled");

        protected internal override void OnUpdated() => Calls.Add(Label + " updated");

        protected internal override void OnDisabled() => Calls.Add(Label + " disabled");

        protected internal override void OnDestroyed() => Calls.Add(Label + " destroyed");
    }

    private sealed class ThrowingComponent : Component
    {
        protected internal override void OnUpdated() => throw new InvalidOperationException("on purpose");
    }
}

/*
 * Exercises the loading and unloading of client contexts, the filling of marked fields, the frame
 * scheduler and the focus event. Small nested contexts hold modules that write what happens to
 * them into the shared list Story, and the tests compare that list with the expected order. The
 * constructor empties the list, because xUnit makes a new instance for each test while the list is
 * static. Time passes only as a test runs frames, through Frames or Until, so a module that waits
 * a second stays pending until then.
 */
using Core;
using Core.Client.Context;
using Engine;
using Tests.Engine;

namespace Tests.Framework;

public class ContextTests : EngineTest
{
    /// <summary>
    /// Static because the nested modules write to it without a reference to the test. This works as
    /// long as the tests of this class run one after another, as xUnit does within a class.
    /// </summary>
    private static readonly List<string> Story = [];

    public ContextTests() => Story.Clear();

    [Fact]
    public void Modules_load_and_unload_one_after_another_in_their_order()
    {
        var context = new ThreeModuleContext(new TestApplication());
        // Before Load the context has no prepared elements, so a lookup gives null and logs
        // instead of throwing.
        Assert.Null(context.Get<Module>());
        Assert.Single(Logged, "client context :: elements wasn't prepared");

        Task load = context.Load();
        // Setup runs for all three modules before the first Load, so a module may look at later
        // neighbours there. Loading is sequential: b waits one second, so "c loads" is missing
        // until that wait ends.
        Assert.Equal(["a setup sees c", "b setup sees c", "c setup sees c", "a loads", "b loads"], Story);
        Frames(30);
        Assert.Equal("b loads", Story[^1]);
        Until(load);
        Assert.Equal("c loads", Story[^1]);
        Assert.True(context.IsLoaded);
        // Several modules match the interface; the one declared first is returned.
        Assert.Same(context.A, context.Get<IClientContextModule>());

        Story.Clear();
        bool disposed = false;
        context.AddDisposable(new DisposeAction(() => disposed = true));
        // The callback still runs while b takes its second to unload, so its lines are filtered
        // out below. After the unload three more frames add no "update", which shows that the
        // scheduler ended with the context.
        context.Scheduler.ScheduleUpdate(_ => Story.Add("update"));
        Until(context.Unload());
        Frames(3);
        Assert.Equal(["a unloads", "b unloads", "c unloads"], Story.Where(line => line != "update"));
        Assert.NotEqual("update", Story[^1]);
        Assert.True(disposed);
    }

    [Fact]
    public void What_completes_at_once_loads_within_the_call_and_a_missing_neighbour_is_only_logged()
    {
        var context = new IncompleteContext(new TestApplication());
        using var observer = new EventObserver<ContextLoadedEvent>(OnLoaded);
        Assert.True(context.Load().IsCompletedSuccessfully);
        // The event is raised inside Load, before IsLoaded turns true, so an observer must not
        // rely on that flag.
        Assert.Equal(["loaded, IsLoaded False"], Story);
        Assert.Contains($"client context :: ElementRequiringModule required {typeof(Module)} in context, but it cannot be found", Logged);
    }

    [Fact]
    public void A_module_that_fails_ends_the_loading_with_its_error()
    {
        var context = new ThreeModuleContext(new TestApplication());
        context.A.Fails = true;
        Task load = context.Load();
        // Module.Load throws directly, yet context.Load returns a faulted task. Its Exception is
        // an AggregateException, hence the InnerException.
        Assert.IsType<InvalidOperationException>(load.Exception!.InnerException);
        Assert.False(context.IsLoaded);
        Assert.DoesNotContain("b loads", Story);
    }

    [Fact]
    public void Scheduled_work_runs_from_the_newest_to_the_oldest_in_a_pause_too()
    {
        var scheduler = new SceneObject("scheduler").Add<FrameScheduler>();
        IDisposable a = scheduler.ScheduleUpdate(delta => Story.Add("a" + delta));
        IDisposable? b = null;
        // Placed between a and b to show that a throwing callback doesn't keep the older ones from
        // running.
        scheduler.ScheduleUpdate(_ => throw new InvalidOperationException("on purpose"));
        b = scheduler.ScheduleUpdate(_ => Story.Add("b"));
        bool added = false;
        scheduler.ScheduleUpdate(_ =>
        {
            Story.Add("c");
            if (!added)
                scheduler.ScheduleUpdate(_ => Story.Add("d"));
            added = true;
        });
        Time.Scale = 0;
        Frames();
        // Newest first gives c, b, a; d was added during this frame and starts in the next. The 0
        // in "a0" is the delta at time scale 0.
        Assert.Equal(["c", "b", "a0"], Story);

        Story.Clear();
        b.Dispose();
        Frames();
        Assert.Equal(["d", "c", "a0"], Story);

        Story.Clear();
        // As the newest callback it runs first, and disposing the scheduler there silences the
        // older ones within the same frame. Disposing a afterwards must not throw.
        scheduler.ScheduleUpdate(_ => scheduler.Dispose());
        Frames(2);
        Assert.Empty(Story);
        a.Dispose();
    }

    [Fact]
    public void Each_notice_of_the_program_is_raised_once()
    {
        _ = new TestApplication();
        using var observer = new EventObserver<ApplicationFocusEvent>(OnFocus);
        AppEvents.SetFocus(false);
        AppEvents.SetFocus(true);
        Assert.Equal(["focus False", "focus True"], Story);
    }

    private void OnLoaded(ContextLoadedEvent e) => Story.Add($"loaded, IsLoaded {e.Context.IsLoaded}");

    private void OnFocus(ApplicationFocusEvent e) => Story.Add($"focus {e.IsFocus}");

    [Fact]
    public void Marked_fields_are_filled_from_the_own_context_then_the_global_one_or_named()
    {
        var application = new TestApplication();
        var global = new IncompleteContext(application);
        // Has to be set before the local context loads, since ElementRequiringModule exists only
        // in the global one.
        application.GlobalContext = global;
        Until(global.Load());
        var local = new ContextWithRequirements(application);
        Until(local.Load());
        Assert.Same(global.ElementRequiringModule, local.ElementWithRequirements.ElementRequiringModule);
        Assert.Same(local.Module, local.ElementWithRequirements.Module);

        // The global context has no Module and nothing to fall back on, so Fill throws and names
        // both the element and the missing type.
        InvalidOperationException error = Assert.Throws<InvalidOperationException>(() => global.Fill(new ElementWithRequirements()));
        Assert.Contains("ElementWithRequirements needs Module", error.Message);
    }

    private sealed class ContextWithRequirements(IApplication application) : ClientContext(application)
    {
        public readonly ElementWithRequirements ElementWithRequirements = new();
        public readonly Module Module = new("needed", 0);
    }

    private sealed class ElementWithRequirements : IClientContextElement
    {
        [FromContext] public readonly ElementRequiringModule ElementRequiringModule = null!;
        [FromContext] public readonly Module Module = null!;
    }

    private sealed class ThreeModuleContext(IApplication application) : ClientContext(application)
    {
        public Module A { get; } = new("a", 0);

        private readonly IClientContextModule _b = new Module("b", 1);

        public readonly Module C = new("c", 0);

        // Its declared type isn't an element, so the context must ignore it.
        private readonly object _ignored = new Module("ignored", 0);

        public override string ToString() => $"{_b} {_ignored}";
    }

    private sealed class IncompleteContext(IApplication application) : ClientContext(application)
    {
        public readonly ElementRequiringModule ElementRequiringModule = new();
    }

    [RequireElementInContext(typeof(Module), nameof(ElementRequiringModule))]
    private sealed class ElementRequiringModule : IClientContextElement;

    private sealed class Module(string name, float seconds) : IClientContextModule
    {
        public bool Fails { get; set; }

        /// <summary>
        /// The field C is already constructed when Setup runs, so its name is printed. In any other
        /// context the cast gives null and the line ends after "sees ".
        /// </summary>
        public void Setup(IClientContext context) => Story.Add($"{name} setup sees {(context as ThreeModuleContext)?.C}");

        public Task Load()
        {
            if (Fails)
                throw new InvalidOperationException("on purpose");
            Story.Add(name + " loads");
            // With 0 seconds the task is already complete, which lets a context go on to the next
            // module within the same call.
            return seconds > 0 ? Wait.Seconds(seconds) : Task.CompletedTask;
        }

        public Task Unload()
        {
            Story.Add(name + " unloads");
            return seconds > 0 ? Wait.Seconds(seconds) : Task.CompletedTask;
        }

        public override string ToString() => name;
    }

    private sealed class DisposeAction(Action end) : IDisposable
    {
        public void Dispose() => end();
    }
}

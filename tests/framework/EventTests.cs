/*
 * Checks how launched events find their observers, what happens when subscriptions change during a
 * delivery, and how long an observer's owner lives. Listener writes its name into the list of
 * heard names and then runs the script stored under that name, which lets a test subscribe,
 * dispose, throw or launch in the middle of a delivery. Observers don't keep the owner of their
 * handler alive, so listeners that must survive are put into Keep. Destroyed components, refused
 * handlers and allocations are covered too.
 */
using System.Runtime.CompilerServices;
using Core;
using Engine;
using Tests.Engine;

namespace Tests.Framework;

public class EventTests : EngineTest
{
    private readonly List<string> _heard = [];

    [Fact]
    public void An_event_reaches_the_observers_of_its_own_class_or_of_the_family_it_names()
    {
        using var plain = new EventObserver<BellEvent>(OnRang);
        using var family = new EventObserver<EventFamily>(OnFamily);
        // Has an id of its own although it derives from BellEvent, so the observer of BellEvent
        // doesn't hear it. The next event carries the id of its family and is heard by the
        // family's observer.
        new LoudBellEvent().Launch();
        new FamilyMemberEvent().Launch();
        new BellEvent().Launch();
        Assert.Equal([nameof(FamilyMemberEvent), nameof(BellEvent)], _heard);
    }

    [Fact]
    public void Who_comes_or_goes_in_a_delivery_does_so_in_the_next_and_a_failure_stops_nobody()
    {
        var script = new Dictionary<string, Action>();
        EventObserver<BellEvent> Make(string name) => new(new Listener(name, _heard, script, Keep).Hear);

        using EventObserver<BellEvent> a = Make("a"), b = Make("b"), c = Make("c");
        EventObserver<BellEvent>? late = null;
        // Runs at every ring, as the script stays in place. On the first one c is disposed before
        // its turn and hears nothing, late is created but has to wait for the next ring, and the
        // exception is recorded while b is still called.
        script["a"] = () =>
        {
            c.Dispose();
            late ??= Make("late");
            throw new InvalidOperationException("on purpose");
        };
        new BellEvent().Launch();
        Assert.Equal(["a", "b"], _heard);
        Assert.Single(Exceptions);

        _heard.Clear();
        new BellEvent().Launch();
        // Disposing twice must be harmless. Ring two gives a, b, late and ring three gives a, b.
        late!.Dispose();
        late.Dispose();
        new BellEvent().Launch();
        Assert.Equal(["a", "b", "late", "a", "b"], _heard);
    }

    [Fact]
    public void Subscribing_twice_within_one_delivery_still_means_being_called_once()
    {
        var script = new Dictionary<string, Action>();
        var listener = new Listener("fickle", _heard, [], Keep);
        // Made without a handler, so it hears nothing until the script subscribes it during the
        // delivery.
        using var fickle = new EventObserver<BellEvent>();
        using var first = new EventObserver<BellEvent>(new Listener("first", _heard, script, Keep).Hear);
        script["first"] = () =>
        {
            // Three changes pile up before the delivery ends. If each subscription were added
            // blindly, the next ring would call the listener twice.
            fickle.Subscribe(listener.Hear);
            fickle.Unsubscribe();
            fickle.Subscribe(listener.Hear);
        };
        new BellEvent().Launch();
        script.Clear();
        _heard.Clear();
        new BellEvent().Launch();
        Assert.Equal(["first", "fickle"], _heard);
    }

    [Fact]
    public void A_nested_event_is_delivered_before_the_outer_one_goes_on()
    {
        var script = new Dictionary<string, Action>();
        using var a = new EventObserver<BellEvent>(new Listener("a", _heard, script, Keep).Hear);
        using var b = new EventObserver<BellEvent>(new Listener("b", _heard, script, Keep).Hear);
        script["a"] = () =>
        {
            // Emptied before the nested launch, or a would launch without end. The inner event
            // reaches a and b before the outer one reaches b, hence a, a, b, b.
            script.Clear();
            new BellEvent().Launch();
        };
        new BellEvent().Launch();
        Assert.Equal(["a", "a", "b", "b"], _heard);
    }

    [Fact]
    public void An_owner_that_is_gone_or_destroyed_hears_nothing_and_is_not_kept()
    {
        var bell = new SceneObject("bell").Add<BellListener>();
        using var destroyed = new EventObserver<BellEvent>(bell.Hear);
        WeakReference owner = SubscribeAndForget();
        // The second collection takes what became free only after finalizers had run.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.False(owner.IsAlive);

        new BellEvent().Launch();
        Assert.Equal(1, bell.Count);
        // The test still holds the component and the observer is still subscribed, so it is the
        // destruction alone that keeps the count at 1.
        bell.Object.Destroy();
        new BellEvent().Launch();
        Assert.Equal(1, bell.Count);
    }

    [Fact]
    public void A_handler_that_captures_variables_is_refused()
    {
        int count = 0;
        // The lambda uses count, so its target is a closure object; the constructor rejects such a
        // handler instead of subscribing it.
        Assert.Throws<ArgumentException>(() => new EventObserver<BellEvent>(_ => count++));
    }

    [Fact]
    public void A_delivery_allocates_nothing()
    {
        var bells = Enumerable.Range(0, 100).Select(_ => new SceneObject("bell").Add<BellListener>()).ToList();
        List<EventObserver<BellEvent>> observers = bells.ConvertAll(bell => new EventObserver<BellEvent>(bell.Hear));
        var rang = new BellEvent();
        // One launch before measuring keeps first-use allocations out of the result. It also
        // leaves each count at 1 plus a multiple of 1000, however often the measured action is
        // repeated.
        rang.Launch();
        Assert.Equal(0, Allocation.Least(() =>
        {
            for (int i = 0; i < 1000; i++)
                rang.Launch();
        }));
        Assert.All(bells, bell => Assert.Equal(1, bell.Count % 1000));
        observers.ForEach(observer => observer.Dispose());
    }

    /// <summary>
    /// Not inlined, so that no reference to the listener lingers in the caller's frame and the
    /// collection can take it.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference SubscribeAndForget()
    {
        var listener = new Listener("gone", _heard, [], []);
        _ = new EventObserver<BellEvent>(listener.Hear);
        return new WeakReference(listener);
    }

    /// <summary>
    /// Holds listeners strongly for as long as the test instance lives.
    /// </summary>
    private List<object> Keep { get; } = [];

    private void OnRang(BellEvent e) => _heard.Add(e.GetType().Name);

    private void OnFamily(EventFamily e) => _heard.Add(e.GetType().Name);

    private class BellEvent : Event;

    private sealed class LoudBellEvent : BellEvent;

    /// <summary>
    /// Passes the family's id to the base class, so derived events are delivered under that id.
    /// </summary>
    private class EventFamily() : Event(GetEventId<EventFamily>());

    private sealed class FamilyMemberEvent : EventFamily;

    private sealed class Listener
    {
        private readonly string _name;
        private readonly List<string> _heard;
        private readonly Dictionary<string, Action> _script;

        public Listener(string name, List<string> heard, Dictionary<string, Action> script, List<object> keep)
        {
            (_name, _heard, _script) = (name, heard, script);
            keep.Add(this);
        }

        public void Hear(BellEvent e)
        {
            // Recorded before the script runs, so a listener whose script throws still counts as
            // having heard.
            _heard.Add(_name);
            _script.GetValueOrDefault(_name)?.Invoke();
        }
    }

    private sealed class BellListener : Component
    {
        public int Count { get; private set; }

        public void Hear(BellEvent e) => Count++;
    }
}

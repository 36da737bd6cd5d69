/*
 * Holds back collected gems as counts per kind and pays them out one by one as flying objects.
 * Schedule only counts; Collect opens the gate, and Simulate then launches at most one gem per
 * call until the counts are used up. The experience is credited when a gem calls back through
 * Release, not when it is launched. Reset drops waiting and flying gems without crediting them.
 */
using System.Numerics;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Lets the gems that a magnet has brought back fly in from behind the kart, one in each frame.</summary>
public sealed class KartExperienceBuffer : KartElement
{
    private const float DistanceMin = 15;
    private const float DistanceMax = 20;
    private const float AngleRange = 40;
    private const int MaxInFlight = 20;

    /// <summary>
    /// The order fixes the index of each kind in the pending counts. Schedule counts a type that
    /// isn't listed here as the first one.
    /// </summary>
    private static readonly CollectableType[] Types =
        [CollectableType.ExperienceCommon, CollectableType.ExperienceRare, CollectableType.ExperienceEpic];

    [FromContext] private readonly ExperienceModule _experienceModule = null!;
    private readonly int[] _pending = new int[Types.Length];
    /// <summary>
    /// Kept in a field so that no new delegate is created for each gem.
    /// </summary>
    private readonly Action<CollectableFakeExperienceBehaviour> _release;
    private KartBehaviour _kart = null!;
    private Pool<CollectableFakeExperienceBehaviour> _pool = null!;
    private int _inFlight;
    private int _index;
    private bool _isCollecting;

    public KartExperienceBuffer() => _release = Release;

    public override void Setup(IClientContext context, KartBehaviour behaviour)
    {
        _kart = behaviour;
        _pool = new Pool<CollectableFakeExperienceBehaviour>(
            RoundTemplatesRegistry.Instance.FakeExperience, MaxInFlight, new SceneObject("fake_experiences"));
    }

    public override void Reset()
    {
        _pool.Reset();
        _inFlight = 0;
        Stop();
    }

    /// <summary>Adds gems. They start to fly after <see cref="Collect"/>.</summary>
    public void Schedule(CollectableType collectableType, int count) =>
        _pending[Math.Max(0, Array.IndexOf(Types, collectableType))] += count;

    public void Collect() => _isCollecting = true;

    public void Simulate(float dt)
    {
        if (!_isCollecting)
            return;
        if (_inFlight > 0 && !_kart.Hero.IsAlive)
            Reset();
        else if (_inFlight < MaxInFlight && !SpawnNext())
            Stop();
    }

    private void Stop()
    {
        _isCollecting = false;
        _index = 0;
        Array.Clear(_pending);
    }

    /// <summary>Lets the next gem fly, taking the three kinds in turn. False when none is left.</summary>
    private bool SpawnNext()
    {
        for (int tried = 0; tried < Types.Length; tried++)
        {
            // The index moves on even past an empty kind. Counts of 2, 0 and 1 give common, epic,
            // common.
            int index = _index;
            _index = (_index + 1) % Types.Length;
            if (_pending[index] <= 0)
                continue;
            _pending[index]--;
            Spawn(Types[index]);
            return true;
        }
        return false;
    }

    private void Spawn(CollectableType type)
    {
        _inFlight++;
        // A direction up to 40 degrees to either side of forward; subtracting it below places the
        // gem behind the kart.
        Vector3 back = Maths.AngleAxis(Chance.Range(-AngleRange, AngleRange), Maths.Up).Rotate(_kart.Transform.Forward);
        _pool.Create(_kart.Transform.Position - back * Chance.Range(DistanceMin, DistanceMax)).Setup(type, _kart, _release);
    }

    private void Release(CollectableFakeExperienceBehaviour gem)
    {
        _pool.Release(gem);
        _inFlight--;
        _experienceModule.AddExperience(gem.Type);
        AudioEvent.Play(AudioType.RoundCollectablesExperience);
    }
}

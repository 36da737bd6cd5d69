using Engine;

namespace Game.Client.Round;

/// <summary>
/// Draws the winning slots of a wheel of fortune and animates the light that runs around it and stops on each. The winners are
/// known before the light starts.
/// </summary>
public sealed class LotteryAnimation
{
    private const float DelayWarm = 0.04f;
    private const float DelayPlay = 0.035f;
    private const float DelayDeceleration = 0.035f;
    private const int IdleCycles = 50;
    private const int DecelerationSteps = 5;
    private const int FakeWarmSteps = 5;
    private const int MaxTries = 20;
    private const float BetweenSlots = 0.05f;

    private readonly List<RoundLotteryPointWidget> _slots = [];
    private readonly List<int> _results = [];
    private readonly Restartable _cts = new();
    private int _randomOffset;

    /// <summary>Called once, when the light has stopped on the last winner.</summary>
    public Action? CallbackComplete { get; set; }

    /// <summary>Called each time that the light moves to the next slot.</summary>
    public Action? CallbackIteration { get; set; }

    /// <summary>Whether the light is running and can be skipped.</summary>
    public bool CanSkip { get; private set; }

    public IReadOnlyList<RoundLotteryPointWidget> Slots => _slots;

    /// <summary>The winning slots in the order in which they were drawn.</summary>
    public IReadOnlyList<int> Results => _results;

    /// <summary>How many steps the light makes at full speed before it slows down for the winner.</summary>
    public static int GetCycles(int from, int winner, int slots) => winner - (from + IdleCycles + DecelerationSteps) % slots + IdleCycles;

    /// <summary>How many steps the light makes for all winners together.</summary>
    public static int GetTotalCycles(int offset, IReadOnlyList<int> winners, int slots)
    {
        int total = Math.Max(0, winners.Count - 1) * slots;
        foreach (int winner in winners)
        {
            total += GetCycles(offset, winner, slots) + DecelerationSteps + 1;
            offset = winner;
        }
        return total;
    }

    public int GetTotalCycles() => GetTotalCycles(_randomOffset, _results, _slots.Count);

    public void AddSlot(RoundLotteryPointWidget slot) => _slots.Add(slot);

    /// <summary>Draws the winning slots.</summary>
    /// <param name="isAccepted">Whether a slot may win; without it all may.</param>
    /// <returns>How many slots were drawn; can be fewer than wanted.</returns>
    public int CalculateRewards(int count, Func<int, bool>? isAccepted = null)
    {
        _randomOffset = Chance.Range(0, _slots.Count);
        _results.Clear();
        for (int i = 0; i < count; i++)
        {
            for (int attempt = 0; attempt < MaxTries; attempt++)
            {
                int slot = Chance.Range(0, _slots.Count);
                if (_results.Contains(slot) || isAccepted?.Invoke(slot) == false)
                    continue;
                _results.Add(slot);
                break;
            }
        }
        return _results.Count;
    }

    public void StartLottery()
    {
        Reset();
        ProcessLottery(_cts.Restart()).Forget();
    }

    /// <summary>Ends the animation and shows all winners at once.</summary>
    public void Skip()
    {
        Reset();
        ProcessSkip(_cts.Restart()).Forget();
    }

    public void Reset()
    {
        _cts.Cancel();
        CanSkip = false;
        foreach (RoundLotteryPointWidget slot in _slots)
            slot.Reset();
    }

    public void HideAll() => _slots.ForEach(slot => slot.Hide());

    /// <summary>Lights up all slots, two opposite ones at a time.</summary>
    public void ShowAll()
    {
        int half = _slots.Count / 2;
        for (int i = 0; i < half; i++)
        {
            _slots[i].Show(i * BetweenSlots);
            _slots[half + i].Show(i * BetweenSlots);
        }
    }

    private async Task ProcessLottery(CancellationToken token)
    {
        if (_results.Count > 1)
        {
            await Task.WhenAll(Enumerable.Range(0, _results.Count).Select(winner => PlayWarm(winner, token)));
            for (int winner = 1; winner < _results.Count; winner++)
                PlayFakeWarm(winner, token).Forget();
        }
        int from = _randomOffset;
        for (int i = 0; i < _results.Count; i++)
        {
            await Play(from, _results[i], i == _results.Count - 1, token);
            from = _results[i];
        }
        Complete();
    }

    private async Task ProcessSkip(CancellationToken token)
    {
        await Task.WhenAll(_results.Select(winner => _slots[winner].PlayVictory(true)));
        token.ThrowIfCancellationRequested();
        Complete();
    }

    private void Complete()
    {
        new AudioStopEvent(AudioType.RoundLotteryRun).Launch();
        CallbackComplete?.Invoke();
    }

    /// <summary>Lets a light run around the wheel once and end on a winner. Runs for all winners at the same time.</summary>
    private async Task PlayWarm(int winner, CancellationToken token)
    {
        var pace = new StepTimer();
        for (int i = 0; i < _slots.Count; i++)
        {
            CallbackIteration?.Invoke();
            await Warm(GetStartIndex(winner) + i, DelayPlay, pace, token);
        }
    }

    private async Task PlayFakeWarm(int winner, CancellationToken token)
    {
        var pace = new StepTimer();
        for (int i = 0; i < winner * FakeWarmSteps; i++)
            await Warm(GetStartIndex(winner) + i, DelayWarm, pace, token);
    }

    private async Task Warm(int index, float delay, StepTimer pace, CancellationToken token)
    {
        RoundLotteryPointWidget slot = _slots[index % _slots.Count];
        slot.PlayWarm();
        await pace.Next(delay, token);
        slot.Darken();
    }

    private async Task Play(int from, int winner, bool isLast, CancellationToken token)
    {
        CanSkip = true;
        var pace = new StepTimer();
        int cycles = GetCycles(from, winner, _slots.Count);
        for (int i = 0; i < cycles + DecelerationSteps; i++)
        {
            _slots[(from + i) % _slots.Count].PlayIdle();
            CallbackIteration?.Invoke();
            bool isSlow = isLast && i >= cycles;
            await pace.Next(isSlow ? DelayDeceleration * (i - cycles + 2) : DelayPlay, token);
        }
        CallbackIteration?.Invoke();
        await _slots[winner].PlayVictory(isLast);
        token.ThrowIfCancellationRequested();
        CanSkip = false;
    }

    private int GetStartIndex(int winner) => (_randomOffset + _slots.Count / _results.Count * winner) % _slots.Count;
}

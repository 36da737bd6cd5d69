using Core.Util;
using Engine;

namespace Game.Client;

/// <summary>Turns an amount of experience and a list of costs into a level and the way gone within it.</summary>
public class ExperienceModel
{
    private IReadOnlyList<int> _progression = [];
    private int _experience = -1;

    /// <summary>Counted from 1; 0 for a negative amount.</summary>
    public int Level { get; private set; }

    /// <summary>Min is what has been gathered within the level, Max what the level takes.</summary>
    public Range<int> LevelProgressRange { get; private set; }

    public float LevelProgress { get; private set; }

    /// <summary>A level above the first has just been reached, with nothing gathered in it yet.</summary>
    public bool IsEdge { get; private set; }

    /// <summary>Grows with every calculation, for those who look whether there was one.</summary>
    public long RecalculateIndex { get; private set; }

    /// <param name="progression">The cost of each level; the last one repeats.</param>
    public void Recalculate(int experience, IReadOnlyList<int> progression)
    {
        _progression = progression;
        RecalculateIndex++;
        if (experience == _experience)
            return;
        _experience = experience;

        int level = 0;
        long start = 0, end = 0;
        while (end <= experience)
        {
            int cost = GetRelativeMaxForIndex(level);
            start = end;
            end += cost;
            level++;
            // A last level that costs nothing would repeat for ever: it is the top.
            if (cost <= 0 && level >= progression.Count)
                break;
        }

        int span = (int)Math.Max(1, end - start);
        int inside = (int)Math.Clamp(experience - start, 0, span);
        Level = level;
        LevelProgressRange = new Range<int>(inside, span);
        LevelProgress = inside / (float)span;
        IsEdge = level > 1 && inside == 0;
    }

    /// <summary>What the step from level index + 1 to the next one costs.</summary>
    public int GetRelativeMaxForIndex(int index) =>
        _progression.Count == 0 ? 0 : _progression[Math.Min(index, _progression.Count - 1)];

    public void Debug() =>
        Log.Info($"exp = {_experience}; level = {Level}; progress: {LevelProgress}; range = {LevelProgressRange}");
}

using Core.Util;
using Engine;

namespace Game.Client;

/// <summary>Calculates the level that belongs to an amount of experience, and the progress within that level.</summary>
public class ExperienceModel
{
    private IReadOnlyList<int> _progression = [];
    private int _experience = -1;

    /// <summary>The level, beginning with 1; 0 for a negative amount.</summary>
    public int Level { get; private set; }

    /// <summary>Min is the experience gained within the level, Max what the level needs.</summary>
    public Range<int> LevelProgressRange { get; private set; }

    public float LevelProgress { get; private set; }

    /// <summary>Whether a new level has just been reached, with no experience in it yet.</summary>
    public bool IsEdge { get; private set; }

    /// <summary>Counts the calculations, so that others can notice a new one.</summary>
    public long RecalculateIndex { get; private set; }

    /// <param name="progression">The experience that each level needs; the last entry repeats.</param>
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
            // If the last entry is 0, there is no further level; otherwise this would never end.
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

    /// <summary>The experience needed from level index + 1 to the next one.</summary>
    public int GetRelativeMaxForIndex(int index) =>
        _progression.Count == 0 ? 0 : _progression[Math.Min(index, _progression.Count - 1)];

    public void Debug() =>
        Log.Info($"exp = {_experience}; level = {Level}; progress: {LevelProgress}; range = {LevelProgressRange}");
}

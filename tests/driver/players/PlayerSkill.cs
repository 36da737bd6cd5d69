namespace Driver.Players;

/// <summary>How well a scripted player plays. The first three skills stand for real players.</summary>
/// <param name="Reaction">Seconds from seeing something to reacting.</param>
/// <param name="Glance">Seconds between two looks at the road.</param>
/// <param name="Sight">How far he looks ahead, in seconds of driving.</param>
/// <param name="Hand">The speed of his finger in screen widths per second.</param>
/// <param name="Aim">Metres by which he misses the place he steers to.</param>
/// <param name="Margin">Metres that he keeps from dangers.</param>
/// <param name="Greed">How much he risks for a pickup.</param>
/// <param name="IsChoosy">Whether he takes the recommended ability instead of the first one.</param>
/// <param name="IsArmed">False for a player who removes every weapon. He should never win.</param>
public sealed record PlayerSkill(
    string Name, float Reaction, float Glance, float Sight, float Hand, float Aim, float Margin, float Greed,
    bool IsChoosy, bool IsArmed = true)
{
    private static readonly PlayerSkill[] All =
    [
        new("careless", 0.35f, 0.1f, 0, 0.8f, 3, 0, 1, false),
        new("fair", 0.25f, 0.4f, 1.4f, 1.2f, 0.8f, 0.4f, 1.5f, true),
        new("good", 0.2f, 0.3f, 1.8f, 1.6f, 0.5f, 0.7f, 0.7f, true),
        new("unarmed", 0.15f, 0.1f, 2, 2.2f, 0.25f, 0.9f, 0.4f, true, IsArmed: false),
    ];

    public static PlayerSkill Named(string name) =>
        All.FirstOrDefault(skill => skill.Name == name)
        ?? throw new ArgumentException($"nobody plays {name}; there are {string.Join(", ", All.Select(skill => skill.Name))}");
}

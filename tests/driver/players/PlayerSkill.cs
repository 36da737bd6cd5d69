namespace Driver.Players;

/// <summary>How well somebody plays. The first three stand for everybody who will.</summary>
/// <param name="Reaction">Seconds between seeing and doing.</param>
/// <param name="Glance">Seconds until he looks at the road anew.</param>
/// <param name="Sight">Seconds of road that he thinks ahead.</param>
/// <param name="Hand">Screen widths a second that his finger moves.</param>
/// <param name="Aim">Metres by which he misses the place he wanted.</param>
/// <param name="Margin">Metres he leaves between himself and what hurts.</param>
/// <param name="Greed">What a pickup is worth to him beside a wound.</param>
/// <param name="IsChoosy">Takes what is recommended and not the first best.</param>
/// <param name="IsArmed">Otherwise he throws every weapon away: nobody may win without shooting.</param>
public sealed record PlayerSkill(string Name, float Reaction, float Glance, float Sight, float Hand, float Aim, float Margin, float Greed, bool IsChoosy, bool IsArmed = true)
{
    private static readonly PlayerSkill[] All =
    [
        new("careless", 0.35f, 0.1f, 0, 0.8f, 3, 0, 1, false),
        new("fair", 0.25f, 0.4f, 1.4f, 1.2f, 0.8f, 0.4f, 1.5f, true),
        new("good", 0.2f, 0.3f, 1.8f, 1.6f, 0.5f, 0.7f, 0.7f, true),
        new("unarmed", 0.15f, 0.1f, 2, 2.2f, 0.25f, 0.9f, 0.4f, true, IsArmed: false),
    ];

    public static PlayerSkill Named(string name) =>
        All.FirstOrDefault(skill => skill.Name == name) ?? throw new ArgumentException($"nobody plays {name}; there are {string.Join(", ", All.Select(skill => skill.Name))}");
}

using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Levels;

namespace Game.Client.Lobby;

/// <summary>A level in the list. It is largest in the middle.</summary>
public sealed class LobbyLevelItem : Component, ScrollSnapItem
{
    private const float SmallScale = 0.75f;

    public UIObject Container { get; set; } = null!;

    public UIObject ObjectIcon { get; set; } = null!;

    public UIObject ObjectLocked { get; set; } = null!;

    public string LevelId { get; private set; } = "";

    public bool IsLocked { get; private set; }

    public void Setup(string id, string iconId, bool isLocked, bool isHard)
    {
        (LevelId, IsLocked) = (id, isLocked);
        ObjectLocked.IsActive = isLocked;
        LobbyLevelIcon icon = LevelsRegistry.Create(iconId, isHard, ObjectIcon);
        icon.StampScale = 0.72f;
        if (!isLocked)
            return;
        List<Graphic> graphics = [];
        icon.Object.GetInChildren(graphics, includeInactive: true);
        foreach (Graphic graphic in graphics)
            graphic.Grey = 1;
    }

    public void SetSnapFactor(float factor) => Container.Scale = SmallScale + (1 - SmallScale) * Maths.Clamp01(factor);
}

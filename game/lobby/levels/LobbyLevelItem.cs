using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Level;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>A level in the list of levels. It is larger the nearer it is to the middle.</summary>
public sealed class LobbyLevelItem : Component, ScrollSnapItem
{
    public const float Width = 1098;

    private const float SmallScale = 0.75f;

    /// <summary>The pictures are made for the battle tab and have to be enlarged here.</summary>
    private const float IconScale = 2.3f, StampScale = 0.72f;

    private readonly UIObject _container = new("container")
    {
        Anchor = Anchor.Center, Size = new(Width, 846), Content = { new Surface("frame-picture") },
    };

    public string LevelId { get; private set; } = "";

    public bool IsLocked { get; private set; }

    public void Build(string id, LevelCampaignConfig level, bool isLocked)
    {
        (LevelId, IsLocked) = (id, isLocked);
        _container.Content.Add(new LobbyLevelIcon(Art.Surface(level.IconId), level.Index + 1, level.IsHard, StampScale)
        {
            Anchor = Anchor.Center, Scale = IconScale, Y = 8,
        });
        if (isLocked)
        {
            List<Graphic> graphics = [];
            _container.GetInChildren(graphics, includeInactive: true);
            graphics.ForEach(graphic => graphic.Grey = 1);
            _container.Content.Add(new Picture("lock", 250) { Anchor = Anchor.BottomLeft.By(0.5f, 0.5f), Position = new(104, 92) });
        }
        this.Content.Add(_container);
    }

    public void SetSnapFactor(float factor) => _container.Scale = SmallScale + (1 - SmallScale) * Maths.Clamp01(factor);
}

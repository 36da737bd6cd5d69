using Core.Client.Context;
using Game.Client.Level;
using Game.Client.Round.Boss;
using Game.Client.Round.Culling;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>One ride of one level. The order of the modules is the order in which they load, and end.</summary>
public sealed class RoundContext(IApplication application, RoundConfig config) : ClientContext(application)
{
    public readonly RoundConfig Config = config;
    public readonly LevelDescriptionConfig DescriptionConfig = config.DescriptionConfig;

    private readonly FrustumCullingModule _frustumCullingModule = new();
    private readonly SettingsModule _settingsModule = new();
    private readonly HeroModule _heroModule = new();
    private readonly BossModule _bossModule = new();
    private readonly LevelModule _levelModule = new();
    private readonly LiveModule _liveModule = new();
}

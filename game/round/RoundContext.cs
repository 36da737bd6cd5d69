/*
 * Ties the configuration of a level to the modules that run its ride. The modules are created
 * together with the context and reach each other through their FromContext fields, so there is no
 * logic here. What matters when a module is added or moved is its place among the fields.
 */
using Core.Client.Context;
using Core.Client.UI;
using Game.Client.Level;
using Game.Client.Round.Boss;
using Game.Client.Round.Culling;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;
using Game.Client.Round.Weapon;

namespace Game.Client.Round;

/// <summary>
/// One ride of one level. The modules are set up, loaded and ended in this order: a module comes after those that it needs. The
/// last step of loading puts the kart onto the road.
/// </summary>
public sealed class RoundContext(IApplication application, RoundConfig config) : ClientContext(application)
{
    public readonly RoundConfig Config = config;
    public readonly LevelDescriptionConfig DescriptionConfig = config.DescriptionConfig;

    /// <summary>
    /// The ride's own windows; RoundLifecycleModule reaches the loading screen through a separate
    /// UIModule that it requests with IsGlobal.
    /// </summary>
    private readonly UIModule _uiModule = new(isPermanent: false);
    private readonly UIScaleModule _uiScaleModule = new(maxRatio: 0.5f, n: 8);
    private readonly CameraModule _cameraModule = new();
    private readonly SkyboxModule _skyboxModule = new();
    private readonly CameraDynamicModule _cameraDynamicModule = new();
    private readonly FrustumCullingModule _frustumCullingModule = new();
    private readonly LightModule _lightModule = new();
    private readonly EffectModule _effectModule = new();
    private readonly SettingsModule _settingsModule = new();
    private readonly RoundTutorialModule _tutorialModule = new();
    private readonly HeroModule _heroModule = new();
    private readonly AimModule _aimModule = new();
    private readonly InputModule _inputModule = new();
    private readonly EnemyModule _enemyModule = new();
    private readonly ObstacleModule _obstacleModule = new();
    private readonly CollectablesModule _collectablesModule = new();
    private readonly TargetModule _targetModule = new();
    private readonly AbilityModule _abilityModule = new();
    /// <summary>
    /// Its Setup doesn't touch LiveModule, which may therefore stand further down.
    /// </summary>
    private readonly ExperienceModule _experienceModule = new();
    private readonly RoundInterfaceModule _roundInterfaceModule = new();
    private readonly BossModule _bossModule = new();
    private readonly LevelModule _levelModule = new();
    private readonly BorderModule _borderModule = new();
    /// <summary>
    /// Its update reads ScoreModule's path only while the kart is alive, which is first the case
    /// after RewindHero.
    /// </summary>
    private readonly LiveModule _liveModule = new();
    private readonly ScoreModule _scoreModule = new();
    private readonly CheatModule _cheatModule = new();
    private readonly IncomingModule _incomingModule = new();
    private readonly StatisticModule _statisticModule = new();
    private readonly RoundQuestsModule _questsModule = new();
    /// <summary>
    /// Its Load calls LiveModule.RewindHero, which needs the kart made by HeroModule.Load, so it
    /// must stay below HeroModule.
    /// </summary>
    private readonly RoundLifecycleModule _roundLifecycleModule = new();
    /// <summary>
    /// Loaded after RoundLifecycleModule, so its clock restarts once the loading screen is gone.
    /// </summary>
    private readonly RoundAnalyticsModule _roundAnalyticsModule = new();
}

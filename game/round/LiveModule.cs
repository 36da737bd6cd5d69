using System.Numerics;
using Core;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Game.Client.Round.Boss;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;
using Game.Client.Tutorial;

namespace Game.Client.Round;

/// <summary>
/// Knows whether the ride is running, lost or won, and leads to its one result, whatever happens at the same time. Once the
/// player leaves, nothing pauses the game any more.
/// </summary>
public sealed class LiveModule : IClientContextModule
{
    /// <summary>Metres before the finish from which the kart drives by itself.</summary>
    private const float AlmostTraveled = 20;

    /// <summary>Slow motion: the speed of time, and its duration in real seconds.</summary>
    private const float SlowScale = 0.35f, SlowTime = 0.9f;

    /// <summary>Where the confetti starts: metres to the side of the kart and ahead of it.</summary>
    private const float ConfettiAside = 7.5f, ConfettiAhead = 26;

    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly BossModule _bossModule = null!;
    [FromContext] private readonly InputModule _inputModule = null!;
    [FromContext] private readonly ScoreModule _scoreModule = null!;
    [FromContext] private readonly TutorialModule _tutorialModule = null!;
    [FromContext] private readonly RoundQuestsModule _questsModule = null!;
    [FromContext] private readonly EnemyModule _enemyModule = null!;
    [FromContext] private readonly ObstacleModule _obstacleModule = null!;
    [FromContext] private readonly CameraModule _cameraModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;
    [FromContext] private readonly AudioModule _audioModule = null!;
    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext] private readonly SettingsModule _settingsModule = null!;
    [FromContext] private readonly LobbySwitchingModule _lobbySwitchingModule = null!;
    [FromContext] private readonly RoundSwitchingModule _roundSwitchingModule = null!;
    private readonly CancellationTokenSource _life = new();
    private RoundContext _context = null!;
    private CommonConfig.RoundConfig _config = null!;
    private int _deathCounter;
    private bool _isPaid;
    private float _slowTime;

    public bool IsAlive { get; private set; }

    /// <summary>The player has tapped the screen, and the ride has begun.</summary>
    public bool IsStarted { get; private set; }

    /// <summary>The ride has been won.</summary>
    public bool IsCompleted { get; private set; }

    /// <summary>The ride is over and its result has been calculated.</summary>
    public bool IsFinished { get; private set; }

    public int ReviveCounter { get; private set; }

    private RoundInterfaceWidget Interface => _uiModule.GetWindow<RoundInterfaceWidget>()!;

    /// <summary>The player is leaving; the ride goes on behind the loading screen until it is unloaded.</summary>
    private bool IsLeaving =>
        _life.IsCancellationRequested || _lobbySwitchingModule.IsSwitching || _context.IsLoaded && _roundSwitchingModule.IsSwitching;

    public void Setup(IClientContext context)
    {
        _context = (RoundContext)context;
        _config = context.GetCommonConfig().RoundCommon;
    }

    public Task Load()
    {
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        _context.AddDisposable(new EventObserver<ApplicationDestroyEvent>(OnProgramClosed));
        return Task.CompletedTask;
    }

    public Task Unload()
    {
        _life.Cancel();
        Time.Scale = 1;
        return Task.CompletedTask;
    }

    public void Pause()
    {
        if (IsLeaving)
            return;
        Interface.Pause();
        Time.Scale = 0;
    }

    public void Resume()
    {
        Interface.Resume();
        Time.Scale = 1;
        if (!IsStarted)
        {
            _levelModule.Progress.Start();
            new RoundStartedEvent().Launch();
        }
        IsStarted = true;
    }

    /// <summary>Starts a moment of slow motion.</summary>
    public void SlowDown() => _slowTime = SlowTime;

    public bool IsLevelPathAlmostTraveled() => _scoreModule.Path >= _levelModule.LevelTotalLength - AlmostTraveled;

    public bool IsLevelPathFullyTraveled() => _scoreModule.Path >= _levelModule.LevelTotalLength;

    public void Victory()
    {
        if (IsCompleted || !IsAlive)
            return;
        IsCompleted = true;
        _cameraModule.Disable();
        _enemyModule.KillAllAround(_levelModule.PlayerData.Position, false, true, Constants.HeroVictoryEnemySaveRadius);
        Celebrate();
        ProcessVictory().Forget();
    }

    public void KillHero()
    {
        if (!IsAlive || IsCompleted)
            return;
        IsAlive = false;
        _deathCounter++;
        _cameraModule.Disable();
        new HeroDeathEvent().Launch();
        ProcessDeath().Forget();
    }

    /// <summary>Repairs the wrecked kart and puts it back onto the road, where it waits for the player's tap.</summary>
    public void ReviveHero()
    {
        if (IsFinished)
            return;
        if (!IsAlive)
        {
            IsAlive = true;
            ReviveCounter++;
            _cameraModule.Enable();
            _heroModule.Kart.Hero.Revive();
            new HeroReviveEvent().Launch();
            _audioModule.SimplePlay(AudioType.RoundCollectablesHeal);
        }
        RewindHero();
    }

    /// <summary>Puts the kart onto the road and removes enemies and obstacles around it.</summary>
    public void RewindHero()
    {
        _inputModule.Reset();
        _levelModule.RewindPlayerData();
        new HeroRewindEvent().Launch();
        (Vector3 position, Quaternion rotation) = (_levelModule.PlayerData.Position, _levelModule.PlayerData.Rotation);
        if (_inputModule.InputType == InputType.Swipe && _levelModule.CurrentSector is { } sector)
        {
            _inputModule.Reset();
            position = _levelModule.GetLinePosition((int)(sector.Lines * 0.5f - 0.5f), position, rotation, sector, true).position;
        }
        _enemyModule.KillAllAround(position, false, false, Constants.HeroSpawnEnemySaveRadius);
        _obstacleModule.KillAllObstaclesAround(position, Constants.HeroSpawnEnemySaveRadius);
        _enemyModule.KillAllVehiclesAround(position, false, false, Constants.HeroSpawnEnemyVehicleSaveRadius);
        _heroModule.Kart.Place(position, rotation);
        _cameraModule.Enable();
        IsAlive = true;
    }

    /// <summary>The player has declined a repair: the ride is lost.</summary>
    public void ProcessResults() => ProcessResult(true).Forget();

    private void OnUpdate(float dt)
    {
        if (_slowTime > 0 && Time.Scale > 0 && !IsLeaving)
        {
            _slowTime -= Time.UnscaledDelta;
            Time.Scale = Maths.Lerp(1, SlowScale, Ease.OutQuad.Apply(Maths.Clamp01(_slowTime / SlowTime)));
        }
        // A wreck that rolls over the finish has not won.
        if (dt == 0 || IsCompleted || !IsAlive)
            return;
        if (IsLevelPathAlmostTraveled() && _levelModule.CurrentSector is not { IsBoss: true } && !_bossModule.IsBossAlive)
        {
            _inputModule.Disable();
            _heroModule.InputProvider.ToggleRoundEnd();
        }
        if (IsLevelPathFullyTraveled())
            Victory();
    }

    private void Celebrate()
    {
        SlowDown();
        _audioModule.SimplePlay(AudioType.UISeasonsLevel);
        (Vector3 position, Quaternion rotation) = (_levelModule.PlayerData.Position, _levelModule.PlayerData.Rotation);
        Vector3 aside = Vector3.Transform(Maths.Right, rotation), ahead = Vector3.Transform(Maths.Forward, rotation);
        // The confetti flies away from the road, so that the winner drives off between two fountains of it.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            _effectModule.Play(RoadEffects.Confetti, position + aside * side * ConfettiAside + ahead * ConfettiAhead,
                rotation: Maths.LookRotation(Maths.Up + aside * side * 0.1f));
        }
    }

    private async Task ProcessVictory()
    {
        await Wait.RealSeconds(_config.VictoryDelay, _life.Token);
        _audioModule.TurnDownAmbient();
        Pause();
        await ProcessResult(false);
    }

    private async Task ProcessDeath()
    {
        bool canRevive = _config.MaxDeathCount + _settingsModule.Modifiers.GetExtraRevives() >= _deathCounter;
        if (!canRevive)
            _audioModule.TurnDownAmbient();
        await Wait.RealSeconds(_config.ReviveDelay, _life.Token);
        // If the kart has just earned an ability or a spin of the wheel, wait until the player has chosen: the next window would cover it.
        await Wait.Until(() => !_uiModule.IsWindowOpened<RoundLevelUpWindow>() && !_uiModule.IsWindowOpened<RoundLotteryWindow>(),
            _life.Token);
        if (IsAlive)
            return; // the kart has been repaired meanwhile
        Pause();
        if (!canRevive)
            await ProcessResult(false);
        else if (!IsLeaving)
            _uiModule.Show<RoundRevivalWindow>();
    }

    /// <summary>
    /// A ride that is won or lost is paid even if the program is closed before its result is shown. A wreck counts as lost, because
    /// nobody will repair it any more.
    /// </summary>
    private void OnProgramClosed(ApplicationDestroyEvent e)
    {
        if (!IsLeaving && (IsFinished || IsCompleted || IsStarted && !IsAlive))
            ShowResult();
    }

    private async Task ProcessResult(bool isDelay)
    {
        if (IsFinished || IsLeaving)
            return;
        IsFinished = true;
        if (isDelay)
        {
            _audioModule.TurnDownAmbient();
            await Wait.RealSeconds(_config.ResultsDelay, _life.Token);
        }
        ShowResult();
    }

    private void ShowResult()
    {
        if (_isPaid)
            return;
        IsFinished = _isPaid = true;
        Pause();
        foreach (SectorBehaviour sector in _levelModule.Sectors)
            sector.Collectables.FinishRewards();
        _scoreModule.CollectArrivingCoins();
        _scoreModule.CommitRidePath();
        // Equipment first: it is made from collected items, which would otherwise be paid out a second time below.
        List<EquipmentItem> equipment = _scoreModule.GetAndCommitRewardItemEquipment();
        Dictionary<InventoryItemId, int> items = _scoreModule.GetAndCommitRewardItems();
        _uiModule.Show<RoundResultWindow>(new RoundResultWindowArgs(IsCompleted, equipment, items));
        _questsModule.Commit(IsCompleted);
        _tutorialModule.SetDefeatTrigger(!IsCompleted);
    }
}

using Core.Client.Context;
using Engine;
using Engine.Drawing;
using Game.Client.Presets;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Lets the camera follow the kart and changes its framing along the level.</summary>
public sealed class CameraModule : IClientContextModule
{
    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly ScoreModule _scoreModule = null!;
    private IClientContext _context = null!;
    private PresetsConfigStorage _presets = null!;
    private CameraBehaviour _camera = null!;
    private List<float> _conditions = [];
    private PresetCameraConfig? _currentPreset;
    private CameraInputData _data;
    private float _companion;
    private bool _isHandling;

    public WorldCamera Camera => _camera.Camera;

    /// <summary>The road around the kart in the last frame.</summary>
    public CameraInputData Data => _data;

    public void Setup(IClientContext context)
    {
        _context = context;
        _presets = context.GetPresetsConfigStorage();
        _conditions = [.. _presets.ConditionsCamera];
    }

    public Task Load()
    {
        _camera = Scenes.Find<CameraBehaviour>(includeInactive: true)!;
        _context.AddDisposable(_context.Scheduler.ScheduleLateUpdate(OnLateUpdate));
        _camera.Setup(_context.GetCommonConfig().RoundShake);
        _isHandling = true;
        UpdatePreset();
        return Task.CompletedTask;
    }

    public Task Unload()
    {
        _isHandling = false;
        return Task.CompletedTask;
    }

    /// <summary>
    /// Keeps something big beside the kart in the picture, in this frame. Takes its distance to the kart's right, in metres.
    /// </summary>
    public void Include(float aside) => _companion = aside;

    public void Shake() => _camera.Shake();

    public void Enable() => _camera.Enable();

    public void Disable() => _camera.Disable();

    private void OnLateUpdate(float dt)
    {
        if (!_isHandling)
            return;
        UpdatePreset();
        if (_currentPreset == null || !_heroModule.IsHeroExist)
            return;
        _levelModule.UpdateCamera(ref _data, _currentPreset.AimMinTime, _currentPreset.AimMaxTime);
        _camera.Move(_data, _heroModule.Kart.Dynamics.SpeedRatio, _companion);
        _companion = 0;
    }

    /// <summary>Chooses the preset for the present progress. Each one holds up to a progress of its own, the last one to the end.</summary>
    private void UpdatePreset()
    {
        if (_conditions.Count == 0)
            return;
        if (_currentPreset == null)
            SetPreset(_conditions[0]);
        if (_conditions[0] > _scoreModule.PathProgress)
            return;
        _conditions.RemoveAt(0);
        if (_conditions.Count > 0)
            SetPreset(_conditions[0]);
    }

    private void SetPreset(float condition)
    {
        _currentPreset = _presets.GetCamera(condition);
        _camera.Setup(_currentPreset);
    }
}

using Engine;

namespace Game.Client.Round.Level;

/// <summary>Lights the lamps one after another until all are lit; then all go out for a while.</summary>
public sealed class ObstacleAnimationRamp : Component
{
    private float _timer;
    private int _lit;

    public SceneObject[] StateOff { get; set; } = [];

    public SceneObject[] StateOn { get; set; } = [];

    /// <summary>Seconds until the next lamp.</summary>
    public float TimerSwitch { get; set; } = 0.3f;

    /// <summary>Seconds for which all lamps are out.</summary>
    public float TimerSleep { get; set; } = 0.5f;

    private int Count => Math.Min(StateOff.Length, StateOn.Length);

    public void Reset()
    {
        foreach (SceneObject lamp in StateOn)
            lamp.IsActive = false;
        foreach (SceneObject lamp in StateOff)
            lamp.IsActive = true;
    }

    protected override void OnEnabled()
    {
        _lit = 0;
        _timer = 0;
        Reset();
    }

    protected override void OnUpdated()
    {
        _timer -= Time.Delta;
        if (_timer > 0 || Count == 0)
            return;
        if (_lit == Count)
        {
            Reset();
            _lit = 0;
            _timer += TimerSleep;
            return;
        }
        StateOff[_lit].IsActive = false;
        StateOn[_lit].IsActive = true;
        _lit++;
        _timer += TimerSwitch;
    }
}

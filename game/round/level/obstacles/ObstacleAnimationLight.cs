using Engine;

namespace Game.Client.Round.Level;

/// <summary>Lights one lamp after another, and begins again after the last.</summary>
public sealed class ObstacleAnimationLight : Component
{
    private float _timer;
    private int _lit = -1;

    public SceneObject[] StateOff { get; set; } = [];

    public SceneObject[] StateOn { get; set; } = [];

    /// <summary>For each lamp, the light around it, shown while it is lit.</summary>
    public SceneObject[] StateLight { get; set; } = [];

    /// <summary>Seconds that each lamp is lit.</summary>
    public float TimerSwitch { get; set; } = 0.3f;

    private int Count => Math.Min(StateOff.Length, StateOn.Length);

    public void Reset()
    {
        foreach (SceneObject lamp in StateOn)
            lamp.IsActive = false;
        foreach (SceneObject light in StateLight)
            light.IsActive = false;
        foreach (SceneObject lamp in StateOff)
            lamp.IsActive = true;
    }

    protected override void OnEnabled()
    {
        _lit = -1;
        _timer = 0;
        Reset();
    }

    protected override void OnUpdated()
    {
        _timer -= Time.Delta;
        if (_timer > 0 || Count == 0)
            return;
        _timer += TimerSwitch;
        _lit = (_lit + 1) % Count;
        Reset();
        StateOff[_lit].IsActive = false;
        StateOn[_lit].IsActive = true;
        if (_lit < StateLight.Length)
            StateLight[_lit].IsActive = true;
    }
}

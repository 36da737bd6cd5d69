using Engine;

namespace Game.Client.Vehicle;

/// <summary>The moving parts of a vehicle that is shown off; in battle they rest.</summary>
public sealed class VehicleAnimator : Component
{
    private VehicleVisual? _visual;

    public void SetBattle()
    {
        if (_visual != null)
            _visual.IsIdling = false;
    }

    protected override void OnCreated() => _visual = Object.GetInChildren<VehicleVisual>(includeInactive: true);
}

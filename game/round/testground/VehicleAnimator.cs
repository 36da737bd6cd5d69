using Engine;

namespace Game.Client.Vehicle;

/// <summary>Animates a vehicle in the hangar; during a ride it is off.</summary>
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

using Engine;

namespace Game.Client.Vehicle;

/// <summary>How well a tyre grips while it slips, see <see cref="TyreGrip"/>.</summary>
public sealed record WheelFrictionConfig(
    float ExtremumSlip, float ExtremumValue, float AsymptoteSlip, float AsymptoteValue, float Stiffness);

public static class WheelFrictionConfigExtensions
{
    public static TyreGrip ToWheelFrictionCurve(this WheelFrictionConfig config) =>
        new(config.ExtremumSlip, config.ExtremumValue, config.AsymptoteSlip, config.AsymptoteValue, config.Stiffness);
}

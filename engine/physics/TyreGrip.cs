namespace Engine;

/// <summary>
/// How well a tyre holds while it slips: best at the first slip, worse from the second on. Slip is speed over the ground by
/// driving speed; the values are shares of the load on the wheel.
/// </summary>
public record struct TyreGrip(float ExtremumSlip, float ExtremumValue, float AsymptoteSlip, float AsymptoteValue, float Stiffness)
{
    internal readonly float At(float slip)
    {
        slip = Math.Abs(slip);
        float value = slip < ExtremumSlip
            ? ExtremumValue * Ease.OutSine.Apply(slip / ExtremumSlip)
            : Maths.Lerp(ExtremumValue, AsymptoteValue, Maths.InverseLerp(ExtremumSlip, AsymptoteSlip, slip));
        return value * Stiffness;
    }
}

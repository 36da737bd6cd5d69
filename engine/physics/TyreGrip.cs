namespace Engine;

/// <summary>
/// How well a tyre grips while it slips: best at the first slip, worse from the second on. Slip is the sliding speed divided by
/// the driving speed; grip is a part of the load on the wheel.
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

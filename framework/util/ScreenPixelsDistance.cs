using Engine;

namespace Core.Util;

/// <summary>Converts a length in centimetres on the screen to screen units.</summary>
public readonly struct ScreenPixelsDistance(float distanceInCentimeters)
{
    private readonly float _valueInCentimeters = distanceInCentimeters;

    public float Value => _valueInCentimeters * Screen.DotsPerInch / 2.54f;
}

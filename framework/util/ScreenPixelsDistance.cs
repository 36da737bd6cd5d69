using Engine;

namespace Core.Util;

/// <summary>A length on the glass, in units of the screen.</summary>
public readonly struct ScreenPixelsDistance(float distanceInCentimeters)
{
    private readonly float _valueInCentimeters = distanceInCentimeters;

    public float Value => _valueInCentimeters * Screen.DotsPerInch / 2.54f;
}

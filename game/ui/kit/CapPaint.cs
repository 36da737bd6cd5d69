using Engine;

namespace Game.Client.UI.Kit;

/// <summary>The colours and pictures of buttons.</summary>
internal static class CapPaint
{
    /// <summary>The width of the dark outline.</summary>
    public const float Rim = 9;

    /// <summary>The name of the picture for a button's colour, in a size from "s" to "xl".</summary>
    public static string Surface(this Cap cap, string size) => $"cap-{size}-{cap}".ToLowerInvariant();

    public static Color Lip(this Cap cap) => Color.Hex(cap switch
    {
        Cap.Yellow => "c97a00",
        Cap.Green => "2f7a17",
        Cap.Blue => "155a97",
        Cap.Violet => "57199a",
        Cap.Sunset => "9c2f0f",
        Cap.Red => "991d10",
        Cap.Steel => "274550",
        _ => "2f3a40",
    });

    public static Color Gloss(this Cap cap) => Color.Hex(cap switch
    {
        Cap.Yellow => "fff0a6",
        Cap.Green => "cff79a",
        Cap.Blue => "b3e6ff",
        Cap.Violet => "e5c8ff",
        Cap.Sunset => "ffe0a0",
        Cap.Red => "ffc0b0",
        Cap.Steel => "a9c9d3",
        _ => "76868d",
    });
}

namespace Game.Client.UI.Kit;

/// <summary>The paint of a button says what it does.</summary>
public enum Cap
{
    /// <summary>Go on. One on a screen.</summary>
    Yellow,

    /// <summary>Pay, claim, on.</summary>
    Green,

    /// <summary>Open, choose.</summary>
    Blue,

    /// <summary>Adverts and the premium pass.</summary>
    Violet,

    /// <summary>An offer of the shop.</summary>
    Sunset,

    /// <summary>Close, leave.</summary>
    Red,

    /// <summary>Everything quiet.</summary>
    Steel,

    /// <summary>Cannot be pressed now.</summary>
    Off,
}

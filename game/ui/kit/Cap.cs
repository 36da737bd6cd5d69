namespace Game.Client.UI.Kit;

/// <summary>The colours of buttons. Each has a meaning.</summary>
public enum Cap
{
    /// <summary>The most important action of a screen, such as "continue".</summary>
    Yellow,

    /// <summary>Paying and claiming rewards; also for switches that are on.</summary>
    Green,

    /// <summary>Opening and choosing something.</summary>
    Blue,

    /// <summary>Adverts, and the premium pass.</summary>
    Violet,

    /// <summary>An offer of the shop.</summary>
    Sunset,

    /// <summary>Closing and leaving.</summary>
    Red,

    /// <summary>Less important actions.</summary>
    Steel,

    /// <summary>The button can't be used now.</summary>
    Off,
}

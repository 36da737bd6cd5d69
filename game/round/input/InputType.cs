namespace Game.Client.Round;

public enum InputType
{
    /// <summary>The kart follows the finger across the road.</summary>
    Joystick = 0,

    /// <summary>Each swipe changes the lane.</summary>
    Swipe = 1,
}

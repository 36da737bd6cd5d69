namespace Game.Client.Round;

/// <summary>Tells the kart where to drive: the player's steering, or a replacement in tests.</summary>
public interface IKartInputProvider
{
    /// <summary>The result of the last update.</summary>
    KartMovementInput KartMovementInput { get; }

    KartMovementInput UpdateInput(float dt);
}

namespace Game.Client.Round;

/// <summary>Who drives the kart.</summary>
public interface IKartInputProvider
{
    /// <summary>As last computed.</summary>
    KartMovementInput KartMovementInput { get; }

    KartMovementInput UpdateInput(float dt);
}

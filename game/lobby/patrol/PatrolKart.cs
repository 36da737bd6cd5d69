using Engine;
using Engine.UI;

namespace Game.Client.Lobby;

/// <summary>Lets the picture of the kart bounce as if it was driving.</summary>
public sealed class PatrolKart : Component
{
    private const float Bumps = 9, Height = 5, Lean = 1.2f;

    private float _rest;

    protected override void OnCreated() => _rest = ((UIObject)Object).Y;

    protected override void OnUpdated()
    {
        var picture = (UIObject)Object;
        float time = (float)Time.UnscaledNow * Bumps;
        picture.Y = _rest + MathF.Abs(MathF.Sin(time)) * Height;
        picture.Angle = MathF.Sin(time * 0.37f) * Lean;
    }
}

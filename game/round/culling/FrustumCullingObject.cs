using Engine;

namespace Game.Client.Round.Culling;

/// <summary>An object that the camera may switch off while it does not see it.</summary>
public sealed class FrustumCullingObject : Component;

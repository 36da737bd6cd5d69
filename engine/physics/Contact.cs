using System.Numerics;

namespace Engine;

/// <summary>A character that touches something. The velocity is that of the character relative to the other object.</summary>
public readonly record struct Contact(CharacterController Character, Collider Other, Vector3 Velocity);

/// <summary>
/// A component that is told when a character begins and ceases to touch its object's collider. This happens after the physics
/// step, even if the contact was shorter than one.
/// </summary>
public interface IContactListener
{
    void OnContactBegan(in Contact contact);

    void OnContactEnded(in Contact contact)
    {
    }
}

using System.Numerics;

namespace Engine;

/// <summary>A character and a thing that touch. Velocity is the character's, seen from the other thing.</summary>
public readonly record struct Contact(CharacterController Character, Collider Other, Vector3 Velocity);

/// <summary>
/// A component that is told when a character comes to touch its object's collider, solid or trigger, and when it leaves.
/// Told after the fixed step in which it happened; what is passed within one step is told too.
/// </summary>
public interface IContactListener
{
    void OnContactBegan(in Contact contact);

    void OnContactEnded(in Contact contact)
    {
    }
}

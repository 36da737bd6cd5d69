namespace Core.Client.Context;

/// <summary>Something that can be an element of a context.</summary>
public interface IClientContextElement
{
    /// <summary>
    /// Called before any module is loaded. Get references to other elements here, but don't use yet what they only create while
    /// loading.
    /// </summary>
    void Setup(IClientContext context)
    {
    }
}

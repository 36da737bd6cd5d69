namespace Core.Client.Context;

/// <summary>Anything placed in a context.</summary>
public interface IClientContextElement
{
    /// <summary>Before any module loads: take references here, and nothing that another module computes while loading.</summary>
    void Setup(IClientContext context)
    {
    }
}

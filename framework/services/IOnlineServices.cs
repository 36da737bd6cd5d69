namespace Core.Client.Services;

/// <summary>The online platform that sign-in, cloud save and feedback use.</summary>
public interface IOnlineServices
{
    bool IsInitialized { get; }

    /// <param name="environment">"development", "production" or null.</param>
    Task Start(string? environment);
}

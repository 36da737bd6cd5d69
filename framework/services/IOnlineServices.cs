namespace Core.Client.Services;

/// <summary>The services that sign-in, cloud save and feedback rest on.</summary>
public interface IOnlineServices
{
    bool IsInitialized { get; }

    /// <param name="environment">"development", "production" or nothing.</param>
    Task Start(string? environment);
}

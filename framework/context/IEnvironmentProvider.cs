namespace Core.Client;

/// <summary>Tells whether the program was built for developers or for players.</summary>
public interface IEnvironmentProvider
{
    /// <summary>"development" or "production".</summary>
    string BuildEnvironment { get; }
}

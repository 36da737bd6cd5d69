namespace Core.Client;

/// <summary>Knows whom the program was built for.</summary>
public interface IEnvironmentProvider
{
    /// <summary>"development" or "production".</summary>
    string BuildEnvironment { get; }
}

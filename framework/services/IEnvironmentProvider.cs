namespace Core.Client.Services;

/// <summary>The name of the environment that the online services are started with.</summary>
public interface IEnvironmentProvider
{
    string BuildEnvironment { get; }
}

/*
 * Reads the build environment once, when constructed, and offers it in two forms: the enum value
 * for game code and its string for the framework.
 */
using Core.Client;
using Core.Client.Context;

namespace Game.Client;

/// <summary>Tells the framework in which environment it runs.</summary>
public sealed class EnvironmentProvider : IClientContextModule, IEnvironmentProvider
{
    private readonly string _buildEnvironmentString;
    private readonly BuildEnvironment _buildEnvironment;

    /// <summary>
    /// BuildSettings must already be provided, as GameEntry.Start does before loading the first
    /// scene.
    /// </summary>
    public EnvironmentProvider()
    {
        _buildEnvironment = BuildSettings.Instance.BuildEnvironment;
        _buildEnvironmentString = _buildEnvironment.GetString();
    }

    public BuildEnvironment BuildEnvironment => _buildEnvironment;

    string IEnvironmentProvider.BuildEnvironment => _buildEnvironmentString;
}

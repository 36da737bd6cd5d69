using Core.Util;

namespace Game.Client;

/// <summary>Whether this is a version for developers or for players.</summary>
[AssetSettings("settings_build", "Resources/Settings")]
public sealed class BuildSettings : AssetSettings<BuildSettings>
{
    private readonly BuildEnvironment _buildEnvironment;

    public BuildSettings(BuildEnvironment buildEnvironment = BuildEnvironment.Development) => _buildEnvironment = buildEnvironment;

    public BuildEnvironment BuildEnvironment => _buildEnvironment;
}

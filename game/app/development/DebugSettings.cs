using Core.Util;

namespace Game.Client;

/// <summary>Switches for testing, in development builds.</summary>
[AssetSettings("settings_debug", "Resources/Settings")]
public sealed class DebugSettings : AssetSettings<DebugSettings>
{
    // Whether game data is read from the design sheets, and for which files.
    public bool IsUpdateConfigs { get; set; }

    public bool IsUpdateVehicles { get; set; } = true;

    public bool IsUpdateLevels { get; set; } = true;

    public bool IsUpdatePresets { get; set; } = true;

    public bool IsUpdateAbilities { get; set; } = true;

    public bool IsUpdateItems { get; set; } = true;

    public bool IsUpdateCommon { get; set; } = true;

    public bool IsUpdateEquipment { get; set; } = true;

    public bool IsUpdateRewards { get; set; } = true;

    public bool IsUpdateTalents { get; set; } = true;

    public bool IsUpdateShop { get; set; } = true;

    // What rides leave out.
    public bool IsCollectablesDisabled { get; set; }

    public bool IsObstaclesDisabled { get; set; }

    public bool IsEnemiesDisabled { get; set; }

    public bool IsExperienceDisabled { get; set; }

    public bool IsRouletteDisabled { get; set; }

    /// <summary>Hides the signs along the road that help those who build levels.</summary>
    public bool IsDebugDisabled { get; set; }

    public bool IsTutorialDisabled { get; set; }

    public bool IsCruiseControlDisabled { get; set; }

    public bool IsInfinityRevives { get; set; }

    public bool IsNoDemoLevel { get; set; }

    public bool IsNoGraph { get; set; }

    public bool IsLoadCustomLevel { get; set; }

    public string? CustomLevelId { get; set; }

    public bool IsCustomLevelTutorial { get; set; }

    public void EnableDebug()
    {
    }

    /// <summary>Sets all switches to their values in the version for players.</summary>
    public void DisableDebug()
    {
        IsUpdateConfigs = IsLoadCustomLevel = IsCollectablesDisabled = IsObstaclesDisabled = IsEnemiesDisabled = false;
        IsExperienceDisabled = IsRouletteDisabled = IsCustomLevelTutorial = IsTutorialDisabled = IsCruiseControlDisabled = false;
        IsDebugDisabled = true;
    }
}

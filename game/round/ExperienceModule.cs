using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Game.Client.Analytics;

namespace Game.Client.Round;

/// <summary>The experience and level that the kart gains during one ride. Each new level offers an ability.</summary>
public sealed class ExperienceModule : IClientContextModule
{
    [FromContext] private readonly UIModule _uiModule = null!;

    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly SettingsModule _settingsModule = null!;
    [FromContext] private readonly RoundTutorialModule _tutorialModule = null!;
    private CommonConfig.RoundExperienceConfig _config = null!;
    private float _experience;
    private bool _isDisabled;
    private int _pickupCounter;

    public int Level { get; private set; }

    public int Experience => (int)_experience;

    /// <summary>A new level has been reached, and the player still has to choose an ability.</summary>
    public bool IsPending { get; private set; }

    public ExperienceModel Model { get; } = new();

    public void Setup(IClientContext context)
    {
        _config = context.GetCommonConfig().RoundExperience;
        _isDisabled = context.IsExperienceDisabled();
        Model.Recalculate(0, _config.ExperienceProgression);
        Level = Model.Level;
    }

    public void AddExperience(CollectableType collectableType)
    {
        if (_isDisabled || _liveModule.IsCompleted || !_liveModule.IsAlive || _liveModule.IsLevelPathAlmostTraveled())
            return;
        _pickupCounter++;
        int amount = collectableType switch
        {
            CollectableType.ExperienceCommon => _config.ExperienceForCommonItem,
            CollectableType.ExperienceRare => _config.ExperienceForRareItem,
            CollectableType.ExperienceEpic => _config.ExperienceForEpicItem,
            _ => 0,
        };
        if (amount > 0)
            Add(_settingsModule.Modifiers.GetExperience(amount));
        if (_pickupCounter == 1 && _tutorialModule.IsTutorial)
            new AnalyticsEvent.TutorialRoundExperienceCollected().Launch();
    }

    /// <summary>Adds the experience that is missing to the next level.</summary>
    public void AddExperienceForNewLevel() =>
        Add((2 - Model.LevelProgress) * (Model.LevelProgressRange.Max - Model.LevelProgressRange.Min));

    /// <summary>Called when the player has chosen an ability.</summary>
    public void Resolve() => IsPending = false;

    private void Add(float amount)
    {
        if (KartAbilities.Debug)
            Log.Info($"[EXP] add exp = {amount}");
        _experience += amount;
        Model.Recalculate(Experience, _config.ExperienceProgression);
        if (Model.Level == Level)
            return;
        Level = Model.Level;
        bool isChoosing = IsPending;
        IsPending = true;
        // Several levels gained at once still offer a single choice.
        if (isChoosing || _liveModule.IsCompleted || _liveModule.IsLevelPathAlmostTraveled())
            return;
        _liveModule.Pause();
        _uiModule.Show<RoundLevelUpWindow>();
    }
}

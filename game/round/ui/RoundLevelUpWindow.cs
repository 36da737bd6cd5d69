using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Ability;
using Game.Client.Analytics;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>Shown when the kart reaches a new level: the player chooses one of three abilities, and the ride goes on at once.</summary>
[Window(WindowItemType.Popup)]
public sealed partial class RoundLevelUpWindow : Window
{
    private const int CardsCount = 3;

    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly AbilityModule _abilityModule = null!;
    [FromContext] private readonly ExperienceModule _experienceModule = null!;

    private RoundTutorialWidget? _teacher;
    private Band _objectTitle = null!;
    private Picture _medal = null!;
    private Caption _medalLevel = null!;
    private UIObject _header = null!;
    private UIObject _cards = null!;
    private AbilitiesContainerLineCombined _abilities = null!;
    private AbilitiesContainerSelection _selection = null!;
    private ExperienceWidget _experience = null!;

    protected override void OnSetup(IClientContext context)
    {
        _experience.Setup(context);
        _abilities.Setup(context);
        // Shows every ability's card once behind the loading screen: the first time takes too long for a frame of the ride.
        foreach (AbilityId[] offer in AbilitiesConstConfigs.AvailableInBattle.Chunk(CardsCount))
            _selection.Setup(context, offer, true);
    }

    protected override void OnShow(IWindowArgs? args)
    {
        _abilities.Setup(Context);
        _experience.Setup(Context);
        _liveModule.Pause();
        AudioEvent.Play(AudioType.UISeasonsLevel);
        _selection.Clear();
        _selection.Setup(Context, _abilityModule.SelectionSystem.GetRandomSelection(CardsCount, false), true);
        _teacher = UIModule.IsWindowSpawned<RoundTutorialWidget>() ? UIModule.GetWindow<RoundTutorialWidget>() : null;
        MakeRoom(_teacher?.ExplainChoice() == true);
        new AnalyticsEvent.RoundLevelUpShow().Launch();
        Recommend();
        LetIn();
    }

    protected override void OnDisabled() => _teacher?.StepAside();

    /// <summary>
    /// The first time of all, a character explains the choice in the place of the usual bar and lines; the band then only shows
    /// the new level.
    /// </summary>
    private void MakeRoom(bool isExplained)
    {
        _objectTitle.Y = isExplained ? TitleExplained : Title;
        _objectTitle.Caption.IsActive = _header.IsActive = !isExplained;
        _medal.IsActive = isExplained;
        _medalLevel.Text = $"{_experienceModule.Level}";
        _cards.Y = isExplained ? CardsTopExplained : CardsTop;
    }

    /// <summary>Marks the recommended card: an evolution, otherwise the weapon with the highest level.</summary>
    private void Recommend()
    {
        List<AbilityId> offered = [.. _selection.Widgets.Keys];
        bool isEvolving = offered.Exists(IsEvolved);
        int highest = offered.Max(id => AbilitiesConstConfigs.IsActiveAbility(id) ? _abilityModule.GetLevel(id) : -1);
        foreach (AbilityId id in offered)
        {
            if (isEvolving ? IsEvolved(id) : AbilitiesConstConfigs.IsActiveAbility(id) && _abilityModule.GetLevel(id) >= highest)
                _selection.Widgets[id].ForEach(card => ((AbilityWidgetSelection)card).SetRecommendation());
        }

        bool IsEvolved(AbilityId id) => _abilityModule.GetChainIndex(id) > 0;
    }

    /// <summary>Lets the cards appear one after another. They can be pressed as soon as a player can have read them.</summary>
    private void LetIn()
    {
        const float dropTime = 0.2f, between = 0.06f;
        int index = 0;
        foreach (UIObject card in _cards.Content.Where(card => card.IsActive))
        {
            card.Scale = 0.8f;
            card.ScaleTo(1, dropTime).Ease(Ease.OutBack).Delay(index++ * between).Real();
        }
    }
}

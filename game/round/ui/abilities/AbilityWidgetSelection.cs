/*
 * Fills a card for one ability and carries out the choice when it is pressed. Setup reads the
 * levels through the base class, then sets colour, texts, stars and the weapons that can evolve.
 * OnButton acts only while ExperienceModule has a choice pending; it adds the ability, hides the
 * level-up window and resumes the ride if nothing else is open.
 */
using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Game.Client.Ability;
using Game.Client.Analytics;

namespace Game.Client.Round;

/// <summary>A card with an ability that the player can choose by pressing it.</summary>
public sealed partial class AbilityWidgetSelection : AbilityWidgetBase
{
    private readonly AbilityWidgetEvoIcon[] _imageIconEvo = new AbilityWidgetEvoIcon[3];

    [FromContext] private readonly UIModule _uiModule = null!;
    [FromContext] private readonly ExperienceModule _experienceModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly RoundTutorialModule _tutorialModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;

    public override void Setup(IClientContext context, AbilityId abilityId)
    {
        base.Setup(context, abilityId);
        _card.Name = abilityId.GetMemberDescription();
        _card.Paint = AbilityCardContent.PaintOf(Abilities, abilityId);
        _widgetType.Setup(abilityId);
        // Evolution is tested first, so an evolved weapon is labelled as an evolution; PaintOf
        // picks the colour in the same order.
        _labelKind.Text = _localizationModule.Translate(
            SkillLevel > 0 ? "[round_level_up_window_evolution]"
            : AbilitiesConstConfigs.IsActiveAbility(abilityId) ? "[round_level_up_window_weapon]"
            : "[round_level_up_window_passive]");
        // The container reuses cards, so a mark from an earlier choice is cleared here.
        // SetRecommendation therefore has to come after Setup.
        _recommended.IsActive = false;
        string name = _localizationModule.Translate(AbilityCardContent.KeyOf(abilityId));
        // The description is that of the level the player would get. At Level 1, stars 0 and 1 are
        // lit, star 2 blinks and the text is for level 2; at -1, star 0 blinks.
        _face.ShowAbility(Abilities, abilityId, Level, Level + 1, name, isFading: true);
        ShowEvolving(Abilities.GetEvolvingAbilitiesFor(abilityId));
    }

    public void SetRecommendation() => _recommended.IsActive = true;

    private void ShowEvolving(IReadOnlyList<AbilityId> evolving)
    {
        _containerEvo.IsActive = evolving.Count > 0;
        _face.PaperHeight = evolving.Count > 0 ? PaperHeightShort : PaperHeight;
        // Goes through all the icons, not just the needed ones, so that those left from an earlier
        // ability are hidden and stop shaking. Entries beyond the third are not shown.
        for (int i = 0; i < _imageIconEvo.Length; i++)
        {
            _imageIconEvo[i].IsActive = i < evolving.Count;
            if (i < evolving.Count)
                _imageIconEvo[i].Setup(evolving[i], Abilities.GetLevel(evolving[i]) >= 0);
            else
                _imageIconEvo[i].Rest();
        }
    }

    private void OnButton()
    {
        // If two fingers press two cards at the same time, only the first counts.
        if (!_experienceModule.IsPending)
            return;
        _experienceModule.Resolve();
        int level = Abilities.AppendAbility(AbilityId);
        _uiModule.DirectlyHide<RoundLevelUpWindow>();
        // Resume the ride only if no other window is open: the player may have paused it just before the new level.
        if (!_uiModule.IsWindowOpened<RoundLotteryWindow>() && !_uiModule.IsWindowOpened<RoundPauseWindow>())
            _liveModule.Resume();
        if (_tutorialModule.IsTutorial && _experienceModule.Level <= 2)
            new AnalyticsEvent.TutorialRoundAbilitySelected().Launch();
        // Uses the level returned by AppendAbility, because the widget's own Level is written only
        // in Setup.
        new AnalyticsEvent.RoundLevelUpHide(AbilityId, level + 1).Launch();
    }
}

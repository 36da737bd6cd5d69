/*
 * Closes the accounts of a ride and shows them. OnShow fills the labels, saves the progress, hands
 * the rewards over, reports the result to analytics and adds the league points, while Animate
 * reveals the parts in the order that GetSequence chose for the outcome. The exit button hides
 * itself and starts Leave, which lets the rewards fly and loads the lobby. _cts covers the reveal,
 * and _isCommitted lets the exit run once per showing.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.Analytics;
using Game.Client.Round.Boss;
using Game.Client.Round.Level;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>
/// The end of a ride. The player's rewards are saved as soon as the window opens; closing it shows them flying into the inventory
/// and returns to the lobby.
/// </summary>
[Window(WindowItemType.Window)]
public sealed partial class RoundResultWindow : Window
{
    private const AudioType AppearSound = AudioType.UIRewardCommonAppear;
    private const string BestKey = "[round_result_window_best]";
    /// <summary>
    /// Seconds of darkening before the first part appears. Arrange uses it for the fades and
    /// Animate for its wait, so the two stay in step.
    /// </summary>
    private const float BeforeShow = 0.4f;

    /// <summary>Seconds until the lobby opens; the rewards need less to fly away.</summary>
    private const float FlightTime = 2.5f;

    [FromContext] private readonly RoundAnalyticsModule _analyticsModule = null!;
    [FromContext] private readonly EquipmentModule _equipmentModule = null!;
    [FromContext] private readonly StatisticModule _statisticModule = null!;
    [FromContext] private readonly BossModule _bossModule = null!;
    [FromContext] private readonly ScoreModule _scoreModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly IncomingModule _incomingModule = null!;
    [FromContext] private readonly RoundTutorialModule _tutorialModule = null!;
    [FromContext] private readonly LeagueModule _leagueModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    [FromContext] private readonly LobbySwitchingModule _lobbySwitchingModule = null!;
    private readonly Restartable _cts = new();
    private RoundResultRewards _rewards = null!;
    private Plate _labelChapter = null!;
    private Counter _labelTimerCurrent = null!;
    private Label _labelTimerBest = null!;
    private Counter _labelKills = null!;
    private Label _labelAdvice = null!;
    private WidgetAnimated _widgetDefeat = null!;
    private WidgetAnimated _widgetVictory = null!;
    private WidgetAnimated _widgetChapter = null!;
    private WidgetAnimated _widgetNewRecord = null!;
    private WidgetAnimated _widgetTimeCurrent = null!;
    private WidgetAnimated _widgetCongratulations = null!;
    private WidgetAnimated _widgetTimeBest = null!;
    private WidgetAnimated _widgetKills = null!;
    private WidgetAnimated _widgetAdvice = null!;
    private WidgetAnimated _widgetRewards = null!;
    private WidgetAnimated _widgetResume = null!;
    /// <summary>
    /// Set by the first tap on exit and cleared in OnShow. Without it a second tap would commit the
    /// rewards and load the lobby again.
    /// </summary>
    private bool _isCommitted;

    /// <summary>
    /// Stops the reveal when the window goes. Leave waits on Life instead, so this doesn't cut it
    /// short.
    /// </summary>
    protected override void OnDisabled() => _cts.Cancel();

    protected override void OnShow(IWindowArgs? args)
    {
        // The window can't open without its arguments: null would fail below at the first use of
        // result.
        var result = (RoundResultWindowArgs)args!;
        _isCommitted = false;
        ShowScore();

        _scoreModule.SaveProgress();
        _incomingModule.Stop();
        // Setup queues the rewards for the player and builds the cards. It must run before
        // Animate, which walks through Shown.
        _rewards.Setup(Context, result);
        Announce(result.IsVictory);

        // Arrange and Animate must get the same list: a part that Arrange has left inactive would
        // not be seen when Animate shows it.
        List<WidgetAnimated> sequence = GetSequence(result.IsVictory, IsRecord());
        Arrange(result.IsVictory, sequence);
        Animate(sequence, _cts.Restart(Life)).Forget();

        int points = _statisticModule.GetLeaguePoints();
        _leagueModule.AddPlayerPoints(points);
        Log.Info($"league points = {points}");
    }

    private void ShowScore()
    {
        // The level id in square brackets is the localization key, so an id such as "abc" is
        // looked up as "[abc]". The cast requires that the window is opened in the context of a
        // ride.
        _labelChapter.Text = _localizationModule.Translate($"[{((RoundContext)Context).Config.LevelId}]");
        _labelKills.Text = $"{_scoreModule.Kills}";
        _labelTimerCurrent.Text = _scoreModule.ConvertPathString(_scoreModule.Path);
        // The advice depends on whether the player has equipment that fits or is better, whether a
        // boss is to blame, and the damage taken. It is set for a victory too, though GetSequence
        // leaves it out there.
        _labelAdvice.Text = _localizationModule.Translate(RoundAdvice.GetKey(
            _equipmentModule.HasAnyEquipmentFit(), _equipmentModule.HasAnyEquipmentBetter(),
            IsBossToBlame(), _statisticModule.DamageTaken));
        // Takes the larger of the two, so the best distance is never below that of this ride: a
        // path of 500 against a best of 400 gives 500.
        string best = _scoreModule.ConvertPathString(Math.Max(_scoreModule.Path, _scoreModule.BestPath));
        _labelTimerBest.Text = _localizationModule.Translate(BestKey, best);
    }

    /// <summary>In a boss's own sector, everything that hurts is its doing; elsewhere only the shots are.</summary>
    private bool IsBossToBlame() =>
        _bossModule.IsBossAlive && _levelModule.CurrentSector is { IsBoss: true } || _statisticModule.LastDamage == DamageSource.Boss;

    /// <summary>Whether the player got further than ever before. A record that looks the same as the last one is none to him.</summary>
    private bool IsRecord() =>
        _scoreModule.Path > _scoreModule.BestPath
        && _scoreModule.ConvertPathString(_scoreModule.Path) != _scoreModule.ConvertPathString(_scoreModule.BestPath);

    private void Announce(bool isVictory)
    {
        // The index counts from zero, while the events report levels from one.
        int level = _analyticsModule.LevelIndex + 1;
        // The cast cuts off the fraction, so a progress of 0.999 is reported as 99 and 100 needs
        // the full distance.
        int progress = (int)(_levelModule.Progress.Progress * 100);
        new RoundFinishedEvent(level, isVictory, _analyticsModule.RoundSeconds, progress, _liveModule.ReviveCounter).Launch();
        if (isVictory)
            new AnalyticsEvent.RoundResultVictory().Launch();
        else
            new AnalyticsEvent.RoundResultDefeat().Launch();
        new AnalyticsEvent.LEVEL_END(level, isVictory).Launch();
        AudioEvent.Play(isVictory ? AudioType.RoundLevelWin : AudioType.RoundLevelDefeat);
    }

    /// <summary>The parts of the window that appear before the rewards, in this order.</summary>
    private List<WidgetAnimated> GetSequence(bool isVictory, bool isRecord) => (isVictory, isRecord) switch
    {
        (true, _) => [_widgetVictory, _widgetChapter, _widgetCongratulations, _widgetKills, _widgetRewards],
        // With a new record the distance is shown only once, as the record.
        (_, true) => [_widgetDefeat, _widgetChapter, _widgetNewRecord, _widgetTimeCurrent, _widgetKills, _widgetAdvice, _widgetRewards],
        _ => [_widgetDefeat, _widgetChapter, _widgetTimeCurrent, _widgetTimeBest, _widgetKills, _widgetAdvice, _widgetRewards],
    };

    /// <summary>
    /// Awaits each part before the next, so the order of the list is the order on screen. The cards
    /// follow the sequence because the frame around them is its last part, and the exit button
    /// comes after all of them.
    /// </summary>
    private async Task Animate(List<WidgetAnimated> sequence, CancellationToken token)
    {
        await Wait.RealSeconds(BeforeShow, token);
        foreach (WidgetAnimated widget in sequence)
            await widget.Show(token);
        foreach (WidgetAnimated card in _rewards.Shown)
        {
            // Played once per visible card, at the start of its appearance.
            AudioEvent.Play(AppearSound);
            await card.Show(token);
        }
        await _widgetResume.Show(token);
    }

    private void OnButtonExit()
    {
        if (_isCommitted)
            return;
        // Set before the rest, so that a further tap is turned away while Leave is still waiting.
        _isCommitted = true;
        new AnalyticsEvent.RoundResultExit().Launch();
        if (_tutorialModule.IsTutorial)
            new AnalyticsEvent.TutorialRoundExited().Launch();
        _widgetResume.Hide();
        Leave().Forget();
    }

    /// <summary>
    /// Starts the flight of the rewards, then waits for it before loading the lobby, as the flight
    /// could not be seen after that. With no rewards the lobby loads at once.
    /// </summary>
    private async Task Leave()
    {
        _rewards.Commit();
        if (!_rewards.IsEmpty)
            await Wait.RealSeconds(FlightTime, Life);
        _lobbySwitchingModule.LoadLobby();
    }
}

/*
 * Draws a level badge and a progress bar along the bottom edge of the screen. Build creates both
 * and has to run before Setup, which fills the module field and draws them for the first time.
 * From then on each update compares the module's experience and pending flag with the values drawn
 * last, and draws again only if one of them differs.
 */
using Core.Client.Context;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

/// <summary>Shows the kart's level on this ride and its progress to the next one.</summary>
public sealed class ExperienceWidget : Component
{
    private static readonly StringPool<(int Current, int Needed)> Texts = new(static progress => $"{progress.Current}/{progress.Needed}");

    [FromContext] private readonly ExperienceModule _experienceModule = null!;
    private Badge _level = null!;
    private Bar _progress = null!;
    private int _lastExperience;
    private bool _lastIsPending;

    public void Build()
    {
        _level = new Badge("1", size: 158) { Anchor = Anchor.Left, X = Theme.ScreenEdge };
        _progress = new Bar(BarColor.Blue, 0, 76) { Anchor = Anchor.Belt, Inset = new Edges(114, 0, Theme.ScreenEdge, 0) };
        this.Content.Add(new UIObject("experience") { Anchor = Anchor.BottomEdge, Height = 200, Content = { _progress, _level } });
    }

    public void Setup(IClientContext context)
    {
        context.Fill(this);
        Draw();
    }

    protected override void OnUpdated()
    {
        if (_lastExperience != _experienceModule.Experience || _lastIsPending != _experienceModule.IsPending)
            Draw();
    }

    private void Draw()
    {
        (_lastExperience, _lastIsPending) = (_experienceModule.Experience, _experienceModule.IsPending);
        ExperienceModel model = _experienceModule.Model;
        Range<int> range = model.LevelProgressRange;
        _level.Text = model.Level.ToText();
        // A pending level overrides the model's progress: the bar is full and reads MAX. Otherwise
        // the text holds the two ends of the range, so 40 and 100 give "40/100".
        _progress.Value = _lastIsPending ? 1 : model.LevelProgress;
        _progress.Text = _lastIsPending ? "MAX" : Texts.Get((range.Min, range.Max));
    }
}

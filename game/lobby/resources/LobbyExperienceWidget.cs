/*
 * Keeps a level label and a progress bar in step with the player's experience. Setup has to come
 * first: it fills in the modules, registers the anchor and draws. OnUpdated then polls the
 * experience and redraws on a change, and OnDisabled deregisters the anchor.
 */
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>Shows the level of the account and the progress to the next one.</summary>
public sealed class LobbyExperienceWidget : Component
{
    public const InventoryItemId ItemExperience = InventoryItemId.CurrencyExperience;

    [FromContext] private readonly PlayerExperienceModule _experienceModule = null!;
    [FromContext] private readonly CurrencyModule _currencyModule = null!;
    private IClientContext? _context;
    /// <summary>
    /// The experience last seen by OnUpdated. Setup doesn't set it, so any experience other than 0
    /// causes one more redraw.
    /// </summary>
    private int _experience;

    public CurrencyTargetWidget AnchorTarget { get; set; } = null!;

    public Label LabelValue { get; set; } = null!;

    public Slider SliderProgress { get; set; } = null!;

    /// <summary>The least filling of the bar, so that it never looks empty.</summary>
    public float SliderMinValue { get; set; } = 0.1f;

    public void Setup(IClientContext context)
    {
        context.Fill(this);
        _context = context;
        _currencyModule.RegisterTargetAnchor(ItemExperience, AnchorTarget);
        ReDraw();
    }

    public void ReDraw()
    {
        LabelValue.Text = $"{_experienceModule.Level}";
        // With the default minimum, a progress of 0.04 fills 0.1 of the bar, and 0.5 stays 0.5.
        SliderProgress.Value = Math.Max(SliderMinValue, _experienceModule.ExperienceModel.LevelProgress);
    }

    protected override void OnUpdated()
    {
        if (_context == null || _experienceModule.Experience == _experience)
            return;
        _experience = _experienceModule.Experience;
        ReDraw();
    }

    /// <summary>
    /// The module is still null if the component is disabled before Setup.
    /// </summary>
    protected override void OnDisabled() => _currencyModule?.DeregisterTargetAnchor(AnchorTarget);
}

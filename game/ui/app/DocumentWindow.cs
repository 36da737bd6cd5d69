/*
 * Serves both documents with one popup by building the translation keys from the name in the
 * arguments.
 */
using Core.Client.Context;
using Core.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <param name="Name">"privacy" or "terms".</param>
public sealed record DocumentWindowArgs(string Name) : IWindowArgs;

/// <summary>Shows the privacy policy or the terms of use.</summary>
[Window(WindowItemType.Popup)]
public sealed partial class DocumentWindow : Window
{
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private Popup _popup = null!;
    private Paper _text = null!;

    protected override void OnShow(IWindowArgs? args)
    {
        // The arguments are required: null or another type throws here. The name "terms" gives the
        // keys [privacy_window_terms] and [document_terms].
        string name = ((DocumentWindowArgs)args!).Name;
        _popup.Title = _localizationModule.Translate($"[privacy_window_{name}]");
        _text.Text = _localizationModule.Translate($"[document_{name}]");
    }
}

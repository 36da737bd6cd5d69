/*
 * A button that takes its label from the language's ISO code and shows its selection by colour and
 * check mark.
 */
using Core.Client;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>A language in the list, written in that language.</summary>
public sealed class LanguageWindowItem : CapButton
{
    /// <summary>
    /// It is left out of the layout, so showing or hiding it doesn't shift the label.
    /// </summary>
    private readonly Picture _mark = new("check", 104) { Anchor = Anchor.Right, X = -40, IgnoresLayout = true };

    public LanguageWindowItem(Language language)
        : base($"[language_{language.GetIsoCode()}]", Cap.Steel, CapSize.S with { Height = 156, Letters = Letters.Outlined(62, 8, 4) })
    {
        Language = language;
        Content.Add(_mark);
    }

    public Language Language { get; }

    /// <summary>
    /// Colour and mark are set together so that they can't disagree.
    /// </summary>
    public bool IsSelected
    {
        set => (Paint, _mark.IsActive) = (value ? Cap.Green : Cap.Steel, value);
    }
}

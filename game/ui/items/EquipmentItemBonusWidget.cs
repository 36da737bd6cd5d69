/*
 * Shows one bonus row in two looks. Build creates both looks at once and has to run before Setup,
 * which only switches elements on or off and fills in icon, text and colour. Setup can run again
 * for another item, because it sets each of these anew.
 */
using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.Round;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>A bonus of a piece of equipment: bright if the item's grade has unlocked it, otherwise dark with a lock.</summary>
public sealed class EquipmentItemBonusWidget : Component
{
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private UIObject _unlocked = null!;
    private UIObject _locked = null!;
    private Caption _label = null!;
    private Picture _icon = null!;
    private Picture _lock = null!;

    public void Build()
    {
        _unlocked = new Surface("paper", 33);
        _locked = new Surface("round", 33) { Color = Theme.Recess.WithAlpha(0.75f), Inset = new Edges(6) };
        _icon = new Picture(Art.Surface("bonus-common")) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = 58 };
        _lock = new Picture(Art.Surface("bonus-lock")) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = 58, Color = Theme.Ink };
        _label = new Caption("", Letters.Reading with { Size = 50 }) { Anchor = Anchor.Left, X = 114, Align = Align.Left };
        ((UIObject)Object).Content.Add([_unlocked, _locked, _icon, _lock, _label]);
    }

    public void Setup(IClientContext context, string bonusId, int bonusGrade, int itemGrade)
    {
        context.Fill(this);
        // An equal grade is enough: a bonus of grade 3 is locked for an item of grade 2 and open
        // for one of grade 3.
        bool isLocked = itemGrade < bonusGrade;
        _locked.IsActive = _lock.IsActive = isLocked;
        _unlocked.IsActive = !isLocked;
        _icon.Sprite = EquipmentRegistry.GetBonusIcon(bonusGrade);
        string description = GetDescription(context, bonusId);
        // Tags are removed from a locked text so that colours inside it can't stand out against
        // the quiet colour set below.
        _label.Text = isLocked ? TextTools.RemoveRichText(description) : description;
        _label.Color = isLocked ? Theme.QuietText : Theme.BoneText;
    }

    private string GetDescription(IClientContext context, string bonusId)
    {
        // A bonus id without a config gets dashes instead of a text.
        if (context.GetEquipmentBonusConfigStorage().GetConfig(bonusId) is not { } config)
            return "---";
        string text = _localizationModule.Translate($"[{config.BonusType.GetMemberDescription()}]");
        // The arguments are taken from the text as translated, while each pass replaces one of
        // them in the result of the pass before.
        foreach ((string match, string value, string modifier) in AbilityDescriptionTool.GetDescriptionArguments(text))
            text = AbilityDescriptionTool.ReplaceDescriptionArguments(text, match, value, modifier, config, null);
        return text;
    }
}

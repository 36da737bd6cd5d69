using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>The text that tells the player to tap anywhere to continue.</summary>
public sealed class TapHint : UIObject
{
    public TapHint(string text, float letters = 88) : base("info")
    {
        Add<RowLayout>(layout => (layout.Align, layout.Spacing) = (Align.Center, letters / 2));
        Content.Add([new Picture("finger", letters * 1.25f), new Caption(text, Letters.Outlined(letters, 12, 6)) { Color = Theme.Record }]);
        Rect.FitWidth = Rect.FitHeight = true;
    }
}

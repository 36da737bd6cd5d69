/*
 * Puts a column with a picture and a caption into a cap button's content; the text passed in
 * serves as both caption and object name.
 */
namespace Game.Client.UI.Kit;

/// <summary>A button with an icon above its text.</summary>
public sealed class TileButton : CapButton
{
    public TileButton(string icon, string text, Cap paint = Cap.Steel, float width = 351, float height = 258)
        : base("", paint, new CapSize(height, 60, 20, Letters.Row, 110, 20))
    {
        Name = text;
        Width = width;
        Content.Add(new Column { Spacing = 4, Content = { new Picture(icon, 126), new Caption(text, Letters.SmallRow) } });
    }
}

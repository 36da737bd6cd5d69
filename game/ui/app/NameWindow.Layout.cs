/*
 * Builds the name field, a hint and the save button, and sets what can be typed.
 */
using Core.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class NameWindow
{
    protected override void Build()
    {
        var field = new Field("", height: 180) { Name = "name" };
        _field = field.Input;
        _field.MaxLength = 16;
        // Space, ASCII letters and digits pass; for others, such as 'é' or '#', the filter returns
        // '\0' instead of the letter. Together with MaxLength this limits what OnSave gets from
        // typing.
        _field.Filter = static (_, letter) => letter == ' ' || char.IsAsciiLetterOrDigit(letter) ? letter : '\0';
        _field.Label.Style = Letters.Plate with { Size = 80 };
        Content.Add([
            new Shade(),
            new Frame("[name_window_title]", 92)
            {
                Y = 445, Name = "window", Width = 1200, CatchesTouches = true,
                Content =
                {
                    field,
                    new Caption("[name_window_hint]", Letters.Quiet with { Size = 50 }),
                    new CapButton("[name_window_save]", Cap.Yellow, CapSize.Confirm) { Name = "save", Clicked = OnSave },
                },
            },
        ]);
    }
}

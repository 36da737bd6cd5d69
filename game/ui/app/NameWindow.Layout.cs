using Core.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class NameWindow
{
    protected override void Build()
    {
        var frame = new Frame("[name_window_title]", 92) { Y = 445, Name = "window", Width = 1200, CatchesTouches = true };
        var field = new Field("", height: 180) { Name = "name" };
        field.Input.MaxLength = 16;
        field.Input.Label.Style = Letters.Plate with { Size = 80 };
        var save = new CapButton("[name_window_save]", Cap.Yellow, CapSize.Confirm) { Name = "save" };
        frame.Content.Add([field, new Caption("[name_window_hint]", Letters.Quiet with { Size = 50 }), save]);
        Content.Add([new Shade(), frame]);
        Object.Add<WindowRegularTweenAnimator>();
        (_field, _buttonSave) = (field.Input, save.Button);
    }
}

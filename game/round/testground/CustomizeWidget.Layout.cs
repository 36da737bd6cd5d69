/*
 * Builds the widget's controls: a panel of labelled sliders and a button that opens and closes it.
 * Make fills the slider fields through Line's out parameters, and the rest of the class reads and
 * writes the sliders through them. The limits given to Line are in the units of the setting
 * itself, as CustomizeSlider converts to and from the bar's position.
 */
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Vehicle.Development;

public sealed partial class CustomizeWidget
{
    private const float BarWidth = 760;

    private readonly Panel _container = new("frame") { Anchor = Anchor.Top, Y = -300, Spacing = 24, Align = Align.Right };
    private CustomizeSlider _maxSpeedSlider = null!;
    private CustomizeSlider _maxAccSlider = null!;
    private CustomizeSlider _cameraX = null!;
    private CustomizeSlider _cameraY = null!;
    private CustomizeSlider _cameraAngle = null!;
    private CustomizeSlider _cameraFieldOfView = null!;

    public static void Make(UIObject parent) => parent.Add<CustomizeWidget>(widget =>
    {
        widget._container.Content.Add([
            Line("Top speed", 5, 80, out widget._maxSpeedSlider),
            Line("Torque", 0, 8000, out widget._maxAccSlider),
            Line("Camera X", -10, 10, out widget._cameraX),
            Line("Camera Y", 1, 25, out widget._cameraY),
            Line("Camera tilt", 0, 90, out widget._cameraAngle),
            Line("Field of view", 20, 100, out widget._cameraFieldOfView),
        ]);
        parent.Content.Add([
            widget._container,
            new IconButton("settings") { Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge, -120), Clicked = widget.OnButtonMain },
        ]);
    });

    private static Row Line(string name, float min, float max, out CustomizeSlider slider)
    {
        var bar = new Bar(BarColor.Yellow, BarWidth, 90) { Name = name };
        bar.Slider.IsInteractable = true;
        // CustomizeSlider subscribes to Slider.Changed in OnCreated and needs the label and range
        // to show its value, so all three are handed over while the component is being added.
        slider = bar.Add<CustomizeSlider>(slider => (slider.Slider, slider.TextValue, slider.Range) = (bar.Slider, bar.Label, (min, max)));
        return new Row { Spacing = 30, Content = { new Caption(name, Letters.SmallRow), bar } };
    }
}

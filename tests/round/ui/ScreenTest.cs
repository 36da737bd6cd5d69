using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Tests.Round.UI;

/// <summary>Base of tests that read the screen of a ride and press what is on it.</summary>
public abstract class ScreenTest : RideTest
{
    protected static UIModule UI => Round.Get<UIModule>()!;

    protected static T Window<T>() where T : Window => UI.GetWindow<T>()!;

    /// <summary>All texts of a window.</summary>
    protected static string[] Read<T>() where T : Window
    {
        List<Label> labels = [];
        Window<T>().Object.GetInChildren(labels);
        return [.. labels.Where(label => label.Text.Length > 0 && label.Transform.WorldScale.X > 0.01f).Select(label => label.Text)];
    }

    protected void Press<T>(string name) where T : Window
    {
        Input.SetTouch(7, Window<T>().Object.Find(name)!.Rect.ScreenCenter);
        Frames(2);
        Input.EndTouch(7);
        Frames(2);
    }
}

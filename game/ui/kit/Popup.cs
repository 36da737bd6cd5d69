using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A frame that opens over a screen, with a large title and a button to close it. Put a <see cref="Shade"/> behind it.</summary>
public sealed class Popup : Frame
{
    public Popup(string title, float width = 1296) : base(title, 96)
    {
        // Under this name the window's animation finds it.
        Name = "window";
        Width = width;
        CatchesTouches = true;
        TopRight.IsActive = false;
        Close = new CloseKey { Anchor = Anchor.TopRight.By(0.5f, 0.5f), Position = new(-54, -46), IgnoresLayout = true };
        Content.Add(Close);
    }

    public CloseKey Close { get; }
}

using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A frame with a large title and a close button, for windows in front of others. Put a <see cref="Shade"/> behind it.</summary>
public sealed class Popup : Frame
{
    public Popup(string title, float width = 1296) : base(title, 96)
    {
        // The window's animation finds the frame by this name.
        Name = "window";
        Width = width;
        CatchesTouches = true;
        TopRight.IsActive = false;
        Close = new CloseKey { Anchor = Anchor.TopRight.By(0.5f, 0.5f), Position = new(-54, -46), IgnoresLayout = true };
        Content.Add(Close);
    }

    public CloseKey Close { get; }
}

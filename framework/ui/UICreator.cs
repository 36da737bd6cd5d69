using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>A context's canvas: the root of its windows and, above them, two blockers that catch every touch.</summary>
public sealed class UICreator
{
    private const string CanvasName = "canvas_ui";
    private const string RootName = "root";
    private const string BlockerName = "blocker";
    private const int BlockerOrder = 32767;

    /// <param name="isPermanent">It outlives every change of scene and lies above the others.</param>
    public UICreator(bool isPermanent)
    {
        UIObject canvas = Engine.UI.Canvas.Make(CanvasName, isPermanent ? Scenes.Persistent : Scenes.Current, isGlobal: isPermanent);
        Canvas = canvas.Get<Canvas>()!;
        Root = new UIObject(RootName, canvas) { Anchor = Anchor.Fill };
        Root.Add<CanvasGroup>();
        Blocker = CreateBlocker(canvas);
        ManualBlocker = CreateBlocker(canvas);
    }

    public Canvas Canvas { get; }

    public CanvasScaler Scaler => Canvas.Scaler!;

    public UIObject Root { get; }

    public UIObject Blocker { get; }

    public UIObject ManualBlocker { get; }

    private static UIObject CreateBlocker(UIObject canvas)
    {
        var blocker = new UIObject(BlockerName, canvas) { Anchor = Anchor.Fill, CatchesTouches = true, IsActive = false };
        blocker.Add<Canvas>(layer => layer.Order = BlockerOrder);
        return blocker;
    }
}

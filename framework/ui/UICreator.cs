using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>
/// Creates the canvas of a context: the parent of its windows and, above that, two invisible layers that can block all touches.
/// </summary>
public sealed class UICreator
{
    private const string CanvasName = "canvas_ui";
    private const string RootName = "root";
    private const string BlockerName = "blocker";
    private const int BlockerOrder = 32767;

    /// <param name="isPermanent">Whether the canvas stays when scenes change. It then lies above the others.</param>
    public UICreator(bool isPermanent)
    {
        UIObject canvas = Engine.UI.Canvas.Make(CanvasName, isPermanent ? Scenes.Persistent : Scenes.Current, isGlobal: isPermanent);
        Canvas = canvas.Get<Canvas>()!;
        Root = new UIObject(RootName, canvas) { Anchor = Anchor.Fill };
        Root.Add<CanvasGroup>();
        Root.Add<UIWindowsContainer>();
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

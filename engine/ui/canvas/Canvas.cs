using System.Numerics;

namespace Engine.UI;

/// <summary>
/// A layer of the interface. The topmost one in a hierarchy covers the screen and sets the scale; one further down only moves its
/// part to the front. Layers are sorted by their order, then global ones above local ones, then by age.
/// </summary>
public sealed class Canvas : Component
{
    private static readonly List<Canvas> All = [];
    private static bool _isSorted = true;

    private int _order;
    private bool _isGlobal;

    public int Order
    {
        get => _order;
        set => (_order, _isSorted) = (value, false);
    }

    /// <summary>Whether it is drawn above the scene's own canvases with the same order. Canvases below it do the same.</summary>
    public bool IsGlobal
    {
        get => IsRoot ? _isGlobal : RootCanvas._isGlobal;
        set => (_isGlobal, _isSorted) = (value, false);
    }

    public CanvasScaler? Scaler => RootCanvas.Object.Get<CanvasScaler>();

    /// <summary>The number of screen units in one canvas unit.</summary>
    public float ScaleFactor => RootCanvas.Transform.LocalScale.X;

    internal bool IsRoot => Object.Parent?.GetInParents<Canvas>() == null;

    internal static List<Canvas> Sorted
    {
        get
        {
            if (!_isSorted)
            {
                // Insertion sort, because it allocates nothing and keeps the order of equal elements.
                for (int i = 1; i < All.Count; i++)
                {
                    Canvas canvas = All[i];
                    int at = i;
                    for (; at > 0 && All[at - 1].Rank > canvas.Rank; at--)
                        All[at] = All[at - 1];
                    All[at] = canvas;
                }
                _isSorted = true;
            }
            return All;
        }
    }

    private long Rank => (long)Order * 2 + (IsGlobal ? 1 : 0);

    private Canvas RootCanvas
    {
        get
        {
            Canvas root = this;
            for (SceneObject? at = Object.Parent; at != null; at = at.Parent)
                root = at.Get<Canvas>() ?? root;
            return root;
        }
    }

    /// <summary>Creates a canvas that covers the screen, with the usual size in canvas units.</summary>
    public static UIObject Make(string name, Scene? scene = null, int order = 0, bool isGlobal = false)
    {
        var root = new UIObject(name, scene ?? Scenes.Current);
        root.Add<CanvasScaler>();
        root.Add<Canvas>(canvas => (canvas.Order, canvas.IsGlobal) = (order, isGlobal)).Fit();
        return root;
    }

    /// <summary>Scales the canvas so that it covers the screen, as its scaler says. Called in each frame, before the layout.</summary>
    public void Fit()
    {
        // Not for a canvas that will still be added to another element.
        if (Object.Parent != null)
            return;
        float scale = Object.Get<CanvasScaler>()?.Scale ?? 1;
        RectTransform rect = this.Rect;
        if (rect.LocalScale.X == scale && rect.RawSizeDelta.X == Screen.Width / scale)
            return;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = rect.Grip = new Vector2(0.5f);
        rect.LocalScale = new Vector3(scale, scale, 1);
        rect.SizeDelta = new Vector2(Screen.Width, Screen.Height) / scale;
        rect.AnchoredPosition = new Vector2(Screen.Width, Screen.Height) / 2;
    }

    internal static void FitAll()
    {
        foreach (Canvas canvas in All)
            canvas.Fit();
    }

    internal static void Reset()
    {
        All.Clear();
        _isSorted = true;
    }

    protected internal override void OnCreated() => Fit();

    protected internal override void OnEnabled()
    {
        All.Add(this);
        _isSorted = false;
    }

    protected internal override void OnDisabled() => All.Remove(this);
}

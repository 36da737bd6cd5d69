/*
 * Walks the element trees of all canvases, recursing from each canvas's object. Draw goes from the
 * back canvas to the front one and paints an element before its children; Find goes the opposite
 * way and returns the first hit, so a touch reaches what was painted last. A canvas nested in
 * another is left out of the outer walk and gets its own turn from Canvas.Sorted, which is why
 * AlphaAbove and CatchesAbove look up what its ancestors impose. Alpha and the current mask live
 * in the painter during a walk, so each level must put them back for its siblings.
 */
using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Goes through all visible elements in the order in which they are drawn: to draw them, or to find the one under a finger.
/// </summary>
internal static class CanvasTraversal
{
    /// <summary>
    /// Keeps the masks for Find apart from those of the painter that Draw is given.
    /// </summary>
    private static readonly Painter Probe = new();

    public static void Draw(Painter painter)
    {
        // Mask 0 stands for no mask, so a nested canvas is not clipped by masks above it, though
        // groups above still fade it.
        foreach (Canvas canvas in Canvas.Sorted)
        {
            (painter.Alpha, painter.Mask) = (AlphaAbove(canvas.Object), 0);
            Draw(painter, canvas.Object, canvas, canvas.ScaleFactor);
        }
    }

    /// <summary>Finds the topmost element at a position of the screen that receives touches.</summary>
    public static UIObject? Find(Vector2 screen)
    {
        List<Canvas> canvases = Canvas.Sorted;
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            Probe.Begin(1);
            if (CatchesAbove(canvases[i].Object) && Find(canvases[i].Object, canvases[i], screen) is { } found)
                return found;
        }
        return null;
    }

    private static void Draw(Painter painter, SceneObject thing, Canvas canvas, float canvasScale)
    {
        if (!IsThere(thing))
            return;
        (float alpha, int mask) = (painter.Alpha, painter.Mask);
        bool hasCells = false;
        // The first pass settles alpha and mask before anything is painted, so a group or mask
        // also affects graphics that precede it in the component list.
        List<Component> components = thing.ComponentList;
        for (int i = 0; i < components.Count; i++)
        {
            if (!components[i].IsEnabled)
                continue;
            switch (components[i])
            {
                case CanvasGroup group:
                    painter.Alpha *= Maths.Clamp01(group.Alpha);
                    break;
                case Mask shape:
                    // Joins with the mask from outside the element, not with one set earlier in
                    // this loop.
                    painter.Mask = painter.AddMask(shape.Join(painter.Masks[mask], painter));
                    break;
                case LayoutGroup:
                    hasCells = true;
                    break;
                case Canvas other when other != canvas:
                    (painter.Alpha, painter.Mask) = (alpha, mask);
                    return;
            }
        }
        // At alpha 0 the whole subtree is skipped, since factors clamped to 0 to 1 can't raise it
        // again.
        if (painter.Alpha > 0)
        {
            for (int i = 0; i < components.Count; i++)
            {
                if (components[i] is not Graphic { IsEnabled: true } graphic || graphic.Color.A <= 0)
                    continue;
                painter.SetPlace(thing.Transform, canvasScale);
                graphic.Draw(painter);
            }
            List<SceneObject> children = thing.ChildList;
            for (int i = 0; i < children.Count; i++)
            {
                if (!hasCells || !IsMaskedOut(painter, children[i]))
                    Draw(painter, children[i], canvas, canvasScale);
            }
        }
        (painter.Alpha, painter.Mask) = (alpha, mask);
    }

    private static UIObject? Find(SceneObject thing, Canvas canvas, Vector2 screen)
    {
        if (!IsThere(thing))
            return null;
        int mask = Probe.Mask;
        foreach (Component component in thing.ComponentList)
        {
            if (component.IsEnabled && component is CanvasGroup { CatchesTouches: false } || (component is Canvas && component != canvas))
                return null;
            if (component.IsEnabled && component is Mask shape)
                Probe.Mask = Probe.AddMask(shape.Join(Probe.Masks[mask], Probe));
        }
        // Children lie in front of their parent, the last one foremost, so the element itself is
        // only tried when none of them was hit. Alpha plays no part here: a fully transparent
        // element can still be touched.
        UIObject? found = null;
        bool hasCells = thing.Get<LayoutGroup>() != null;
        for (int i = thing.ChildList.Count - 1; i >= 0 && found == null; i--)
        {
            if (!hasCells || !IsMaskedOut(Probe, thing.ChildList[i]))
                found = Find(thing.ChildList[i], canvas, screen);
        }
        if (found == null && thing is UIObject { CatchesTouches: true } catcher
            && catcher.Rect.Touches(screen) && Probe.Masks[Probe.Mask].Shows(screen))
        {
            found = catcher;
        }
        Probe.Mask = mask;
        return found;
    }

    /// <summary>
    /// Whether a cell of a list is far outside of the visible part, so that it needn't be drawn. A little outside isn't enough,
    /// because cells can contain things that extend beyond their edges.
    /// </summary>
    private static bool IsMaskedOut(Painter painter, SceneObject cell)
    {
        const float overhang = 100;
        if (painter.Mask == 0 || cell.Transform is not RectTransform rect)
            return false;
        Matrix3x2 place = painter.PlaceOf(rect);
        // Masks with round corners or inverted ones normally leave Clip as it was, so cells are
        // mostly skipped by plain rectangular masks.
        Box box = rect.Box, clip = painter.Masks[painter.Mask].Clip;
        Vector2 middle = Vector2.Transform(box.Center, place);
        // Uses the whole diagonal although half would reach the corners. A cell of 300 by 400 at
        // scale 2 gives 500 * 2 = 1000, plus 100 units of overhang.
        float reach = box.Size.Length() * MathF.Sqrt(Math.Abs(place.GetDeterminant())) + overhang * painter.PixelsPerUnit;
        return middle.X + reach < clip.Min.X || middle.X - reach > clip.Max.X
            || middle.Y + reach < clip.Min.Y || middle.Y - reach > clip.Max.Y;
    }

    /// <summary>Whether an element can be seen or touched; one without a size can't.</summary>
    private static bool IsThere(SceneObject thing)
    {
        if (!thing.IsActive)
            return false;
        Vector3 scale = thing.Transform.LocalScale;
        // Tests the scale, not the rectangle: an element of zero width still passes, and so do its
        // children.
        return Math.Abs(scale.X) > 1e-5f && Math.Abs(scale.Y) > 1e-5f;
    }

    private static float AlphaAbove(SceneObject thing)
    {
        float alpha = 1;
        // Starts at the parent because Draw applies the group on the canvas's own object itself.
        for (SceneObject? at = thing.Parent; at != null; at = at.Parent)
        {
            if (at.Get<CanvasGroup>() is { IsEnabled: true } group)
                alpha *= Maths.Clamp01(group.Alpha);
        }
        return alpha;
    }

    private static bool CatchesAbove(SceneObject thing)
    {
        for (SceneObject? at = thing.Parent; at != null; at = at.Parent)
        {
            if (!IsThere(at) || at.Get<CanvasGroup>() is { IsEnabled: true, CatchesTouches: false })
                return false;
        }
        return true;
    }
}

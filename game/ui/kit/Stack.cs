using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>Base of rows and columns of elements.</summary>
public abstract class Stack<T> : UIObject where T : StackLayout, new()
{
    private protected Stack() : base(typeof(T) == typeof(RowLayout) ? "row" : "column")
    {
        Layout = Add<T>(layout => layout.Align = Align.Center);
        Rect.FitWidth = Rect.FitHeight = true;
    }

    public T Layout { get; }

    public float Spacing
    {
        get => Layout.Spacing;
        set => Layout.Spacing = value;
    }

    public Edges Padding
    {
        get => Layout.Padding;
        set => Layout.Padding = value;
    }

    public Align Align
    {
        get => Layout.Align;
        set => Layout.Align = value;
    }

    /// <summary>Whether the elements of a column get the column's width, and those of a row the row's height.</summary>
    public bool StretchesAcross
    {
        get => Layout.StretchesAcross;
        set => Layout.StretchesAcross = value;
    }
}

/// <summary>Arranges elements side by side. As large as they need.</summary>
public class Row : Stack<RowLayout>;

/// <summary>Arranges elements below each other. As large as they need.</summary>
public sealed class Column : Stack<ColumnLayout>;

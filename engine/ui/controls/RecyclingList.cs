using System.Numerics;

namespace Engine.UI;

/// <summary>Provides the rows of a <see cref="RecyclingList"/>. Index 0 is at the top.</summary>
public interface IListSource
{
    int GetNumberOfCells(RecyclingList list);

    /// <summary>The height of a row.</summary>
    float GetCellViewSize(RecyclingList list, int dataIndex);

    /// <summary>Creates a row: takes a cell with <see cref="RecyclingList.Take"/> and fills it.</summary>
    /// <param name="cellIndex">The cell's index among the existing cells.</param>
    ListCell GetCellView(RecyclingList list, int dataIndex, int cellIndex);
}

/// <summary>A row of a <see cref="RecyclingList"/>. When it leaves the screen, it is reused for another index.</summary>
public abstract class ListCell : Component
{
    public int DataIndex { get; internal set; } = -1;

    internal Delegate? Template { get; set; }
}

/// <summary>A scrolling list of any length that only creates the visible rows and reuses them.</summary>
public sealed class RecyclingList : ScrollView
{
    private readonly List<ListCell> _cells = [];
    private readonly Dictionary<Delegate, Stack<ListCell>> _spare = [];
    private readonly List<float> _tops = [0];
    private IListSource? _source;
    private Tween? _jump;

    public IListSource? Source
    {
        get => _source;
        set
        {
            _source = value;
            Reload();
        }
    }

    /// <summary>The index of the first visible row; -1 if there is none.</summary>
    public int StartDataIndex { get; private set; } = -1;

    /// <summary>The index of the last visible row; -1 if there is none.</summary>
    public int EndDataIndex { get; private set; } = -1;

    private int Count => _tops.Count - 1;

    /// <summary>Returns an unused cell made by this template, or makes one.</summary>
    public ListCell Take(Func<ListCell> template)
    {
        if (_spare.TryGetValue(template, out Stack<ListCell>? spare) && spare.TryPop(out ListCell? cell))
            return cell;
        cell = Engine.Template.Make(template);
        cell.Template = template;
        cell.Object.SetParent(Content.Object, keepWorldPose: false);
        return cell;
    }

    /// <summary>The cell of a row; null if that isn't visible.</summary>
    public ListCell? GetCell(int dataIndex)
    {
        foreach (ListCell cell in _cells)
        {
            if (cell.DataIndex == dataIndex)
                return cell;
        }
        return null;
    }

    /// <summary>Fills all rows anew without scrolling.</summary>
    public void Reload()
    {
        while (_cells.Count > 0)
            PutAway(_cells.Count - 1);
        _tops.Clear();
        _tops.Add(0);
        if (_source == null || Content == null)
            return;
        for (int i = 0, count = _source.GetNumberOfCells(this); i < count; i++)
            _tops.Add(_tops[i] + _source.GetCellViewSize(this, i));
        Content.SetSize(1, _tops[^1]);
        MoveTo(Offset);
    }

    /// <summary>Scrolls until a row is at the top, or the end of the list is reached.</summary>
    public void Jump(int dataIndex, float seconds = 0, Ease ease = Ease.InOutSine)
    {
        _jump?.Kill();
        Stop();
        float target = Math.Clamp(_tops[Math.Clamp(dataIndex, 0, Math.Max(0, Count - 1))], 0, MaxOffset);
        if (seconds <= 0)
            MoveTo(target);
        else
            _jump = Tween.Value(Offset, target, seconds, MoveTo).Ease(ease).Real().Of(this);
    }

    public override void OnDragBegin(Pointer pointer)
    {
        _jump?.Kill();
        base.OnDragBegin(pointer);
    }

    /// <summary>How far the content is scrolled from its top.</summary>
    private float Offset => ContentBox.Top - View.Top;

    private float MaxOffset => Math.Max(0, _tops[^1] - View.Height);

    protected override void OnMoved() => ShowCells();

    private void MoveTo(float offset)
    {
        Content.AnchoredPosition += new Vector2(0, Math.Clamp(offset, 0, MaxOffset) - Offset);
        ShowCells();
    }

    private void ShowCells()
    {
        if (_source == null)
            return;
        float top = Math.Max(0, Offset), bottom = top + View.Height;
        (StartDataIndex, EndDataIndex) = Count == 0 ? (-1, -1) : (IndexAt(top), IndexAt(bottom - 0.01f));
        for (int i = _cells.Count - 1; i >= 0; i--)
        {
            if (_cells[i].DataIndex < StartDataIndex || _cells[i].DataIndex > EndDataIndex)
                PutAway(i);
        }
        for (int i = Math.Max(0, StartDataIndex); i <= EndDataIndex; i++)
        {
            if (GetCell(i) != null)
                continue;
            ListCell cell = _source.GetCellView(this, i, _cells.Count);
            cell.DataIndex = i;
            _cells.Add(cell);
            RectTransform rect = cell.Rect;
            (rect.AnchorMin, rect.AnchorMax, rect.Grip) = (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
            rect.SizeDelta = new Vector2(0, _tops[i + 1] - _tops[i]);
            rect.AnchoredPosition = new Vector2(0, -_tops[i]);
            cell.Object.IsActive = true;
        }
    }

    private int IndexAt(float offset)
    {
        int at = _tops.BinarySearch(offset);
        return Math.Clamp(at >= 0 ? at : ~at - 1, 0, Count - 1);
    }

    private void PutAway(int index)
    {
        ListCell cell = _cells[index];
        _cells.RemoveAt(index);
        cell.DataIndex = -1;
        if (cell.IsDestroyed)
            return;
        cell.Object.IsActive = false;
        if (!_spare.TryGetValue(cell.Template!, out Stack<ListCell>? spare))
            _spare.Add(cell.Template!, spare = []);
        spare.Push(cell);
    }
}

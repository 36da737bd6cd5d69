using System.Numerics;

namespace Engine.Drawing;

/// <summary>The objects of one drawing pass, grouped by model: each model is one draw call, near ones first.</summary>
internal sealed class DrawList
{
    private readonly List<Call> _calls = [];
    private Group[] _groups = new Group[256];
    private int[] _used = new int[256];
    private float[] _order = new float[256];
    private Item[] _items = new Item[512];
    private int _usedCount;

    public List<Call> Calls => _calls;

    /// <summary>The number of objects.</summary>
    public int Count { get; private set; }

    public void Clear()
    {
        for (int i = 0; i < _usedCount; i++)
            _groups[_used[i]] = default;
        (_usedCount, Count) = (0, 0);
        _calls.Clear();
    }

    /// <param name="texel">The index of the object's data.</param>
    public void Add(Model model, int texel, float distance)
    {
        if (model.Slot >= _groups.Length)
            Array.Resize(ref _groups, Math.Max(model.Slot + 1, _groups.Length * 2));
        ref Group group = ref _groups[model.Slot];
        if (group.Count == 0)
        {
            if (_usedCount == _used.Length)
                Array.Resize(ref _used, _usedCount * 2);
            _used[_usedCount++] = model.Slot;
            group = new Group { Model = model, Last = -1, Nearest = distance };
        }
        if (Count == _items.Length)
            Array.Resize(ref _items, Count * 2);
        _items[Count] = new Item(texel, group.Last);
        group.Last = Count++;
        group.Count++;
        group.Nearest = Math.Min(group.Nearest, distance);
    }

    /// <summary>Copies the data of all objects so that those of the same model are next to each other, as the shader needs it.</summary>
    public void Arrange(Vector4[] texels, ref Vector4[] sorted, ref int length)
    {
        if (_order.Length < _usedCount)
            _order = new float[_used.Length];
        for (int i = 0; i < _usedCount; i++)
            _order[i] = _groups[_used[i]].Nearest;
        Array.Sort(_order, _used, 0, _usedCount);
        for (int i = 0; i < _usedCount; i++)
        {
            ref Group group = ref _groups[_used[i]];
            int size = Instances.TexelsOf(group.Model!.PartCount);
            _calls.Add(new Call(group.Model, length, group.Count));
            if (length + group.Count * size > sorted.Length)
                Array.Resize(ref sorted, Math.Max(sorted.Length * 2, length + group.Count * size));
            for (int item = group.Last; item >= 0; item = _items[item].Next)
            {
                texels.AsSpan(_items[item].Texel, size).CopyTo(sorted.AsSpan(length));
                length += size;
            }
        }
    }

    /// <summary>A model to draw, and the data of all objects that use it.</summary>
    public readonly record struct Call(Model Model, int FirstTexel, int Count);

    /// <summary>One object: where its data begins, and another object of the same model.</summary>
    private readonly record struct Item(int Texel, int Next);

    /// <summary>All objects of one model.</summary>
    private struct Group
    {
        public Model? Model;
        public int Count, Last;
        public float Nearest;
    }
}

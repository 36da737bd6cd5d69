using System.Numerics;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>An empty space in a row or column, either of fixed size or filling what is left.</summary>
public sealed class Gap : UIObject
{
    public Gap(float size = 0) : base("gap")
    {
        if (size > 0)
            Size = new Vector2(size);
        else
            Grow = 1;
    }
}

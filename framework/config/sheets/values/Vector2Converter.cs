using System.Numerics;

namespace Core.Client.Configs.Sheets;

public sealed class Vector2Converter : BaseVectorParser
{
    public override object? Convert(object? objToConvert, Type typeToConvertTo) =>
        objToConvert != null && typeToConvertTo == typeof(Vector2) && ParseFloatCoordinates(objToConvert) is [var x, var y]
            ? new Vector2(x, y)
            : null;
}

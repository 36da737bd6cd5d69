using System.Numerics;

namespace Core.Client.Configs.Sheets;

public sealed class Vector3Converter : BaseVectorParser
{
    public override object? Convert(object? objToConvert, Type typeToConvertTo) =>
        objToConvert != null && typeToConvertTo == typeof(Vector3) && ParseFloatCoordinates(objToConvert) is [var x, var y, var z]
            ? new Vector3(x, y, z)
            : null;
}

using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>Reads from compiled code which methods a method calls.</summary>
internal static class MethodCalls
{
    private const int TwoBytes = 0xFE;

    private static readonly Dictionary<int, OperandType> Operands = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value & 0xFFFF, code => code.OperandType);

    /// <param name="type">The real types for the generic parameters of the method's class.</param>
    /// <param name="own">The real types for the method's own generic parameters.</param>
    public static IEnumerable<MethodBase> Of(MethodBase method, Type[] type, Type[] own)
    {
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int at = 0; at < code.Length;)
        {
            int operation = code[at++];
            if (operation == TwoBytes)
                operation = operation << 8 | code[at++];
            OperandType operand = Operands[operation];
            if (operand is OperandType.InlineMethod && Resolve(method.Module, Number(code, at), type, own) is { } called)
                yield return called;
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + Number(code, at) * 4,
                _ => 4,
            };
        }
    }

    private static int Number(byte[] code, int at) => BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(at));

    private static MethodBase? Resolve(Module module, int token, Type[] type, Type[] own)
    {
        try
        {
            return module.ResolveMethod(token, type, own);
        }
        catch (Exception)
        {
            // Some methods exist only for the compiler and can't be resolved.
            return null;
        }
    }
}

/*
 * Checks that MethodCalls.Of reads the calls out of a generic method's body with the type
 * arguments filled in. Work is never run here and serves only as a body to read.
 */
using System.Reflection;
using Engine;

namespace Tests.Engine;

public sealed class WarmupTests
{
    [Fact]
    public void Calls_are_found_behind_every_kind_of_operation_with_what_they_are_made_for()
    {
        MethodInfo method = typeof(WarmupTests).GetMethod(nameof(Work), BindingFlags.NonPublic | BindingFlags.Static)!
            .MakeGenericMethod(typeof(DayOfWeek));
        MethodBase[] calls = [.. MethodCalls.Of(method, [], [typeof(DayOfWeek)])];
        Assert.Contains(typeof(List<DayOfWeek>).GetMethod("Add"), calls);
        Assert.Contains(typeof(List<DayOfWeek>).GetMethod("Clear"), calls);
    }

    private static double Work<T>(int kind, T value)
    {
        var list = new List<T>();
        // Constants of several sizes and a jump table stand before Clear, and a reader that
        // stepped over one by the wrong length would lose its place and miss that call.
        switch (kind)
        {
            case 0: list.Add(value); return 0.5;
            case 1: return 1L << 40;
            case 2: return kind;
            case 3: list.Clear(); return 3;
            default: return kind > 1000 ? list.Count : 7;
        }
    }
}

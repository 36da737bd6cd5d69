using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine.Drawing;

/// <summary>
/// Compiles the code that draws pixels for this very processor before it is first needed. Code compiled ahead for all processors would
/// be several times slower until the runtime replaces it.
/// </summary>
internal static class HotCode
{
    private const BindingFlags Any =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    /// <summary>Begins to compile, without waiting for the end.</summary>
    public static void Prepare() => Task.Run(() =>
    {
        Type[] types = typeof(HotCode).Assembly.GetTypes();
        IEnumerable<Type> shaders = types.Where(type => type.IsValueType && type.IsAssignableTo(typeof(IShader)));
        IEnumerable<MethodInfo> hot = types.Where(type => !type.ContainsGenericParameters).SelectMany(type => type.GetMethods(Any))
            .Where(method => method.MethodImplementationFlags.HasFlag(MethodImplAttributes.AggressiveOptimization));
        IEnumerable<MethodInfo> complete = hot.SelectMany(method =>
            method.IsGenericMethod ? shaders.Select(shader => method.MakeGenericMethod(shader)) : [method]);
        Parallel.ForEach(complete, method => RuntimeHelpers.PrepareMethod(method.MethodHandle,
            method.IsGenericMethod ? [method.GetGenericArguments()[0].TypeHandle] : null));
    });
}

using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Compiles code on another thread before it is first needed. Otherwise the first use of anything delays a frame; a new screen
/// takes about 50 ms.
/// </summary>
public static class Warmup
{
    private const BindingFlags All =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Start(params Assembly[] assemblies)
    {
        // First, because it mostly waits and its result is needed early in the first ride.
        Run("physics warm-up", PhysicsWarmup.Run);
        Run("warm-up", () => Compile(assemblies));
    }

    private static void Run(string name, Action work) =>
        new Thread(() => work()) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = name }.Start();

    private static void Compile(Assembly[] assemblies)
    {
        var found = new HashSet<MethodBase>();
        var waiting = new Stack<MethodBase>();
        foreach (Type type in assemblies.SelectMany(assembly => assembly.GetTypes()))
        {
            if (type.ContainsGenericParameters || type.IsAssignableTo(typeof(Delegate)))
                continue;
            foreach (MethodBase method in MethodsOf(type))
            {
                waiting.Push(method);
                while (waiting.TryPop(out MethodBase? next))
                    Compile(next, found, waiting);
            }
        }
    }

    private static void Compile(MethodBase method, HashSet<MethodBase> found, Stack<MethodBase> waiting)
    {
        if (method.IsAbstract || method.ContainsGenericParameters)
            return;
        try
        {
            Type[] own = method.IsGenericMethod ? method.GetGenericArguments() : [];
            Type[] type = method.DeclaringType?.GetGenericArguments() ?? [];
            if (method is { IsVirtual: true, IsGenericMethod: false, DeclaringType: { } collection }
                && collection.Namespace is "System.Collections.Generic" or "System.Linq")
            {
                Call((MethodInfo)method, collection);
            }
            else
                RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. type.Concat(own).Select(argument => argument.TypeHandle)]);
            foreach (MethodBase called in MethodCalls.Of(method, type, own))
            {
                if (!IsCompiledLate(called) || !found.Add(called))
                    continue;
                waiting.Push(called);
                // Calls through interfaces don't show which class is meant, so all methods of a created class count as called.
                if (called is ConstructorInfo && called.DeclaringType is { } made)
                {
                    foreach (MethodBase one in MethodsOf(made).Where(one => one.IsVirtual && found.Add(one)))
                        waiting.Push(one);
                }
            }
        }
        catch (Exception)
        {
            // A method that can't be compiled on this machine is skipped; whoever calls it gets the error.
        }
    }

    /// <summary>
    /// Calls a virtual method, because .NET compiles those only when they are called. Its object was never constructed and is empty,
    /// so it fails at once or does nothing.
    /// </summary>
    private static void Call(MethodInfo method, Type collection)
    {
        try
        {
            method.Invoke(RuntimeHelpers.GetUninitializedObject(collection), new object?[method.GetParameters().Length]);
        }
        catch (Exception)
        {
            // The expected error; by now the method has been compiled.
        }
    }

    private static IEnumerable<MethodBase> MethodsOf(Type type) => type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All));

    /// <summary>
    /// Whether a method has to be compiled while the game runs, even in a game that was compiled in advance: generic collections
    /// of the game's own structs, and calculations with wide processor instructions.
    /// </summary>
    private static bool IsCompiledLate(MethodBase method) =>
        method.DeclaringType is { } type && (type.Namespace is "System.Numerics" or "System.Runtime.Intrinsics" || HoldsValues(type, 0)
            || method.IsGenericMethod && method.GetGenericArguments().Any(argument => IsValue(argument, 0)));

    private static bool IsValue(Type type, int depth) => type.IsValueType || HoldsValues(type, depth + 1);

    /// <summary>Whether a type contains structs. The depth is limited, because types can contain each other.</summary>
    private static bool HoldsValues(Type type, int depth) =>
        depth < 4 && type.IsConstructedGenericType && type.GetGenericArguments().Any(argument => IsValue(argument, depth));
}

using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Compiles code on another thread before it is first needed. Otherwise whatever a player does for the first time holds
/// its frame up, a new screen for a twentieth of a second.
/// </summary>
public static class Warmup
{
    private const BindingFlags All = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Start(params Assembly[] assemblies)
    {
        // It rests most of the time, and the first ride needs it soonest.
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
            Type[] own = method.IsGenericMethod ? method.GetGenericArguments() : [], type = method.DeclaringType?.GetGenericArguments() ?? [];
            if (method is { IsVirtual: true, IsGenericMethod: false, DeclaringType: { Namespace: "System.Collections.Generic" or "System.Linq" } collection })
                Call((MethodInfo)method, collection);
            else
                RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. type.Concat(own).Select(argument => argument.TypeHandle)]);
            foreach (MethodBase called in MethodCalls.Of(method, type, own))
            {
                if (!IsCompiledLate(called) || !found.Add(called))
                    continue;
                waiting.Push(called);
                // Nobody sees what is called through an interface.
                if (called is ConstructorInfo && called.DeclaringType is { } made)
                {
                    foreach (MethodBase one in MethodsOf(made).Where(one => one.IsVirtual && found.Add(one)))
                        waiting.Push(one);
                }
            }
        }
        catch (Exception)
        {
            // Not for this machine. Whoever calls it will hear of it.
        }
    }

    /// <summary>
    /// Virtual methods are passed over by the platform until somebody calls them. With nothing in the collection that fails at
    /// once, and does no harm.
    /// </summary>
    private static void Call(MethodInfo method, Type collection)
    {
        try
        {
            method.Invoke(RuntimeHelpers.GetUninitializedObject(collection), new object?[method.GetParameters().Length]);
        }
        catch (Exception)
        {
            // By now it is compiled.
        }
    }

    private static IEnumerable<MethodBase> MethodsOf(Type type) => type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All));

    /// <summary>
    /// Even in a game that is compiled ahead, the platform's collections are not compiled for the game's own values, nor
    /// its wide arithmetic for this processor.
    /// </summary>
    private static bool IsCompiledLate(MethodBase method) =>
        method.DeclaringType is { } type && (type.Namespace is "System.Numerics" or "System.Runtime.Intrinsics" || HoldsValues(type, 0)
            || method.IsGenericMethod && method.GetGenericArguments().Any(argument => IsValue(argument, 0)));

    private static bool IsValue(Type type, int depth) => type is { IsValueType: true, IsPrimitive: false } || HoldsValues(type, depth + 1);

    /// <summary>Some types hold types that hold them again, without end.</summary>
    private static bool HoldsValues(Type type, int depth) =>
        depth < 4 && type.IsConstructedGenericType && type.GetGenericArguments().Any(argument => IsValue(argument, depth));
}

using Core.Client.Context;

namespace Game.Client;

/// <summary>How code that holds any context reaches what is global.</summary>
public static partial class GlobalContextExtensions
{
    /// <summary>The first global module that is a <typeparamref name="T"/>; every module of the global context exists.</summary>
    public static T GetGlobal<T>(this IClientContext context) where T : class => context.GetGlobalContext().Get<T>()!;

    public static IClientContext GetGlobalContext(this IClientContext context) => context.Application.GlobalContext;

    public static Application GetApplication(this IClientContext context) => (Application)context.Application;

    public static bool IsDevelopment(this IClientContext context) =>
        context.GetGlobal<EnvironmentProvider>().BuildEnvironment.IsDevelopment();
}

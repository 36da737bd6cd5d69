/*
 * Lets code in a local context, such as the lobby or a ride, reach the global modules and ask
 * which parts of the game are switched off. The lookups go from the context to its application,
 * from there to the global context, and then to the module by type. Most switches combine the
 * common config with the local DebugSettings.
 */
using Core.Client.Context;

namespace Game.Client;

/// <summary>Access to global modules and settings from any context.</summary>
public static partial class GlobalContextExtensions
{
    /// <summary>The global module of type &lt;typeparamref name="T"/&gt;.</summary>
    public static T GetGlobal<T>(this IClientContext context) where T : class => context.GetGlobalContext().Get<T>()!;

    public static IClientContext GetGlobalContext(this IClientContext context) => context.Application.GlobalContext;

    /// <summary>
    /// The cast throws if the context belongs to an application of another class.
    /// </summary>
    public static Application GetApplication(this IClientContext context) => (Application)context.Application;

    /// <summary>
    /// Needs EnvironmentProvider among the global modules, so it can't be asked before that context
    /// exists.
    /// </summary>
    public static bool IsDevelopment(this IClientContext context) =>
        context.GetGlobal<EnvironmentProvider>().BuildEnvironment.IsDevelopment();

    /// <summary>The version of the game as shown to players.</summary>
    public static string GetShownVersion(this IClientContext context) =>
        AssemblyInfo.Version + (context.IsDevelopment() ? " dev" : "");

    /// <summary>
    /// One of the two switches is enough: false in the config and true in DebugSettings gives true.
    /// DebugSettings is read only when the config says false.
    /// </summary>
    public static bool IsCollectablesDisabled(this IClientContext context) =>
        context.GetCommonConfig().RoundDebug.IsCollectablesDisabled || DebugSettings.Instance.IsCollectablesDisabled;

    public static bool IsObstaclesDisabled(this IClientContext context) =>
        context.GetCommonConfig().RoundDebug.IsObstaclesDisabled || DebugSettings.Instance.IsObstaclesDisabled;

    public static bool IsEnemiesDisabled(this IClientContext context) =>
        context.GetCommonConfig().RoundDebug.IsEnemiesDisabled || DebugSettings.Instance.IsEnemiesDisabled;

    public static bool IsExperienceDisabled(this IClientContext context) =>
        context.GetCommonConfig().RoundDebug.IsExperienceDisabled || DebugSettings.Instance.IsExperienceDisabled;

    /// <summary>Whether the wheels of fortune are switched off, which is possible only in development.</summary>
    public static bool IsRouletteDisabled(this IClientContext context) =>
        context.IsDevelopment() && DebugSettings.Instance.IsRouletteDisabled;

    public static bool IsDebugDisabled(this IClientContext context) =>
        context.GetCommonConfig().RoundDebug.IsDebugDisabled || DebugSettings.Instance.IsDebugDisabled;
}

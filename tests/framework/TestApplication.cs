/*
 * Gives contexts in tests their schedulers, one for the global context and one for the others, and
 * replaces the local context by unloading the old one before loading the new.
 */
using Core.Client.Context;
using Engine;

namespace Tests.Framework;

/// <summary>The minimum that contexts need to run in a test: an application with schedulers.</summary>
public sealed class TestApplication : IApplication
{
    private readonly FrameScheduler _global = new SceneObject("global_scheduler").Add<FrameScheduler>();
    private readonly FrameScheduler _local = new SceneObject("local_scheduler").Add<FrameScheduler>();

    public TestApplication() => _local.DisableEvents();

    public IClientContext LocalContext { get; set; } = null!;

    public IClientContext GlobalContext { get; set; } = null!;

    /// <summary>
    /// Until GlobalContext is set, the global scheduler serves every context; it also wins when one
    /// context plays both roles.
    /// </summary>
    public IScheduler GetScheduler(IClientContext context) => GlobalContext == null || context == GlobalContext ? _global : _local;

    /// <summary>
    /// A failed unload leaves LocalContext as it was.
    /// </summary>
    public async Task SwitchContext(ClientContext context)
    {
        await LocalContext.Unload();
        LocalContext = context;
        await context.Load();
    }
}

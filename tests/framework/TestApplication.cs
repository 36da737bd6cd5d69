using Core.Client.Context;
using Engine;

namespace Tests.Framework;

/// <summary>An application root with a global and a local scheduler on the running frame loop.</summary>
public sealed class TestApplication : IApplication
{
    private readonly FrameScheduler _global = new SceneObject("global_scheduler").Add<FrameScheduler>();
    private readonly FrameScheduler _local = new SceneObject("local_scheduler").Add<FrameScheduler>();

    public TestApplication() => _local.DisableEvents();

    public IClientContext LocalContext { get; set; } = null!;

    public IClientContext GlobalContext { get; set; } = null!;

    public IScheduler GetScheduler(IClientContext context) => GlobalContext == null || context == GlobalContext ? _global : _local;

    public async Task SwitchContext(ClientContext context)
    {
        await LocalContext.Unload();
        LocalContext = context;
        await context.Load();
    }
}

namespace Core.Client.Context;

/// <summary>The application root as the framework sees it.</summary>
public interface IApplication
{
    IClientContext LocalContext { get; }

    IClientContext GlobalContext { get; }

    IScheduler GetScheduler(IClientContext context);

    /// <summary>Replaces the local context, scene and all.</summary>
    Task SwitchContext(ClientContext context);
}

namespace Core.Client.Context;

/// <summary>The application, as the framework's classes use it.</summary>
public interface IApplication
{
    IClientContext LocalContext { get; }

    IClientContext GlobalContext { get; }

    IScheduler GetScheduler(IClientContext context);

    /// <summary>Unloads the present local context with its scenes and loads another one.</summary>
    Task SwitchContext(ClientContext context);
}

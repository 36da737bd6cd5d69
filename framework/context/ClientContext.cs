using System.Reflection;
using Core.Util;
using Engine;

namespace Core.Client.Context;

/// <summary>
/// A container of modules and other elements, for example for one ride. Subclasses declare them as fields; these are set up,
/// loaded and unloaded in the order of their declaration. Each context is loaded once and unloaded once.
/// </summary>
public abstract class ClientContext : IClientContext
{
    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly List<IClientContextModule> _modules = [];
    private readonly List<IDisposable?> _disposables = [];
    private List<IClientContextElement>? _elements;

    protected ClientContext(IApplication application)
    {
        Application = application;
        Scheduler = application.GetScheduler(this);
    }

    public bool IsLoaded { get; private set; }

    public IScheduler Scheduler { get; }

    public IApplication Application { get; }

    public async Task Load()
    {
        _elements = Find<IClientContextElement>();
        CheckRequiredElements(_elements);
        _modules.AddRange(_elements.OfType<IClientContextModule>());

        foreach (IClientContextElement element in _elements)
            this.Fill(element);
        foreach (IClientContextElement element in _elements)
            element.Setup(this);
        foreach (IClientContextModule module in _modules)
            await module.Load();

        new ContextLoadedEvent(this).Launch();
        IsLoaded = true;
    }

    public async Task Unload()
    {
        new ContextUnloadingEvent(this).Launch();
        foreach (IClientContextModule module in _modules)
            await module.Unload();
        foreach (IDisposable? disposable in _disposables)
            disposable?.Dispose();
        Scheduler.Dispose();
        new ContextUnloadedEvent(this).Launch();
    }

    public T? Get<T>() where T : class => (T?)Get(typeof(T));

    public object? Get(Type type)
    {
        if (_elements == null)
        {
            Log.Error("client context :: elements wasn't prepared");
            return null;
        }
        foreach (IClientContextElement element in _elements)
        {
            if (type.IsInstanceOfType(element))
                return element;
        }
        return null;
    }

    public void AddDisposable(IDisposable disposable) => _disposables.Add(disposable);

    /// <summary>The fields that hold elements of a type, beginning with those of the most derived class.</summary>
    private List<T> Find<T>() where T : class
    {
        var found = new List<T>();
        foreach (Type type in GetType().GetHierarchy(exceptObjectType: true))
        {
            // Reflection doesn't return fields in a fixed order, but their tokens rise in the order of declaration.
            foreach (FieldInfo field in type.GetFields(OwnFields).OrderBy(field => field.MetadataToken))
            {
                if (field.FieldType.IsAssignableTo(typeof(T)))
                    found.Add((T?)field.GetValue(this) ?? throw new InvalidOperationException($"{type.Name} has an empty {field.Name}"));
            }
        }
        return found;
    }

    private static void CheckRequiredElements(List<IClientContextElement> elements)
    {
        foreach (RequireElementInContextAttribute requirement in
                 elements.SelectMany(element => element.GetType().GetCustomAttributes<RequireElementInContextAttribute>(inherit: true)))
        {
            Type required = requirement.RequiredType;
            if (elements.Any(required.IsInstanceOfType))
                continue;
            foreach (IClientContextElement element in elements)
                Log.Info($" el {element.GetType()} => {element.GetType().IsAssignableFrom(required)} => {required.FullName}");
            Log.Error($"client context :: {requirement.OwnerClassName} required {required} in context, but it cannot be found");
        }
    }
}

using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Core.Client.Json;

/// <summary>
/// Finds the classes for type names in JSON. For safety only classes marked with <see cref="JsonTypeAttribute"/> are allowed,
/// because the text may come from outside; any other name makes reading fail.
/// </summary>
public class KnownTypesSerializationBinder : ISerializationBinder
{
    private readonly DefaultSerializationBinder _defaultSerializationBinder = new();
    private readonly Dictionary<string, Type> _knownTypes = [];
    private readonly Dictionary<Type, string> _knownNames = [];

    public void RegisterType(string name, Type type)
    {
        _knownTypes.Add(name, type);
        _knownNames.Add(type, name);
    }

    public Type BindToType(string? assemblyName, string typeName) =>
        _knownTypes.TryGetValue(typeName, out var known) ? known : FindRecordClass(assemblyName, typeName);

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        if (_knownNames.TryGetValue(serializedType, out typeName))
            assemblyName = null;
        else
            _defaultSerializationBinder.BindToName(serializedType, out assemblyName, out typeName);
    }

    private static Type FindRecordClass(string? assemblyName, string typeName)
    {
        var type = AppDomain.CurrentDomain.GetAssemblies()
            .FirstOrDefault(assembly => assembly.GetName().Name == assemblyName)
            ?.GetType(typeName);

        return type?.GetCustomAttribute<JsonTypeAttribute>() != null
            ? type
            : throw new JsonSerializationException($"'{typeName}, {assemblyName}' is not a record class");
    }
}

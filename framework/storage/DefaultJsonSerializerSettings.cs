using System.Reflection;
using Newtonsoft.Json;

namespace Core.Client.Json;

/// <summary>The JSON settings for game data and logs. They differ only in when they write and read type names.</summary>
public static class DefaultJsonSerializerSettings
{
    /// <summary>Writes an object's type name only if its class isn't the declared one.</summary>
    public static JsonSerializerSettings AutoSettings { get; }

    /// <summary>Writes the type name of every object.</summary>
    public static JsonSerializerSettings ObjectsSettings { get; }

    /// <summary>Neither writes nor reads type names.</summary>
    public static JsonSerializerSettings NoObjectSettings { get; }

    static DefaultJsonSerializerSettings()
    {
        NoObjectSettings = CreateJsonSerializerSettings(TypeNameHandling.None);
        AutoSettings = CreateJsonSerializerSettings(TypeNameHandling.Auto);
        ObjectsSettings = CreateJsonSerializerSettings(TypeNameHandling.Objects);

        AddConverter(new RectJsonConverter());
        AddConverter(new Vector2JsonConverter());
        AddConverter(new Vector3JsonConverter());
    }

    public static void AddConverter(JsonConverter converter)
    {
        foreach (var settings in new[] { AutoSettings, ObjectsSettings, NoObjectSettings })
            if (!settings.Converters.Contains(converter))
                settings.Converters.Add(converter);
    }

    public static JsonSerializerSettings CreateJsonSerializerSettings(TypeNameHandling typeNameHandling)
    {
        var binder = new KnownTypesSerializationBinder();
        foreach (var type in typeof(DefaultJsonSerializerSettings).Assembly.GetTypes())
            if (type.GetCustomAttribute<JsonTypeAttribute>() is { } tag)
                binder.RegisterType(tag.TypeName, type);

        return new JsonSerializerSettings
        {
            ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
            // A list in a file replaces the default list instead of adding to it.
            ObjectCreationHandling = ObjectCreationHandling.Replace,
            // Lists and sections of records are never null: a null in a file is ignored.
            NullValueHandling = NullValueHandling.Ignore,
            TypeNameHandling = typeNameHandling,
            TypeNameAssemblyFormatHandling = TypeNameAssemblyFormatHandling.Simple,
            SerializationBinder = binder,
            ContractResolver = PlainContractResolver.Instance,
        };
    }
}

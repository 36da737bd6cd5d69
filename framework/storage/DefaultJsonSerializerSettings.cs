using System.Reflection;
using Newtonsoft.Json;

namespace Core.Client.Json;

/// <summary>The JSON settings that game data and logs share. They differ only in when they deal with type names.</summary>
public static class DefaultJsonSerializerSettings
{
    /// <summary>Names a type only where the value's class is not the declared one.</summary>
    public static JsonSerializerSettings AutoSettings { get; }

    /// <summary>Names the type of every object.</summary>
    public static JsonSerializerSettings ObjectsSettings { get; }

    /// <summary>Neither writes nor follows type names.</summary>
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
            // A list in a file stands in place of the default one, instead of adding to it.
            ObjectCreationHandling = ObjectCreationHandling.Replace,
            // Records promise their lists and sections: null in a text is as if it were not there.
            NullValueHandling = NullValueHandling.Ignore,
            TypeNameHandling = typeNameHandling,
            TypeNameAssemblyFormatHandling = TypeNameAssemblyFormatHandling.Simple,
            SerializationBinder = binder,
            ContractResolver = PlainContractResolver.Instance,
        };
    }
}

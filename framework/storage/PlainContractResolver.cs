using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Core.Client.Json;

/// <summary>
/// Lets the JSON library read and fill records by reflection. Its usual resolver compiles code for each field, which takes longer
/// than reading all files.
/// </summary>
public sealed class PlainContractResolver : DefaultContractResolver
{
    /// <summary>Shared, because it remembers the types it has seen.</summary>
    public static PlainContractResolver Instance { get; } = new();

    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new ReflectionValueProvider(member);

    protected override JsonContract CreateContract(Type type)
    {
        JsonContract contract = base.CreateContract(type);
        if (contract.DefaultCreator != null)
            contract.DefaultCreator = () => Activator.CreateInstance(contract.CreatedType, nonPublic: true)!;
        return contract;
    }
}

using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Core.Client.Json;

/// <summary>
/// Reads and fills records by reflection. The usual resolver writes code for each field of each record and has it compiled,
/// which takes longer than all the files that are read with it.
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

/*
 * Tells development builds from production ones and gives each its EnumMember text; a value
 * outside the enumeration is neither.
 */
using System.Runtime.Serialization;
using Core.Util;

namespace Game.Client;

public enum BuildEnvironment
{
    /// <summary>
    /// Being zero, this is what an unassigned field holds.
    /// </summary>
    [EnumMember(Value = "development")] Development = 0,
    [EnumMember(Value = "production")] Production = 1,
}

public static class BuildEnvironmentExtension
{
    public static bool IsDevelopment(this BuildEnvironment environment) => environment == BuildEnvironment.Development;

    public static bool IsProduction(this BuildEnvironment environment) => environment == BuildEnvironment.Production;

    public static string GetString(this BuildEnvironment environment) => environment.GetMemberDescription();
}

namespace Core.Client.Configs;

/// <summary>Holds the records of one config file.</summary>
public interface IConfigStorage : IConfigProvider
{
    /// <summary>The file's id; empty until one of its texts has been read.</summary>
    string Identifier { get; }

    int Version { get; }

    /// <summary>Replaces the records by those of a text. False when the text can't be read; the former records then stay.</summary>
    Task<bool> InitializeAsync(string? configData, int version, string identifier);

    string Dump();
}

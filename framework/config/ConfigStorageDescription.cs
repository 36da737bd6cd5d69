namespace Core.Client.Configs;

/// <summary>How one config file is loaded.</summary>
/// <param name="Creator">Creates the empty storage that the file is loaded into.</param>
/// <param name="Identifier">The file's id.</param>
/// <param name="LocalStoragePath">The path of the built-in copy among the resources, and of a downloaded one among the saved files.</param>
public record ConfigStorageDescription(Func<IConfigStorage> Creator, string Identifier, string LocalStoragePath);

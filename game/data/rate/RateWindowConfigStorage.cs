using Core.Client.Configs;

namespace Game.Client.Rate;

/// <summary>The pages of the window that asks for a rating.</summary>
public class RateWindowConfigStorage : DictionaryConfigStorage<string, RateWindowConfig>;

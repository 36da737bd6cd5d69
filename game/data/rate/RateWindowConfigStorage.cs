using Core.Client.Configs;

namespace Game.Client.Rate;

/// <summary>The pages of the rating prompt.</summary>
public class RateWindowConfigStorage : DictionaryConfigStorage<string, RateWindowConfig>;

using Core.Client.Configs;
using Engine;

namespace Game.Client.Rate;

/// <summary>The occasions on which the player is asked for a rating.</summary>
public class RateScheduleConfigStorage : DictionaryConfigStorage<string, RateScheduleConfig>
{
    public RateScheduleConfig? GetAny() => Data.Count > 0 ? Data.Values.ElementAt(Chance.Range(0, Data.Count)) : null;
}

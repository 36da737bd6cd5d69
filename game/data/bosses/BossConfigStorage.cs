/*
 * Stores bosses by id and joins a boss with its phase configs, which are looked up by id in a
 * second storage.
 */
using Core.Client.Configs;
using Core.Client.Context;

namespace Game.Client.Boss;

/// <summary>Bosses and mini-bosses.</summary>
public class BossConfigStorage : DictionaryConfigStorage<string, BossConfig>
{
    public BossSummaryConfig? GetSummaryConfig(string bossId, IClientContext context)
    {
        if (GetConfig(bossId) is not { } config)
            return null;

        var abilities = context.GetBossAbilityConfigStorage();
        var summary = new BossSummaryConfig(config);
        // Unknown ids are skipped, so the summary can hold fewer phases than config.Phases.
        foreach (string phaseId in config.Phases)
            if (abilities.GetConfig(phaseId) is { } phase)
                summary.AddPhase(phase);
        return summary;
    }
}

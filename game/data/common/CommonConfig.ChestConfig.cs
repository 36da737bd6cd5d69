using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>What the first chests of each kind hold, in order: equipment ids, their grades in brackets.</summary>
    [JsonType("chest_config")]
    public class ChestConfig
    {
        [JsonProperty("chest_epic_equipments_chain")] public List<string> ChestEpicEquipmentsChain = [];
        [JsonProperty("chest_rare_equipments_chain")] public List<string> ChestRareEquipmentsChain = []; // common chests follow it too
    }
}

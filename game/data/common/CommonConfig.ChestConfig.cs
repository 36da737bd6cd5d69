using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>The contents of the first chests of each kind, in order: ids of equipment, with grades in brackets.</summary>
    [JsonType("chest_config")]
    public class ChestConfig
    {
        [JsonProperty("chest_epic_equipments_chain")] public List<string> ChestEpicEquipmentsChain = [];
        [JsonProperty("chest_rare_equipments_chain")] public List<string> ChestRareEquipmentsChain = []; // for common chests too
    }
}

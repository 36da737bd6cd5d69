using Engine;
using Newtonsoft.Json.Linq;

namespace Game.Client.Round.Level.Scenery;

/// <summary>A landscape's colours for the sides of the road and of the ground.</summary>
public sealed record RoadColors(Color RoadSide, Color GroundSide, float GroundMetres)
{
    public static RoadColors Load(string landscape)
    {
        JToken entry = JObject.Parse(Resources.ReadText("Models/road/road")!)[landscape]!;
        return new RoadColors(
            Color.Hex((string)entry["road_side"]!), Color.Hex((string)entry["ground_side"]!), (float)entry["ground_texture_metres"]!);
    }
}

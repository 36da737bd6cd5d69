using System.Numerics;
using Engine;
using Game.Client.Round.Level;

namespace Tests.Level;

public class StreamingTests : RoadTest
{
    [Fact]
    public void TheRoadGoesOnWithoutAGap()
    {
        Ride("level_01");
        Road.RewindPlayerData();
        int loaded = Scenes.Loaded.Count;
        var seen = new HashSet<SectorBehaviour>();
        for (int i = 0; i < 17; i++)
        {
            for (int j = 1; j < Road.Sectors.Count; j++)
            {
                SectorBehaviour before = Road.Sectors[j - 1], after = Road.Sectors[j];
                seen.Add(after);
                Assert.True(Vector3.Distance(before.AnchorExit.Position, after.AnchorEnter.Position) < 0.001f);
                Assert.True(Maths.Angle(before.AnchorExit.Rotation, after.AnchorEnter.Rotation) < 0.01f);
                Vector3 seam = after.AnchorEnter.Position, ahead = after.AnchorEnter.Forward;
                Assert.NotEqual(Vector3.Zero, SectorRoadTool.GetRoadRaycast(seam - ahead * 0.5f));
                Assert.NotEqual(Vector3.Zero, SectorRoadTool.GetRoadRaycast(seam + ahead * 0.5f));
            }
            Drive(310);
        }
        Assert.Equal(loaded, Scenes.Loaded.Count);
        Assert.Empty(Exceptions);
    }
}

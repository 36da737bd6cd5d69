/*
 * Draws a fixed desert scene out of coloured surfaces, all of it in the constructor; small factory
 * methods place the pieces, and the height of the arrows is the only thing the caller chooses.
 */
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>A drawing of a road through the desert, seen from above.</summary>
public sealed class RewardRoad : UIObject
{
    private static readonly Color Sand = Color.Hex("e8a75c"), Asphalt = Color.Hex("5c5765"), Line = Color.Hex("ffc21a");
    private static readonly Color Stone = Color.Hex("b5502f"), Leaf = Color.Hex("3f8a4c");

    /// <param name="pointed">The height, measured from the top, at which two arrows point.</param>
    public RewardRoad(float pointed) : base("desert")
    {
        Anchor = Anchor.Fill;
        // Listed from back to front: the sand, 2000 wide, would hide the rest if it came last. The
        // asphalt reaches 394 to each side, so the edge lines, centred at 368 and 18 wide, end 17
        // inside it.
        Content.Add([
            Strip(Sand, 2000), Rock(-500, 120, 86), Rock(506, 590, 96), Cactus(494, 130), Cactus(-470, 640),
            Strip(Asphalt, 788), Strip(Theme.Bone, 18, -368), Strip(Theme.Bone, 18, 368), .. Enumerable.Range(0, 7).Select(Dash),
            Pointer(0, pointed), Pointer(1, pointed),
        ]);
    }

    private static Surface Strip(Color color, float width, float x = 0) =>
        new("plain") { Anchor = new Anchor(new(0.5f, 0), new(0.5f, 1), new(0.5f)), Width = width, X = x, Color = color };

    /// <summary>
    /// The dashes are 132 apart and 76 long, which leaves gaps of 56; index 0 lies at -10 and index
    /// 6 at -802.
    /// </summary>
    private static Surface Dash(int index) => new("plain") { Anchor = Anchor.Top, Size = new(20, 76), Y = -10 - index * 132, Color = Line };

    private static Surface Rock(float x, float y, float size) =>
        new("round", 22) { Anchor = Anchor.Top, Position = new(x, -y), Size = new(size, size * 0.86f), Angle = 24, Color = Stone };

    private static UIObject Cactus(float x, float y)
    {
        // The middle part spans x from 8 to 44, so it overlaps both the trunk, which ends at 15,
        // and the upright arm, which begins at 31.
        return new UIObject("cactus")
        {
            Anchor = Anchor.Top, Position = new(x, -y), Size = new(76, 108),
            Content = { Part(0, 0, 30, 108), Part(26, -6, 36, 22), Part(42, 12, 22, 50) },
        };

        static Surface Part(float x, float y, float width, float height) =>
            new("round", 11) { Anchor = Anchor.Center, Position = new(x, y), Size = new(width, height), Color = Leaf };
    }

    /// <summary>An arrow that points at the road.</summary>
    /// <param name="side">0 for the left side, 1 for the right.</param>
    private static Picture Pointer(int side, float y) => new(Art.Surface("pointer-yellow"))
    {
        Anchor = new Anchor(new(side, 1), new(side, 1), new(side, 0.5f)), Y = -y, Angle = side * 180,
    };
}

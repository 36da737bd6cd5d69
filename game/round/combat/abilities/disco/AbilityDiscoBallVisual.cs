/*
 * Draws what the ability's balls look like in each frame, without changing them. Draw goes through
 * the flying balls and places each one on the road with its ring of spots; an evolved ability also
 * gets one floor. A clock of its own, advanced in OnUpdated, turns the spots and sets the beat of
 * the floor, so all balls share the same rhythm.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>Draws the balls and the coloured spots of light that they throw onto the road; when evolved, a dance floor.</summary>
public sealed class AbilityDiscoBallVisual : WorldVisual
{
    /// <summary>The scale at which a ball is drawn close to the kart, so that it doesn't hide the road.</summary>
    private const float Smallest = 0.5f;

    private const int Spots = 8, Rows = 7, Columns = 6;
    private const float SpotTurn = 150, TileSize = 2.5f, TileTime = 0.2f;

    /// <summary>The height above the road, lower than that of all other marks on it.</summary>
    private const float Floor = SoftBatch.Ground * 2;

    private static readonly Color[] Lights = [RideColors.Violet, RideColors.Pink, RideColors.Cyan];
    private static readonly Color[] Gold = [RideColors.Gold, RideColors.Pink, RideColors.Cyan, RideColors.WhiteHeat];
    private static readonly Color[] Tiles = [Color.Hex("35C8F0"), Color.Hex("FFC850")];

    private readonly Model _ball = ModelLibrary.Load("weapons/disco_ball"), _evolved = ModelLibrary.Load("weapons/disco_ball_evolved");
    private float _time;

    public AbilityDiscoBall Disco { get; set; } = null!;

    protected override void OnUpdated() => _time += Time.Delta;

    protected override void Draw(World3D world)
    {
        bool isFirst = true;
        foreach (AbilityDiscoBallItem ball in Disco.Balls)
        {
            if (!ball.IsFlying)
                continue;
            (Vector3 road, Vector3 normal) = Disco.FindRoad(ball.Position);
            // A nearness of 0.2 is raised to 0.5, so a ball with radius 2 at full scale is drawn
            // with size 1.
            float size = ball.Radius * ball.Size * Math.Max(Smallest, Disco.GetNearness(ball.Position));
            // The middle is lifted by the drawn size, not the real radius, so that a shrunken ball
            // still touches the road.
            world.Submit(Disco.IsEvolved ? _evolved : _ball, road + Maths.Up * size, ball.Rotation, size, Look.Plain with { Glow = 1.5f });
            DrawSpots(world.Soft, ball, road, normal);
            // Only the first flying ball in the list has a floor, so floors don't overlap. When
            // that ball ends, the floor moves to the next one.
            if (Disco.IsEvolved && isFirst)
                DrawFloor(world.Soft, road, normal, ball.Size);
            isFirst = false;
        }
    }

    private void DrawSpots(SoftBatch soft, AbilityDiscoBallItem ball, Vector3 road, Vector3 normal)
    {
        Color[] lights = Disco.IsEvolved ? Gold : Lights;
        for (int i = 0; i < Spots; i++)
        {
            // Eight spots are 45 degrees apart, and at 150 degrees per second the ring turns once
            // in 2.4 seconds.
            Vector3 way = Maths.AngleAxis(i * 360f / Spots + _time * SpotTurn, Maths.Up).Rotate(Maths.Forward);
            way = Maths.ProjectOnPlane(way, normal);
            // Even spots form an inner ring and odd ones an outer ring. Only the inner ones get a
            // beam to the ball.
            Vector3 spot = road + way * (ball.Radius * (i % 2 == 0 ? 2.1f : 3.1f));
            Color color = lights[i % lights.Length];
            soft.Decal(spot, way, normal, new Vector2(0.6f, 0.95f), color.WithAlpha(0.75f * ball.Size), SoftShape.Disc, 0.5f);
            if (i % 2 == 0)
                soft.Streak(spot, ball.Position, 1.1f, color.WithAlpha(0.22f * ball.Size));
        }
    }

    private void DrawFloor(SoftBatch soft, Vector3 road, Vector3 normal, float strength)
    {
        Vector3 forward = Disco.LevelModule.GetClosestCombinedRotation(road).Rotate(Maths.Forward);
        Vector3 ahead = Maths.ProjectOnPlane(forward, normal).Normalized() * TileSize;
        Vector3 side = Vector3.Cross(normal, ahead);
        int beat = (int)(_time / TileTime);
        for (int row = 0; row < Rows; row++)
        {
            // Rows / 2 is the whole number 3 here, so row 3 has full strength and rows 0 and 6
            // have a quarter of it.
            float alpha = 0.55f * strength * (1 - Math.Abs(row - Rows / 2) / (Rows / 2 + 1f));
            // Every second tile is left out, like on a chessboard, and each beat swaps the drawn
            // tiles with the gaps.
            for (int column = (row + beat) % 2; column < Columns; column += 2)
            {
                // The floor has its middle at the ball: rows start 3.5 tiles behind it and columns
                // 3 tiles to one side.
                Vector3 near = road + ahead * (row - Rows / 2f) + side * (column - Columns / 2f) + normal * 0.03f;
                // Halving the column numbers the drawn tiles of a row 0, 1, 2, so neighbours
                // differ in colour. Halving the beat swaps the colours every second beat.
                Color color = Tiles[(row + column / 2 + beat / 2) % 2].WithAlpha(alpha);
                soft.Quad(near, near + side, near + side + ahead, near + ahead, color, SoftShape.Plain, 0.3f, Floor);
            }
        }
    }
}

/*
 * Drives the kart into destructible scenery and checks that it reacts and later returns to its
 * place. Two tests build a barrel or a heap by hand four units ahead of the kart and ram it
 * through Push, while the third takes heaps from a real sector and sends that sector through
 * Disable and Enable. Start has to come first, since it makes the ride whose kart and road the
 * tests use.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level;
using Game.Client.Round.Level.Scenery;
using Tests.Round;

namespace Tests.Level;

public class SceneryTests : RideTest
{
    [Theory, InlineData(4, false), InlineData(20, true)]
    public void What_is_hit_fast_enough_flies_and_stands_there_again(float speed, bool isHit)
    {
        Start();
        var road = new SceneObject("road");
        ElementDestroyBehaviour barrel = MakeBarrel(road, Kart.Transform.Position + Kart.Transform.Forward * 4);
        // Kept in the parent's space, because the road is moved by 500 before the comparison. A
        // world position would differ even if the barrel had returned correctly.
        Vector3 place = barrel.Transform.LocalPosition;
        // Sixty frames cover 4 units at speed 4 and 20 units at speed 20. The slow kart still gets
        // as far as the barrel's place, so the first case tests the speed and not a miss.
        Push(speed, 60);
        Assert.Equal(isHit, barrel.IsHandled);
        road.Transform.Position += new Vector3(0, 0, 500); // the sector is used again at another place
        Seconds(8);
        Assert.False(barrel.IsHandled);
        Assert.True(Vector3.Distance(place, barrel.Transform.LocalPosition) < 0.01f);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_heap_scatters_once()
    {
        Start();
        var heap = new SceneObject("heap") { Transform = { Position = Kart.Transform.Position + Kart.Transform.Forward * 4 } };
        List<RigidBody> items = [];
        Template.Make(() =>
        {
            heap.Add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, 1));
            for (int i = 0; i < 3; i++)
                items.Add(new SceneObject("item", heap).Add<RigidBody>(body => body.IsKinematic = true));
            // Added last, when the trigger and the three items are already there.
            heap.Add<DecorationDestroyable>();
        });
        Push(20, 30);
        // The items were made at the heap's own origin, so the length of the local position is how
        // far each one flew. Reset must bring it back to exactly zero.
        Assert.All(items, item => Assert.True(item.Transform.LocalPosition.Length() > 1));
        heap.Get<DecorationDestroyable>()!.Reset();
        Assert.All(items, item => Assert.Equal(Vector3.Zero, item.Transform.LocalPosition));
    }

    /// <summary>On a real road, each time that one of its sectors is used again.</summary>
    [Fact]
    public void Heaps_stand_beside_the_road_again()
    {
        Start();
        SectorBehaviour sector = Road.Sectors[0];
        List<DecorationDestroyable> heaps = [.. sector.Roots[^1].Object.Children
            .Select(thing => thing.Get<DecorationDestroyable>())
            .OfType<DecorationDestroyable>()];
        Assert.NotEmpty(heaps);
        // Copied into a list before anything moves. The comparison below reads the transforms
        // afresh, so a lazy query here would compare the new positions with themselves.
        List<Vector3> places = [.. heaps.SelectMany(heap => heap.Object.Children).Select(item => item.Transform.LocalPosition)];
        heaps.ForEach(heap => heap.Test());
        Seconds(1);
        Until(sector.Disable());
        // Enabled with its own config again, so the same heaps are expected with the same local
        // item positions.
        Until(sector.Enable(0, sector.Config, null, isLoading: true));
        Assert.Equal(places, heaps.SelectMany(heap => heap.Object.Children).Select(item => item.Transform.LocalPosition));
        // Half the full width is the distance from the middle of the road to its border. A heap
        // may stand from there up to one unit further out, measured from the closest point of the
        // path.
        float edge = sector.RoadFullWidth / 2;
        Assert.All(heaps, heap => Assert.InRange(
            Vector3.Distance(heap.Transform.Position, sector.Path.ClosestPoint(heap.Transform.Position)), edge, edge + 1));
        Assert.Empty(Exceptions);
    }

    private static ElementDestroyBehaviour MakeBarrel(SceneObject parent, Vector3 place) => Template.Make(() =>
    {
        var barrel = new SceneObject("barrel", parent) { Transform = { Position = place } };
        return barrel.Add<ElementDestroyBehaviour>(element =>
        {
            element.TimeDisable = 1;
            barrel.Add<RigidBody>(body => body.IsKinematic = true);
            barrel.Add<BoxCollider>(box => box.Center = new Vector3(0, 0.5f, 0));
            element.Renderer = barrel.Add<ModelVisual>();
        });
    });

    private void Start()
    {
        Ride(("sector_desert_straight", ""), ("sector_desert_straight", ""));
        Tap();
        Frames(20);
    }

    /// <summary>
    /// Moves the kart by speed / 60 before each frame, so speed is in units per second at 60 frames
    /// a second. Push(20, 30) covers 10 units, enough to pass a heap 4 units ahead.
    /// </summary>
    private void Push(float speed, int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Kart.Controller.Move(Kart.Transform.Forward * (speed / 60));
            Frames();
        }
    }
}

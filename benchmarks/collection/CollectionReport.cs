/*
 * Fills an inventory with equipment and then walks through the equipment tab and the workshop,
 * printing what the frames cost. Print prepares the game: it gathers the pieces, rides once to
 * have the lobby built anew, and hands the player to Look. Look presses through the screens in a
 * fixed order, in which each step needs the window that the one before has opened. Press reports
 * the single frame after a press, Watch the slowest of a series, both from the player's LastFrame.
 */
using Driver;
using Game.Client;

namespace Benchmarks.Collection;

/// <summary>
/// Measures in real time how long the equipment tab and merging take for a player who has collected equipment for a year.
/// </summary>
public sealed class CollectionReport(Player player)
{
    private const string Tab = "LobbyEquipmentWidget", Workshop = "LobbyMergeWindow";

    public static void Print(int pieces)
    {
        string folder = Directory.CreateTempSubdirectory("scrapway-collection").FullName;
        using (var player = new Player(new() { IsHeadless = true, DataFolder = folder }, isPlayed: true))
        {
            player.Must("until context lobby 30");
            Gather(pieces);
            // Leave the lobby, so that the next one is created with the whole collection, as after a start.
            player.Must("ride level_01");
            player.Must("lobby");
            player.Do("seconds 5");
            new CollectionReport(player).Look();
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Gives the player equipment of every kind in the lower grades.</summary>
    private static void Gather(int pieces)
    {
        var game = Application.Instance!.GlobalContext;
        InventoryModule inventory = game.Get<InventoryModule>()!;
        // Sorted, so that together with the fixed seed below each run gathers the same collection.
        List<string> kinds = [.. game.GetEquipmentConfigStorage().Data.Keys.Order()];
        var chance = new Random(1);
        for (int i = 0; i < pieces; i++)
        {
            // Goes through the kinds in turn, so their numbers differ by one at most. Next leaves
            // out its upper bound: grades stay below Epic01 and levels lie between 1 and 9.
            EquipmentItem item = inventory.CreateEquipment(kinds[i % kinds.Count]);
            (item.Grade, item.Level) = (chance.Next((int)GradeId.Epic01), chance.Next(1, 10));
            inventory.AddEquipment(item, Source.Cheats);
        }
    }

    private void Look()
    {
        // The second visit shows which costs return and which arise only the first time. It finds
        // the collection as the first one left it, already merged.
        for (int visit = 1; visit <= 2; visit++)
        {
            Press("LobbyInterfaceWidget", "garage", $"visit {visit}: the tab opens");
            Watch("frames after it", () => player.Do("frames 1"), 180);
            player.Do("touch 0.5 0.3");
            int step = 0;
            // The finger stays down and moves a little each frame, from 0.315 up to 0.735, then
            // jumps back to 0.3 on every 30th step. The invariant format keeps the decimal point
            // in the command on any system.
            Watch("frames of scrolling", () => player.Do(FormattableString.Invariant($"move 0.5 {0.3 + ++step % 30 * 0.015} 0")), 180);
            player.Do("release");
            player.Do("seconds 2");
            Press(Tab, "merge", "the workshop opens");
            Watch("frames after it", () => player.Do("frames 1"), 120);
            Press(Workshop, "merge_all", "all is merged");
            Watch("frames after it", () => player.Do("frames 1"), 300);
            // Goes on until the window has closed. As long as it offers nothing to press, another
            // 30 frames pass; if it never opened, the loop is skipped.
            while (ScreenReader.IsOpen("MergeBatchAnimationWindow"))
            {
                player.Do("frames 30");
                if (ScreenReader.Pressable("MergeBatchAnimationWindow").FirstOrDefault() is { } close)
                    player.Press(close);
            }
            Press(Workshop, "back", "back to the tab");
            Watch("frames after it", () => player.Do("frames 1"), 120);
            Press("LobbyInterfaceWidget", "flag", "to the road");
            Watch("frames after it", () => player.Do("frames 1"), 60);
        }
    }

    private void Press(string window, string name, string what)
    {
        player.Press(ScreenReader.Pressable(window).First(thing => thing.Name == name));
        // Must follow the press directly, because the next command replaces LastFrame.
        Tell(what, player.LastFrame);
    }

    private void Watch(string what, Action frame, int count)
    {
        FrameCost worst = default;
        for (int i = 0; i < count; i++)
        {
            frame();
            if (player.LastFrame.Milliseconds > worst.Milliseconds)
                worst = player.LastFrame;
        }
        Tell($"  the worst of {count} {what}", worst);
    }

    private static void Tell(string what, FrameCost cost) => Console.WriteLine(
        $"{what,-50}{cost.Milliseconds,6:0.0} ms, compiling {cost.Compiling:0.0}, collecting {cost.Collecting:0.0},"
        + $" {cost.Bytes / 1024} KB");
}

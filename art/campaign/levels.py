"""Lays out the roads of the campaign: writes resources/Configs/config_levels.json.

Each line of the table at the end is a level. Its words are the level's sectors, which BEATS describes; a level with a higher
"crowd" has more of everything in them. Enemies become stronger at each "horde", and only there, because the game announces it.
Their damage follows from the level's "danger".
After a boss, as in "BUGGY:13/2.0", stand its health and its damage. With equipment of that day the fight should last about half
a minute; "benchmarks -- bosses" prints how long it does. The same table always gives the same file.
"""
import itertools
import json
import math
import random
import sys
from pathlib import Path

OUT = Path(__file__).parents[2] / "resources/Configs/config_levels.json"

# Left and right turns alternate, so that the road never crosses itself.
CURVES = ["straight", "turn", "bends", "turn", "hill"]

# Rows of obstacles, with one character for each of three lanes; a fourth lane repeats the first. X can't be broken, x can; R and r
# are ramps, G is a hole, _O_ a tunnel, and - is free. The kart can pass every row.
LIGHT = ["x--", "-x-", "--x", "x-x", "-xx"]
HEAVY = ["X--", "-X-", "--X", "X-x", "x-X", "Xx-", "-xX"]
WALLS = ["XX-", "-XX", "X-X", "XXx", "xXX"]
RAMPS = ["X-R", "RX-", "-R-", "r-X", "XrX"]


# Enemies on foot only keep their distance from others of the same kind, so a crowd of several kinds is denser.
WALKERS = ["walker", "stroller", "plodder", "strider"]
MOST_OF_A_KIND = 48
MOST_WALKERS = 150
MOST_ENEMIES = 200


class Sector:
    """The content of one sector. Counts are for a level with a crowd of 1; positions go from 0 to 1 along the road."""

    def __init__(self, level, way, rng):
        self.level, self.rng = level, rng
        # The kart's weapons get stronger along the way, so the crowd grows too.
        self.fullness = level.crowd ** 0.7 * (0.8 + 0.4 * way)
        self.enemies, self.obstacles, self.pickups = {}, [], []
        self.mini = ""

    def foes(self, **presets):
        for preset, count in presets.items():
            if preset == "walker":
                self.walk(min(MOST_WALKERS, round(count * self.fullness)))
            elif preset == "runner":
                self.enemies[preset] = min(MOST_ENEMIES - sum(self.enemies.values()), round(count * self.fullness))
            else:
                # Large enemies appear in about the same numbers on all levels.
                self.enemies[preset] = max(1, round(count * (0.45 + 0.35 * self.level.crowd)))
        return self

    def walk(self, count):
        kinds = math.ceil(count / MOST_OF_A_KIND)
        for i, kind in enumerate(self.rng.sample(WALKERS, kinds)):
            self.enemies[f"{kind}_{self.level.theme}"] = (count + i) // kinds

    def rows(self, masks, *positions):
        chosen = self.rng.sample(masks, len(positions))
        if self.level.lanes == 4:
            chosen = [mask + mask[0].replace("R", "-").replace("r", "-") for mask in chosen]
        self.obstacles += zip(chosen, positions)
        return self

    def row(self, mask, position):
        self.obstacles.append((mask.ljust(self.level.lanes, "-"), position))
        return self

    def pick(self, pickup, position):
        self.pickups.append((pickup, position))
        return self

    def lay(self, *pickups):
        """Lays pickups at equal distances along the sector, between the other things."""
        for i, pickup in enumerate(pickups):
            place = (i + 0.5) / len(pickups)
            self.pickups.append((pickup, round(0.08 + 0.8 * place + self.rng.uniform(-0.03, 0.03), 2)))
        return self


BEATS = {
    # a quiet sector
    "calm": lambda s: s.foes(walker=44).lay("coins_01", "coins_01"),
    "coins": lambda s: s.foes(walker=56).rows(LIGHT, 0.3, 0.7).lay("coins_01", "coins_01", "coins_01"),
    # The last pickup bridges the empty stretch before a boss.
    "rest": lambda s: s.foes(walker=40).lay("magnet", "coins_01").pick("health", 0.95),
    # sectors with many enemies on foot
    "crowd": lambda s: s.foes(walker=95).lay("coins_01", "bomb"),
    "horde": lambda s: s.foes(walker=150, runner=32).lay("bomb", "coins_01"),
    "rush": lambda s: s.foes(walker=44, runner=40).lay("coins_01", "coins_01"),
    "push": lambda s: s.foes(walker=82, pusher=5).lay("coins_01", "health"),
    "slime": lambda s: s.foes(walker=78, slimer=7).lay("coins_02", "magnet"),
    "bombs": lambda s: s.foes(walker=88, bomber=7).lay("coins_01", "coins_02"),
    "brutes": lambda s: s.foes(walker=70, brute=4).lay("bomb", "coins_02"),
    "zoo": lambda s: s.foes(walker=76, runner=10, pusher=3, slimer=3, bomber=4, brute=1).lay("health", "bomb", "coins_02"),
    # sectors with obstacles
    "crates": lambda s: s.foes(walker=78).rows(LIGHT, 0.2, 0.5, 0.8).lay("coins_01", "coins_01"),
    "blocks": lambda s: s.foes(walker=72).rows(HEAVY, 0.22, 0.5, 0.78).lay("coins_01", "coins_02"),
    "maze": lambda s: s.foes(walker=62, pusher=2).rows(WALLS, 0.18, 0.42, 0.66, 0.9).lay("coins_02", "coins_01"),
    "jump": lambda s: s.foes(walker=82).rows(RAMPS, 0.3, 0.72).lay("coins_02", "coins_01", "coins_02"),
    "tunnel": lambda s: s.foes(walker=50, runner=20).row("_O_", 0.35).row("_O_", 0.65).lay("coins_02", "coins_01", "coins_02"),
    "holes": lambda s: s.foes(walker=76).row("G--", 0.3).row("--G", 0.7).lay("coins_02", "health"),
    "trucks": lambda s: s.foes(walker=70, truck=3).lay("coins_01", "coins_02"),
    "jam": lambda s: s.foes(walker=58, truck=6).rows(LIGHT, 0.5).lay("coins_02", "magnet"),
    # sectors with good pickups
    "loot": lambda s: s.foes(walker=76, brute=1).rows(HEAVY, 0.35).lay("coins_03", "item_design", "coins_02"),
    "key": lambda s: s.foes(walker=76, pusher=3).lay("item_key_common", "coins_02"),
    "plans": lambda s: s.foes(walker=76, pusher=3).lay("item_design", "coins_02"),
    "gem": lambda s: s.foes(walker=68, brute=2).lay("coins_02", "item_gem"),
    "gear": lambda s: s.foes(walker=80, brute=2).lay("item_equipment", "health"),
    # after a boss has been beaten
    "triumph": lambda s: s.foes(walker=60).lay("coins_01", "coins_01", "health", "coins_01").pick("coins_01", 0.02),
}

# Small bosses. Those of later levels do more damage. They give up after 1.8 km without being beaten, so that
# much road must lie before the next big boss.
MINI_BOSSES = {"robber": "boss_robber", "mechanic": "boss_mechanic", "robber2": "boss_robber_2", "mechanic2": "boss_mechanic_2"}

# Big bosses, who have to be beaten to get further. Every level but the first has one, so that nobody wins without weapons.
BOSSES = {"BUGGY": "boss_buggy", "HOTROD": "boss_hot_rod", **{name.upper(): boss for name, boss in MINI_BOSSES.items()}}

# The health that an ordinary kart has when it reaches each level, as printed by "benchmarks -- campaign". With the same
# "danger", a hit costs the same part of it on every level.
KART_HEALTH = {
    "level_01": 120,
    "level_02": 203,
    "level_03": 251,
    "level_04": 266,
    "level_05": 311,
    "level_06": 326,
    "level_07": 365,
    "level_08": 380,
    "level_09": 406,
    "level_10": 471,
    "level_11": 600,
    "level_12": 760,
    "level_13": 1075,
    "level_14": 1390,
    "level_demo": 250,
}
FIRST_HEALTH = KART_HEALTH["level_01"]

# How many times stronger a kart's weapons are at the end of a level than at its beginning. Some enemies must
# still reach the kart.
WEAPONS_GROWTH = 3


class Level:
    def __init__(self, name, theme, lanes, crowd, health, danger, beats, curves=CURVES):
        self.name, self.theme, self.lanes, self.crowd, self.curves = name, theme, lanes, crowd, curves
        self.health, self.beats = health, beats.split()
        self.toughness = KART_HEALTH[name] / FIRST_HEALTH
        self.damage = [share * danger * self.toughness for share in (0.9, 1.1)]

    def sectors(self):
        rng = random.Random(self.name)
        curves, turns = [], itertools.cycle(rng.sample(["left", "right"], 2))
        hardness = 0
        for i, beat in enumerate(self.beats):
            beat, _, boss_health = beat.partition(":")
            way = i / (len(self.beats) - 1)
            if beat == "horde":
                hardness = way
            record = {
                "level_id": self.name,
                "road_preset_id": f"road_{self.theme}_{self.lanes}",
                "modifier_health": round((self.health[0] + (self.health[1] - self.health[0]) * hardness) * (1 + WEAPONS_GROWTH * hardness), 2),
                "modifier_damage": round(self.damage[0] + (self.damage[1] - self.damage[0]) * hardness, 2),
            }
            boss_health, _, boss_danger = boss_health.partition("/")
            if boss_health:
                record["modifier_health"] = float(boss_health)
            if boss_danger:
                record["modifier_damage"] = round(float(boss_danger) * self.toughness, 2)
            if beat in BOSSES:
                yield {**record, "scene_name": f"sector_{self.theme}_boss", "boss_id": BOSSES[beat], **self.content("triumph", way, rng)}
                continue

            if not curves:
                curves = rng.sample(self.curves, len(self.curves))
            # The first and the last sector are straight; the last one is repeated behind the finish.
            curve = "straight" if i in (0, len(self.beats) - 1) else curves.pop()
            curve = next(turns) if curve == "turn" else curve
            yield {**record, "scene_name": f"sector_{self.theme}_{curve}", **self.content(beat, way, rng)}

    def content(self, beat, way, rng):
        sector = Sector(self, way, rng)
        if beat in MINI_BOSSES:
            sector.foes(walker=40).lay("health", "coins_01")
            sector.mini = MINI_BOSSES[beat]
        else:
            BEATS[beat](sector)

        content = {"mini_boss_id": sector.mini} if sector.mini else {}
        content |= {"enemy_preset_id": list(sector.enemies), "enemy_count": list(sector.enemies.values())}
        if sector.obstacles:
            masks, places = zip(*sorted(sector.obstacles, key=lambda row: row[1]))
            content |= {"obstacle_mask": masks, "obstacle_position": places}
        kinds, places = zip(*sector.pickups)
        return content | {"collectable_type": kinds, "collectable_position": places}


LEVELS = [
    Level("level_01", "desert", 3, 1.45, (1.0, 1.2), 1.4,
          "calm coins crowd crates rest horde coins push crowd loot rest horde crates coins rush crowd horde coins"),
    Level("level_02", "desert", 3, 1.3, (1.1, 1.5), 1.28,
          "calm crowd crates push horde coins rest ROBBER:2.4/1.1 jump crowd rush loot horde rest blocks crowd key horde coins"),
    Level("level_03", "desert", 3, 1.35, (1.3, 1.8), 1.33,
          "calm crowd bombs horde crates rest jump crowd coins loot rest BUGGY:1.9/1.52 coins horde trucks rest rush crowd horde coins"),
    Level("level_04", "desert", 3, 1.4, (1.6, 2.2), 1.0,
          "crowd crates horde trucks rest rush jump bombs crowd plans rest MECHANIC:3.3/2.0 coins horde blocks brutes rest jam gem rush horde coins"),
    Level("level_05", "desert", 3, 1.5, (2.0, 3.0), 0.8,
          "crowd rush blocks bombs horde rest robber:2.5 jump brutes trucks loot maze rest HOTROD:3.3/1.2 coins horde bombs key zoo jam horde gear rush coins"),

    Level("level_06", "frost", 3, 1.4, (2.3, 3.0), 1.1,
          "calm slime crowd horde crates rest rush push jump loot rest MECHANIC:5/2.2 coins slime horde blocks rest plans brutes horde coins"),
    Level("level_07", "frost", 3, 1.45, (2.7, 3.5), 0.78,
          "crowd slime tunnel push bombs horde rest blocks trucks crowd gem rest BUGGY:3.9/1.67 horde jump slime brutes rest loot rush horde coins"),
    Level("level_08", "frost", 4, 1.5, (3.1, 4.0), 0.6,
          "crowd rush horde crates slime rest jam robber2:2.6/0.4 coins push brutes crowd plans horde jump rest zoo maze loot rest MECHANIC2:7.2/1.65 rush horde coins"),
    Level("level_09", "frost", 3, 1.55, (3.6, 4.7), 0.5,
          "slime crowd tunnel bombs blocks horde rest brutes trucks crowd gem rest HOTROD:4.8/1.8 coins horde zoo maze key horde rest robber2:6.5/0.35 gear jump crowd coins"),

    Level("level_10", "night", 3, 1.5, (4.1, 5.2), 0.55,
          "crowd bombs holes horde slime rest blocks crowd rest MECHANIC2:5.6/1.8 coins brutes horde tunnel loot zoo trucks rest holes horde plans bombs horde coins"),
    Level("level_11", "night", 3, 1.55, (4.6, 5.9), 0.345,
          "crowd holes horde bombs push rest slime zoo crowd gem rest BUGGY:6.3/2.1 rush horde maze brutes tunnel horde rest robber2:7.8/0.16 loot holes zoo crowd coins"),
    Level("level_12", "night", 4, 1.6, (5.2, 6.7), 0.6,
          "crowd rush trucks blocks horde rest bombs mechanic2:5/0.9 plans slime crowd horde jump rest jam loot maze rest ROBBER2:21/0.7 horde coins bombs zoo gear horde coins"),
    Level("level_13", "night", 3, 1.6, (5.9, 7.6), 0.63,
          "slime crowd horde holes bombs rest maze zoo brutes tunnel gem rest HOTROD:10.5/1.9 coins horde trucks zoo rest mechanic2:12/0.5 plans holes loot horde crowd horde coins"),

    Level("level_14", "desert", 4, 1.7, (12.0, 16.0), 0.9,
          "crowd horde rest robber2:7.5/0.25 bombs jam loot crowd coins rest BUGGY:13/1.0 horde rest mechanic2:11/0.28 zoo plans jump horde brutes gear rest HOTROD:23/1.1 coins crowd gem horde coins"),

    # A level for development, with a little of everything.
    Level("level_demo", "desert", 3, 0.9, (0.5, 0.5), 0.3,
          "zoo blocks jump robber:0.5 trucks rest BUGGY:0.5/1.76 calm coins"),
]


def main():
    levels = []
    for level in LEVELS:
        rows = ",\n".join("      " + json.dumps(sector) for sector in level.sectors())
        levels.append(f'    "{level.name}": [\n{rows}\n    ]')
    # The name of another file can be given, to compare the results.
    out = Path(sys.argv[1]) if len(sys.argv) > 1 else OUT
    out.write_text('{\n  "data": {\n' + ",\n".join(levels) + "\n  }\n}\n")


if __name__ == "__main__":
    main()

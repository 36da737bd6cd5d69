"""Mixes ten seconds of a typical fight, with the volumes of the game's code, and prints which sounds can't be heard and whether the mix is too loud."""
import argparse
import re
from pathlib import Path

from measure import finished, load
from synth import RATE, dice, loudness, np, peak

BASE = 0.7  # the game's factor for all volumes
GAME = Path(__file__).resolve().parent.parent.parent / 'game'
ENGINE = 0.4  # the vehicles' engine volume
# For each sound: the second of its first start, and the seconds between two starts.
FIGHT = {
    'ability_machine_gun': (0, 0.11), 'ability_shot_gun': (0.4, 0.9), 'ability_rocket_launch': (0.7, 1.6),
    'ability_rocket_explosion_01': (1.3, 3.2), 'ability_rocket_explosion_02': (2.9, 3.2), 'ability_lightning': (1.0, 2.1),
    'ability_boomerang': (3, 0.4), 'ability_disco_ball_bounce': (2, 0.8), 'ability_saw_launch': (4, 4), 'ability_reload': (2.5, 3),
    'enemy_collision_01': (0.2, 0.43), 'enemy_collision_02': (0.5, 0.51), 'round_collectables_experience': (0.5, 0.13),
    'round_collectables_coins': (3.2, 0.9), 'round_obstacle_impact': (2.2, 3.1), 'vehicle_landing': (3.7, 5),
    'round_collectables_heal': (5.5, 20), 'ability_air_strike_explosion_01': (6.2, 0.7), 'round_incoming': (8, 20),
    'boss_shot': (7, 1.1), 'boss_shot_coming': (6.4, 20), 'boss_throw_coming': (5, 20), 'enemy_near_01': (4.6, 20),
}
GROUPS = {'music': 'music_', 'fight': ('ability_', 'enemy_', 'round_collectables_experience', 'round_collectables_coins')}
LOOPS = ('music_round', 'vehicle_engine_01', 'ability_aura')


def named(pattern, file):
    """Reads a value from the game's code by the name of a sound's file."""
    types = {code: name.removeprefix('sound_') for name, code in re.findall(r'Value = "(\w+)"\)\] (\w+)', (GAME / 'data/common/AudioType.cs').read_text())}
    return {types[code]: [float(value) for value in values] for code, *values in re.findall(pattern, (GAME / 'app/audio' / file).read_text())}


def volumes():
    table = named(r'AudioType\.(\w+)(?:,|\] = Music\("\w+",) ([\d.]+)', 'AudioRegistry.Sounds.cs')
    return lambda sound: table[sound][0]


def duck(parts, length):
    """Lowers music and guns while an important sound plays, as the game does."""
    gains = {'music': np.ones(length * RATE), 'fight': np.ones(length * RATE)}
    for name, (seconds, *shares) in named(r'\[AudioType\.(\w+)\] = new\(([\d.]+)f?, ([\d.]+)f?, ([\d.]+)', 'AudioDucking.cs').items():
        for s in parts[name][1] if name in parts else ():
            span = slice(s, s + round(seconds * RATE))
            for gain, share in zip(gains.values(), shares):
                gain[span] = np.minimum(gain[span], share)
    group = lambda name: next((g for g, begin in GROUPS.items() if name.startswith(begin)), None)
    return {name: (x * gains.get(group(name), 1), starts) for name, (x, starts) in parts.items()}


def play(length=10):
    rng, volume, parts = dice('fight'), volumes(), {}
    for name in (*FIGHT, *LOOPS):
        x = load(finished()[name])
        x = x.mean(axis=1) if x.ndim > 1 else x
        out = np.zeros(length * RATE)
        starts = []
        if name in LOOPS:
            from_here = 45 * RATE if name.startswith('music') else 0
            out[:] = np.resize(np.roll(x, -from_here), len(out))
            out *= ENGINE if 'engine' in name else volume(name)
        else:
            at, gap = FIGHT[name]
            while at < length - 0.2:
                start = round(at * RATE)
                speed = 1 + 0.04 * rng.uniform(-1, 1)
                y = np.interp(np.arange(0, len(x) - 1, speed), np.arange(len(x)), x)[:len(out) - start]
                out[start:start + len(y)] += volume(name) * y
                starts.append(start)
                at += gap * rng.uniform(0.85, 1.15)
        parts[name] = (BASE * out, starts)
    return duck(parts, length)


def bands(x):
    power = np.abs(np.fft.rfft(x * np.hanning(len(x)))) ** 2
    f = np.fft.rfftfreq(len(x), 1 / RATE)
    edges = 80 * 2 ** (np.arange(20) * 0.4)
    return np.array([power[(f >= a) & (f < b)].sum() + 1e-9 for a, b in zip(edges, edges[1:])])


if __name__ == '__main__':
    options = argparse.ArgumentParser(description=__doc__)
    options.add_argument('--save', type=Path, help='write the mix as a raw array')
    chosen = options.parse_args()
    parts = play()
    total = sum(x for x, _ in parts.values())
    print(f'all: {loudness(total)[0]:.1f} LUFS, peak {20 * np.log10(peak(total)):.1f} dB, over full scale {100 * np.mean(np.abs(total) > 1):.3f} %')
    print(f'{"":32}{"LUFS":>8}{"stands out by dB, in its best band":>38}')
    window = round(0.09 * RATE)
    for name, (x, starts) in parts.items():
        out = []
        for s in starts or range(0, len(x) - window, RATE // 3):
            if s + window < len(x):
                own, rest = bands(x[s:s + window]), bands((total - x)[s:s + window])
                heard = own > own.max() * 0.01
                out.append((10 * np.log10(own / rest))[heard].max())
        print(f'{name:32}{loudness(x)[0]:8.1f}{np.median(out):20.1f}   (least {min(out):.1f})')
    if chosen.save:
        np.save(chosen.save, total)

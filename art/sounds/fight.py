"""Plays ten crowded seconds with the volumes of README.md and tells what drowns and whether it clips."""
import argparse
import re
from fnmatch import fnmatch
from pathlib import Path

from measure import finished, load
from synth import RATE, dice, loudness, np, peak

BASE = 0.7  # the game's own factor on every volume
ENGINE = 0.4  # the vehicles' engine volume
# sound: (first second, seconds between, plays on one source that starts over)
FIGHT = {
    'ability_machine_gun': (0, 0.11, True), 'ability_shot_gun': (0.4, 0.9, True), 'ability_rocket_launch': (0.7, 1.6, True),
    'ability_rocket_explosion_01': (1.3, 3.2, False), 'ability_rocket_explosion_02': (2.9, 3.2, False), 'ability_lightning': (1.0, 2.1, False),
    'ability_boomerang': (3, 0.4, True), 'ability_disco_ball_bounce': (2, 0.8, True), 'ability_saw_launch': (4, 4, True), 'ability_reload': (2.5, 3, True),
    'enemy_collision_01': (0.2, 0.43, False), 'enemy_collision_02': (0.5, 0.51, False), 'round_collectables_experience': (0.5, 0.13, False),
    'round_collectables_coins': (3.2, 0.9, False), 'round_obstacle_impact': (2.2, 3.1, False), 'vehicle_landing': (3.7, 5, False),
    'round_collectables_heal': (5.5, 20, False), 'ability_air_strike_explosion_01': (6.2, 0.7, False), 'round_incoming': (8, 20, False),
    'boss_shot': (7, 1.1, False), 'boss_shot_coming': (6.4, 20, False), 'boss_throw_coming': (5, 20, False), 'enemy_near_01': (4.6, 20, False),
}
GROUPS = {'music': 'music_', 'fight': ('ability_', 'enemy_', 'round_collectables_experience', 'round_collectables_coins')}
LOOPS = ('music_round', 'vehicle_engine_01', 'ability_aura')


def rows(second_cell):
    for row in (Path(__file__).resolve().parent / 'README.md').read_text().splitlines():
        cells = [c.strip() for c in row.split('|')[1:-1]]
        if len(cells) == 4 and re.fullmatch(second_cell, cells[1]):
            yield cells


def volumes():
    table = {name: float(cells[1]) for cells in rows(r'[\d.]+') for name in re.split(r',\s*', cells[0])}
    return lambda sound: next(v for name, v in table.items() if fnmatch(sound, name))


def duck(parts, length):
    """Music and guns step back while something important sounds."""
    gains = {'music': np.ones(length * RATE), 'fight': np.ones(length * RATE)}
    for pattern, seconds, *shares in rows(r'[\d.]+ s'):
        for name, (_, starts) in parts.items():
            for s in starts if fnmatch(name, pattern) else ():
                span = slice(s, s + round(float(seconds[:-2]) * RATE))
                for gain, share in zip(gains.values(), shares):
                    gain[span] = np.minimum(gain[span], float(share))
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
            at, gap, one_source = FIGHT[name]
            while at < length - 0.2:
                start = round(at * RATE)
                if one_source:
                    out[start:] = 0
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

"""Makes the sounds: all of them, or those named. Needs numpy, scipy, fluidsynth with a General MIDI font, and ffmpeg."""
import argparse
import subprocess
from concurrent.futures import ProcessPoolExecutor
from pathlib import Path

import combat, interface, ride, score  # noqa: they fill the catalogue
from catalogue import SOUNDS
from synth import RATE, db, dice, finish, highpass, np, peak, round_and_round

HERE = Path(__file__).resolve().parent
RESOURCES = HERE.parent.parent / 'resources'
CEILING = db(-1.2)


def encode(x, quality):
    """Vorbis and back, because the codec moves the peaks a little."""
    channels = 1 if x.ndim == 1 else 2
    kind = ['-f', 'f32le', '-ar', str(RATE), '-ac', str(channels), '-i', '-']
    packed = subprocess.run(['ffmpeg', '-v', 'error', *kind, '-c:a', 'libvorbis', '-q:a', str(quality), '-fflags', '+bitexact', '-flags:a', '+bitexact', '-f', 'ogg', '-'],
                            input=x.astype('<f4').tobytes(), capture_output=True, check=True).stdout
    heard = subprocess.run(['ffmpeg', '-v', 'error', '-i', '-', '-f', 'f32le', '-'], input=packed, capture_output=True, check=True).stdout
    return packed, peak(np.frombuffer(heard, '<f4').astype(float).reshape(-1, channels))


def home(name):
    return RESOURCES / ('Music' if name.startswith('music_') else 'Sounds')


def make(name, folder):
    folder = folder or home(name)
    folder.mkdir(parents=True, exist_ok=True)
    create, takes, loop, top = SOUNDS[name]
    for take in range(takes):
        title = name + ('' if take == 0 else '_' + 'abcdefgh'[take])
        x = create(dice(title))
        if loop and x.ndim == 1:
            x = round_and_round(lambda y: highpass(y, 28, 2), x)
            x *= db(top) / peak(np.tile(x, 2))
        elif not loop:
            x = finish(x, top=top)
        quality = 7 if x.ndim > 1 else 9 if loop else 6  # loops: finer, or the codec opens the seam
        packed, highest = encode(x, quality)
        while highest > CEILING:
            x *= 0.995 * CEILING / highest
            packed, highest = encode(x, quality)
        (folder / f'{title}.ogg').write_bytes(packed)
    return name


if __name__ == '__main__':
    options = argparse.ArgumentParser(description=__doc__)
    options.add_argument('names', nargs='*', help='sounds to make; none means all')
    options.add_argument('--into', type=Path, help='another folder than the game\'s own')
    chosen = options.parse_args()
    names = chosen.names or list(SOUNDS)
    with ProcessPoolExecutor() as workers:
        for done in workers.map(make, names, [chosen.into] * len(names)):
            print(done)

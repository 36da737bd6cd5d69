"""Measures finished sounds: a table, and with --pictures a waveform and spectrogram of each."""
import argparse
import subprocess
from pathlib import Path

from synth import RATE, loudness, np, peak, weighted

RESOURCES = Path(__file__).resolve().parent.parent.parent / 'resources'


def finished():
    return {path.stem: path for folder in ('Sounds', 'Music') for path in sorted((RESOURCES / folder).glob('*.ogg'))}


def load(path):
    channels = int(subprocess.run(['ffprobe', '-v', 'error', '-show_entries', 'stream=channels', '-of', 'csv=p=0', str(path)], capture_output=True, text=True).stdout)
    raw = subprocess.run(['ffmpeg', '-v', 'error', '-i', str(path), '-f', 'f32le', '-'], capture_output=True, check=True).stdout
    x = np.frombuffer(raw, '<f4').astype(float)
    return x if channels == 1 else x.reshape(-1, channels)


def figures(x):
    mono = x if x.ndim == 1 else x.mean(axis=1)
    power = np.abs(np.fft.rfft(mono)) ** 2
    f = np.fft.rfftfreq(len(mono), 1 / RATE)
    share = lambda low, high: 100 * power[(f >= low) & (f < high)].sum() / power.sum()
    smooth = np.convolve(np.abs(mono), np.hanning(89) / 44, 'same')
    top = smooth.argmax()
    begin = np.nonzero(smooth > 0.1 * smooth[top])[0][0]
    near = np.nonzero(smooth > 0.8 * smooth[top])[0][0]
    step = np.abs(np.diff(mono))
    total, loudest = loudness(x)
    _, blow = loudness(x, 0.1)
    heard = np.abs(np.fft.rfft(weighted(mono)))
    return {'sec': len(mono) / RATE, 'LUFS': total, 'max.4s': loudest, 'max.1s': blow, 'peak': 20 * np.log10(peak(x)),
            'DC%': 100 * abs(mono.mean()), 'first%': 100 * abs(mono[0]), 'last%': 100 * abs(mono[-1]),
            'attack': 1000 * (near - begin) / RATE, 'centre': (heard * f).sum() / heard.sum(),
            '<150': share(0, 150), '<600': share(150, 600), '<2.5k': share(600, 2500), '<6k': share(2500, 6000), '>6k': share(6000, 30000),
            'seam': abs(mono[0] - mono[-1]) / np.percentile(step, 99)}


def picture(files, target, columns=4):
    import matplotlib
    matplotlib.use('Agg')
    import matplotlib.pyplot as plt
    rows = -(-len(files) // columns)
    _, axes = plt.subplots(rows * 2, columns, figsize=(columns * 4.6, rows * 3.2), squeeze=False, gridspec_kw={'height_ratios': [1, 2] * rows})
    for cell in axes.flat:
        cell.axis('off')
    for i, path in enumerate(files):
        x = load(path)
        x = x if x.ndim == 1 else x.mean(axis=1)
        wave, spectrum = axes[i // columns * 2][i % columns], axes[i // columns * 2 + 1][i % columns]
        wave.axis('on')
        wave.plot(np.arange(len(x)) / RATE, x, lw=0.4)
        wave.set(ylim=(-1, 1), xlim=(0, len(x) / RATE), yticks=[], xticks=[])
        wave.set_title(path.stem, fontsize=9)
        spectrum.axis('on')
        size = 1024 if len(x) < 4 * RATE else 4096
        spectrum.specgram(np.pad(x, size // 2) + 1e-7, NFFT=size, Fs=RATE, noverlap=size * 7 // 8, vmin=-130, vmax=-35, cmap='magma')
        spectrum.set(yscale='symlog', ylim=(40, 16000), yticks=[100, 300, 1000, 3000, 10000], yticklabels=['.1', '.3', '1', '3', '10'])
        spectrum.tick_params(labelsize=7)
    plt.tight_layout(pad=0.3)
    plt.savefig(target, dpi=75)


if __name__ == '__main__':
    options = argparse.ArgumentParser(description=__doc__)
    options.add_argument('files', nargs='*', type=Path, help='none means all')
    options.add_argument('--pictures', type=Path, help='picture to write')
    chosen = options.parse_args()
    files = chosen.files or list(finished().values())
    for i, path in enumerate(files):
        row = figures(load(path))
        if i == 0:
            print(f'{"":32}' + ''.join(f'{k:>8}' for k in row))
        print(f'{path.stem:32}' + ''.join(f'{v:8.2f}' if abs(v) < 100 else f'{v:8.0f}' for v in row.values()))
    if chosen.pictures:
        picture(files, chosen.pictures)

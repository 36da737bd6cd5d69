"""Turns the drawings into pictures in ../../resources/Icons: two atlases (large pictures that contain many small ones), some
separate files, and atlas.json, which says where everything is. The large versions of icons have an atlas of their own, because
the first screens don't need them. Needs rsvg-convert, ffmpeg, python3-numpy and python3-pil."""
import json
import re
import subprocess
from concurrent.futures import ThreadPoolExecutor
from io import BytesIO
from pathlib import Path

import numpy as np
from PIL import Image

HERE = Path(__file__).resolve().parent
OUT = HERE.parent.parent / 'resources' / 'Icons'
SCALE = 0.75          # pixels per canvas unit: the screen is 1080 wide, the canvas 1440
SIDE, PADDING = 4096, 4
ATLASES = 'atlas.qoi', 'atlas_large.qoi'
RULES = json.loads((HERE / 'slices.json').read_text())
# Pictures that are drawn at a single size, in canvas units; True means a file of its own instead of the atlas.
FLAT = {'slots': (160, False), 'drivers': (300, False), 'chests': (None, True)}


def raster(svg, width, height):
    png = subprocess.run(['rsvg-convert', '-w', str(width), '-h', str(height)], input=svg.encode(), capture_output=True, check=True).stdout
    pixels = np.asarray(Image.open(BytesIO(png)).convert('RGBA')).astype('f4')
    pixels[..., :3] *= pixels[..., 3:] / 255
    return (pixels + .5).astype('u1')


def pixels(size, sharp=1):
    return max(1, round(size * SCALE * sharp))


def jobs():
    """Lists all pictures: (section, name, drawing, canvas size, largest drawn size or 0, atlas or None for a file of its own, further data)."""
    for name, facts in RULES['surfaces'].items():
        colours = facts.get('colours', {})
        drawn = re.sub('(?<=#)[0-9a-f]{6}', lambda old: colours.get(old[0], old[0]), (HERE / f'surfaces/{facts.get("of", name)}.svg').read_text())
        yield 'surfaces', name, drawn, facts['size'], 0, None if 'own' in facts else ATLASES[0], facts
    arts = RULES['icons']['art']
    for kinds, names in RULES['icons']['arts_needed'].items():
        for name in names:
            plain = (HERE / f'icons/{name}.svg').read_text()
            for i, kind in enumerate(sorted(kinds, key=lambda k: arts[k]['up_to'])):
                art = arts[kind]                     # an icon's outline has the same thickness at every size
                drawn = plain.replace('stroke-width="8.23725"', f'stroke-width="{art["outline"]}"') \
                    .replace('stroke-width="3.2949"', f'stroke-width="{art["inner"]}"').replace('translate(0 3.0)', f'translate(0 {art["drop"]})')
                yield 'icons', name, drawn, [art['up_to']] * 2, art['up_to'], None if kind == 'x' else ATLASES[kind == 'l' and i > 0], {}
    for folder, (size, own) in FLAT.items():
        for file in sorted((HERE / folder).glob('*.svg')):
            svg = file.read_text()
            yield folder, file.stem, svg, [size] * 2 if size else natural(svg), 0, None if own else ATLASES[0], {}
    for name in ('logo', 'emblem'):
        svg = (HERE / f'{name}.svg').read_text()
        yield 'titles', name, svg, natural(svg), 0, None, {}


def natural(svg):
    head = svg[:svg.index('>')]
    return [int(head.split(f' {side}="')[1].split('"')[0]) for side in ('width', 'height')]


def place(sizes):
    """Arranges rectangles in rows, the highest first. Returns their places and the total height."""
    spots, x, y, shelf = {}, 0, 0, 0
    for i, (w, h) in sorted(enumerate(sizes), key=lambda p: (-p[1][1], -p[1][0], p[0])):
        w, h = w + 2 * PADDING, h + 2 * PADDING
        if x + w > SIDE:
            x, y, shelf = 0, y + shelf, 0
        shelf = max(shelf, h)
        spots[i] = x + PADDING, y + PADDING
        x += w
    if y + shelf > SIDE:
        raise SystemExit(f'the atlas is full: {y + shelf} rows')
    return spots, y + shelf


def main():
    OUT.mkdir(parents=True, exist_ok=True)
    for old in OUT.glob('*.png'):
        if not old.stem.startswith('vehicle_'):  # the models' portraits
            old.unlink()
    todo = list(jobs())
    with ThreadPoolExecutor() as workers:
        drawn = list(workers.map(lambda j: raster(j[2], *(pixels(side, j[6].get('sharp', 1)) for side in j[3])), todo))
    spots, atlases = {}, {}
    for file in ATLASES:
        inside = [i for i, job in enumerate(todo) if job[5] == file]
        places, height = place([drawn[i].shape[1::-1] for i in inside])
        spots |= {i: places[k] for k, i in enumerate(inside)}
        atlases[file] = np.zeros((height, SIDE, 4), 'u1')
    table = {}
    for i, (section, name, _, size, up_to, atlas, facts) in enumerate(todo):
        picture = drawn[i]
        h, w = picture.shape[:2]
        entry = table.setdefault(section, {}).setdefault(name, {'size': size, **{k: v for k, v in facts.items() if k not in ('own', 'sharp', 'of', 'colours')}, 'arts': []})
        entry['size'] = size
        art = {'up_to': up_to} if up_to else {}
        if atlas is None:
            file = f'{name}.png' if not up_to else f'{name}_large.png'
            Image.fromarray(picture).save(OUT / file)
            art |= {'file': file, 'at': [0, 0, w, h]}
        else:
            x, y = spots[i]
            atlases[atlas][y - PADDING:y + h + PADDING, x - PADDING:x + w + PADDING] = np.pad(picture, ((PADDING, PADDING), (PADDING, PADDING), (0, 0)), 'edge')
            art |= ({} if atlas == ATLASES[0] else {'file': atlas}) | {'at': [x, y, w, h]}
        entry['arts'].append(art)
    for file, picture in atlases.items():
        # Saved as QOI, because the game loads these pictures at its start, and four times as fast as PNG.
        subprocess.run(['ffmpeg', '-y', '-v', 'error', '-f', 'rawvideo', '-pix_fmt', 'rgba', '-s', f'{SIDE}x{len(picture)}', '-i', '-', OUT / file],
                       input=picture.tobytes(), check=True)
    rows = [f'"atlas": "{ATLASES[0]}"', f'"scale": {SCALE}']
    for section, entries in table.items():
        rows.append(f'"{section}": {{\n' + ',\n'.join(f' "{n}": {json.dumps(e)}' for n, e in entries.items()) + '\n}')
    for copied in ('grades', 'ids'):
        rows.append(f'"{copied}": {json.dumps(RULES[copied])}')
    (OUT / 'atlas.json').write_text('{\n' + ',\n'.join(rows) + '\n}\n')
    print(f'{len(todo)} pictures, {len(spots)} of them in atlases of {" and ".join(str(len(picture)) for picture in atlases.values())} rows')


if __name__ == '__main__':
    main()

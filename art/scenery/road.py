"""Draws the textures of road and ground, and builds the arch over the finish and road markers.

lanes_<landscape>_<3|4>.png covers the road's full width and 10 m of its length, then repeats.
ground_<landscape>.png covers 40 x 40 m. road.json contains the colours beside the road."""
import json, math, os, random

import numpy as np

from common import *
from lib import mix

LANDSCAPES = (DESERT, FROST, NIGHT)


class Sheet:
    """A repeating picture. Coordinates are metres; it is drawn four times larger and then reduced."""
    def __init__(self, wide, long, colour, pixels=1024, fine=2):
        self.scale, self.fine = np.array([pixels / wide, pixels / long]) * fine, fine
        self.size = pixels * fine
        self.data = np.empty((self.size, self.size, 3), 'f4')
        self.data[:] = rgb(colour)

    def fill(self, corners, colour):
        """Fills a convex polygon, whose corners are listed counter-clockwise. It continues at the opposite edge."""
        p = np.array(corners) * self.scale
        low, high = np.floor(p.min(0)).astype(int), np.ceil(p.max(0)).astype(int)
        x, y = np.meshgrid(np.arange(low[0], high[0] + 1), np.arange(low[1], high[1] + 1))
        inside = np.ones(x.shape, bool)
        for a, b in zip(p, np.roll(p, -1, 0)):
            inside &= (b[0] - a[0]) * (y + .5 - a[1]) - (b[1] - a[1]) * (x + .5 - a[0]) >= -.5
        self.data[y[inside] % self.size, x[inside] % self.size] = rgb(colour)

    def save(self, path, flat=1):
        """Saves the picture, with `flat` times fewer rows, because a road is seen at a low angle."""
        from stage import save_png
        n, high = self.size // self.fine, self.fine * flat
        save_png(path, self.data.reshape(n // flat, high, n, self.fine, 3).mean((1, 3)))


def rgb(colour):
    return [int(colour.lstrip('#')[i:i + 2], 16) / 255 for i in (0, 2, 4)]


def lanes(look, count, path):
    wide, chance = 5 * count, random.Random(count)
    sheet = Sheet(wide, 10, look.road)

    def stripe(x, y, w, long, colour):
        a, b, c, d = (chance.uniform(-.05, .05) for _ in range(4))
        sheet.fill([(x - w / 2, y + a), (x + w / 2, y + b), (x + w / 2, y + long + c), (x - w / 2, y + long + d)], colour)

    for i in range(2 * count):                                   # slabs that differ only slightly
        for j in range(4):
            sheet.fill([(i * 2.5, j * 2.5), (i * 2.5 + 2.5, j * 2.5), (i * 2.5 + 2.5, j * 2.5 + 2.5), (i * 2.5, j * 2.5 + 2.5)],
                       mix(look.road, look.road_dark, chance.random() * .32))
    for i in range(1, count):
        stripe(i * 5, 2.8, .34, 4.5, look.line)
    for x in (.55, wide - .55):
        stripe(x, chance.uniform(0, 4), .28, 9.2, look.edge)
    sheet.save(path, 4)


def ground(look, path, n=8, size=40):
    """A ground texture of flat areas, 3 to 8 m wide."""
    chance, step = random.Random(5), size / n
    sheet = Sheet(size, size, look.base)
    knot = [[((i + chance.uniform(-.3, .3)) * step, (j + chance.uniform(-.3, .3)) * step) for j in range(n)] for i in range(n)]
    at = lambda i, j: (knot[i % n][j % n][0] + i // n * size, knot[i % n][j % n][1] + j // n * size)
    for i in range(n):
        for j in range(n):
            a, b, c, d = at(i, j), at(i + 1, j), at(i + 1, j + 1), at(i, j + 1)
            for face in (((a, b, c), (a, c, d)) if (i + j) % 2 else ((a, b, d), (b, c, d))):
                t = .5 + .28 * np.sin(i * .785 + 1) * np.cos(j * .785) + chance.uniform(-.26, .26)
                sheet.fill(face, mix(look.dark, look.base, t / .55) if t < .55 else mix(look.base, look.light, (t - .55) * 1.5))
    sheet.save(path)


def extras(folder):
    table = {}
    for look in LANDSCAPES:
        for count in (3, 4):
            lanes(look, count, os.path.join(folder, 'lanes_%s_%d.png' % (look.name, count)))
        ground(look, os.path.join(folder, 'ground_%s.png' % look.name))
        table[look.name] = dict(road=look.road[1:], road_side=look.road_dark[1:], ground=look.base[1:], ground_side=look.curb[1:],
                                lane_texture_metres=10, ground_texture_metres=40)
    with open(os.path.join(folder, 'road.json'), 'w') as out:
        out.write('{\n' + ',\n'.join('  "%s": %s' % (n, json.dumps(t)) for n, t in table.items()) + '\n}\n')


# ------------------------------------------------------------------ models
def finish_arch(m, half):
    """The arch over the finish: two towers of scrap with a chequered board, the same from both sides."""
    for q in m.sides():
        x = half + 1.5
        m.box(x, 0, .35, 2.7, 2.9, .9, '#7C7488', .12, top=(.85, .85))
        for i in range(3):
            tyre(m, x, 0, .95 + i * .345, (RED, BONE, RED)[i])
        for dx in (-.6, .6):
            for dy in (-.6, .6):
                m.box(x + dx, dy, 4.6, .26, .26, 7.2, '#5C6474', .03)
        for i in range(3):
            for y in (-.6, .6):
                m.box(x, y, 2.9 + i * 1.9, 1.9, .14, .2, '#8592A0', 0, r=(0, 48 if i % 2 else -48, 0))
        m.box(x, 0, 8.4, 1.9, 1.9, .5, YELLOW, .08)
        m.hull([(x + a, b, 8.6) for a in (-.7, .7) for b in (-.7, .7)] + [(x, 0, 10.1)], RED, .06)
        m.tube([(x, 0, 9.9), (x, 0, 12.2)], .09, DARK, 5)
        m.sheet([(0, -.55), (1.9, -.3), (1.2, .05), (1.9, .45), (0, .6)], ORANGE, x + .05, 0, 11.5, .12)
        m.cyl(x - 1.5, 0, 5.6, .34, .5, '#5C6474', 8, b=.03)
        m.cyl(x - 1.5, 0, 5.25, .3, .24, '#FFE9A0', 8, b=0, glow=True)
    wide, rows = 2 * half + 1.4, 3
    m.box(0, 0, 7.2, wide + .6, .5, 2.5, DARK, .1)
    n = round(wide / .74)
    for y in (-.28, .28):
        m.box(0, y, 7.2, wide, .06, 2.1, '#FFF6E0', 0, foot=0)
        for i in range(n):
            for j in range(rows):
                if (i + j) % 2:
                    m.box((i - (n - 1) / 2) * wide / n, y * 1.12, 7.2 + (j - 1) * .7, wide / n, .05, .7, INK, 0, foot=0, chance=0)
    m.cyl(0, 0, 9.2, 1.35, .7, BRASS, 9, axis='y', b=.08)
    for i in range(9):
        a = i * .698
        m.box(1.42 * math.sin(a), 0, 9.2 + 1.42 * math.cos(a), .5, .6, .44, BRASS, 0, r=(0, math.degrees(a), 0))
    m.cyl(0, 0, 9.2, .8, .86, INK, 9, axis='y', b=0)
    m.cyl(0, 0, 9.2, .42, 1.0, YELLOW, 7, axis='y', b=0)


THINGS = {
    'finish_arch_3': lambda m: finish_arch(m, 7.5),
    'finish_arch_4': lambda m: finish_arch(m, 10),
}

"""Draws the picture behind the loading bar, for a screen of 1080 × 2400: the player's kart, chased by enemies.

blender -b --python poster.py"""
import math
import os
import subprocess
import sys

import bpy
import numpy as np

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE)
from sheet import Sheet, lin

RESOURCES = os.path.join(HERE, '..', '..', 'resources')
MODELS = os.path.join(RESOURCES, 'Models')
SKY, BANDS, SUN, GLARE = '#F26A26', ('#F47A2C', '#F98F35', '#FDA646', '#FFBE62'), '#FFD57A', '#FFEDB4'
ROAD, LINE, SAND, DUST = '#6F625C', '#F0DC9A', '#D97B3C', ('#D98A48', '#FFE7B8')


def flat(sheet, points, colour, material='glow'):
    """A flat upright or horizontal area of a single colour."""
    points = np.array(points, dtype='f')
    fan = np.array([(0, i, i+1) for i in range(1, len(points)-1)])
    return sheet.mesh(points, fan, [(*lin(colour), 1)]*len(fan)*3, material)


def disc(sheet, x, y, z, radius, colour):
    flat(sheet, [(x+radius*math.cos(a), y, z+radius*math.sin(a)) for a in np.linspace(0, 2*math.pi, 48, endpoint=False)], colour)


def puff(sheet, x, y, z, radius, seed):
    bpy.ops.mesh.primitive_ico_sphere_add(subdivisions=2, radius=radius, location=(0, 0, 0))
    ball = bpy.context.object
    points = np.array([v.co[:] for v in ball.data.vertices])
    faces = np.array([p.vertices[:] for p in ball.data.polygons])
    bpy.data.objects.remove(ball)
    chance = np.random.default_rng(seed)
    points *= 1+chance.uniform(-.06, .06, (len(points), 1))
    # Coloured directly, because dust is bright throughout and has no shadow.
    corners = points[faces]
    up = np.cross(corners[:, 1]-corners[:, 0], corners[:, 2]-corners[:, 0])
    light = np.clip(.5+.5*(up/np.linalg.norm(up, axis=1, keepdims=True)) @ (-.35, -.25, .9), 0, 1)[:, None]
    colours = lin(DUST[0])*(1-light)+lin(DUST[1])*light
    sheet.mesh(points+(x, y, z), faces, [(*c, 1) for c in np.repeat(colours, 3, 0)], 'glow')


def main():
    sheet = Sheet()
    model = lambda name: os.path.join(MODELS, name+'.glb')
    # The sky: bands of colour, with the sun behind everything.
    flat(sheet, [(-400, 300, -100), (400, 300, -100), (400, 300, 500), (-400, 300, 500)], SKY)
    for i, colour in enumerate(BANDS):
        top = 150-i*33
        flat(sheet, [(-400, 299-i, -100), (400, 299-i, -100), (400, 299-i, top+22), (-400, 299-i, top-14)], colour)
    disc(sheet, 22, 290, 132, 84, SUN)
    disc(sheet, 18, 289, 128, 60, GLARE)

    flat(sheet, [(-300, -60, 0), (300, -60, 0), (300, 280, 0), (-300, 280, 0)], SAND, 'paint')
    flat(sheet, [(-6, -60, .02), (6, -60, .02), (6, 280, .02), (-6, 280, .02)], ROAD, 'paint')
    for side in (-2.6, 2.6):
        for y in range(-12, 120, 7):
            flat(sheet, [(side-.16, y, .04), (side+.16, y, .04), (side+.16, y+3, .04), (side-.16, y+3, .04)], LINE, 'paint')

    sheet.put(model('desert/mountain_c'), -62, 150, -1, 20, 3.2)
    sheet.put(model('desert/mountain_a'), 66, 160, -1, 200, 2.6)
    sheet.put(model('desert/spire_a'), -13, 52, 0, 40, 1.05)
    sheet.put(model('desert/cactus_arm'), -4.6, 4.5, 0, 10, 1.2)
    sheet.put(model('desert/rock_a'), -3.7, -4, 0, 50, .8)
    sheet.put(model('desert/rock_b'), 4.2, -3.5, 0, 130, .8)

    sheet.put(model('bosses/boss_skin_hot_road'), 1.25, 11, 1.3, 5, 1.62)
    sheet.put(model('vehicles/vehicle_02')+'+platform_1='+model('weapons/machine_gun'), 0, -.6, .9, -7, 1.1)
    for i, (x, y, z, r) in enumerate([(-2.9, 4, .5, .8), (-2.2, 4.4, 1.1, .7), (-3.6, 5, 1.1, 1.), (-1.7, 3.8, .3, .5), (-4.4, 5.6, .6, .9),
                                      (3., 4.2, .5, .8), (3.7, 4.8, 1.2, .9), (2.2, 3.8, .3, .55), (4.5, 5.4, .7, 1.1), (5., 6.4, 1.6, .9)]):
        puff(sheet, x, y, z, r, i)
    out = os.path.join(RESOURCES, 'Misc', 'loading.png')
    small = '--draft' in sys.argv
    sheet.render(out, 270 if small else 1080, 600 if small else 2400, ((.5, -13.5, 1.3), (.35, 0, 3.75), 52), sun=(-128, 38), samples=8 if small else 48)
    # Saved as QOI, because the game reads this picture at its very start, and four times as fast as PNG.
    subprocess.run(['ffmpeg', '-y', '-v', 'error', '-i', out, '-pix_fmt', 'rgba', out.replace('.png', '.qoi')], check=True)
    os.remove(out)


if __name__ == '__main__': main()

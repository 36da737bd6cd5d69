"""The vehicles' pictures for their cards, with a gun on top and an outline like the icons.

blender -b --python portraits.py                    # into ../../resources/Icons
blender -b --python portraits.py -- vehicle_01      # only these
"""
import math
import os
import sys

import numpy as np

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
from sheet import Sheet, finish, save
from reader import Scene

RESOURCES = os.path.join(os.path.dirname(os.path.abspath(__file__)), '../../resources')
SIZE, OUTLINE = 320, 5
INK = np.array([0x10, 0x19, 0x1f])/255
YAW, TILT = -38, math.radians(24)
AWAY = np.array([0, -math.cos(TILT), math.sin(TILT)])*60
UP = np.array([0, math.sin(TILT), math.cos(TILT)])


def grow(alpha, radius):
    """Makes a shape larger by this much on all sides."""
    out = alpha.copy()
    reach = int(math.ceil(radius))
    for y in range(-reach, reach+1):
        for x in range(-reach, reach+1):
            cover = np.clip(radius+.5-math.hypot(x, y), 0, 1)
            if cover > 0: out = np.maximum(out, np.roll(alpha, (y, x), (0, 1))*cover)
    return out


def light(name, size, centre, across, samples):
    model = f'{RESOURCES}/Models/vehicles/{name}.glb'
    gun = f'+platform_1={RESOURCES}/Models/weapons/machine_gun.glb' if 'platform_1' in Scene(model).names else ''
    sheet = Sheet()
    sheet.scene.render.film_transparent = True
    sheet.put(model+gun, yaw=YAW)
    return sheet.light('/tmp/portrait', size, size, (centre+AWAY, centre, None, across), samples=samples)


def portrait(name):
    # First render quickly at low quality to find the vehicle's place and size.
    wide, few = 16., 128
    seen = np.argwhere(light(name, few, np.zeros(3), wide, 1)[..., 3] > 0)
    (low, left), (high, right) = seen.min(0), seen.max(0)+1
    x, y = ((left+right)/2/few-.5)*wide, ((low+high)/2/few-.5)*wide
    across = max(high-low, right-left)/few*wide*SIZE/(SIZE-2*OUTLINE-4)
    pixels = light(name, SIZE, np.array([x, 0, 0])+UP*y, across, 64)
    alpha = pixels[..., 3:]
    colour = finish(pixels[..., :3]/np.maximum(alpha, 1e-4))
    shape = grow(alpha[..., 0], OUTLINE)[..., None]
    # The game expects colours that are multiplied by alpha.
    save(np.concatenate((colour*alpha+INK*(shape-alpha).clip(0), shape), 2), f'{RESOURCES}/Icons/{name}.png')


wanted = sys.argv[sys.argv.index('--')+1:] if '--' in sys.argv else []
for name in wanted or [f'vehicle_{number:02}' for number in range(1, 7)]:
    portrait(name)

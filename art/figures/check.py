"""Checks the finished files and lists what is wrong. Needs numpy: python3 check.py, or blender -b --python check.py"""
import os
import re
import sys

import numpy as np

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE)
from reader import Scene

MODELS = os.path.join(HERE, '..', '..', 'resources', 'Models')
NAME = re.compile(r'[a-z]+[a-z0-9]*(_[a-z0-9]+)*$')
MOUNT = re.compile(r'(muzzle|platform|ejector|shell|exhaust|smoke|throw)(_\d)?$|aim$|shield$|stand$|wheel_\w+$')
LOOPS = ('run', 'walk', 'idle')
WHEELS = 'wheel_front_left wheel_front_right wheel_rear_left wheel_rear_right'
AFOOT = 'hips body thigh_left thigh_right arm_left arm_right'
GUN = 'turret barrel muzzle ejector shell aim'

# For each kind of file: names, most triangles, required nodes, required clips, whether it stands on the ground.
RULES = [
    (r'weapons/.*_far', 600, '', '', False),
    (r'.*_far', 4700, '', '', True),
    (r'vehicles/vehicle_\d\d', 12000, 'body platform_1 ejector_1 '+WHEELS, 'idle', True),
    (r'vehicles/.*_wreck', 12000, 'body smoke_1', 'idle', True),
    (r'weapons/(machine|rail|super|shot).*gun(_evolved)?', 1800, GUN, 'attack', True),
    (r'weapons/.*', 1500, '', '', False),
    (r'enemies/walker_\d', 1800, AFOOT+' head forearm_left shin_left aim', 'run walk hit fall', True),
    (r'enemies/(pusher|wet|bomber)', 2600, AFOOT+' head aim', 'run walk hit fall', True),
    (r'enemies/vehicle_large_\d', 14000, 'body '+WHEELS, 'run walk hit fall', True),
    (r'bosses/boss_(skin|mini)_.*_wreck', 14000, 'body smoke_1', 'idle', True),
    (r'bosses/boss_(skin|mini)_.*', 14000, 'body turret barrel muzzle_1 throw_1 shield wheel_rear_left wheel_rear_right', 'run throw attack', True),
    (r'bosses/.*', 2600, 'body', '', False),
    (r'pickups/.*', 1600, 'body', 'idle', True),
    (r'hangar/hangar', 14000, 'room turntable stand', 'idle', False),
    (r'hangar/chest_\d', 5000, 'body lid', 'idle open', True)]


def solids(index, position):
    """Finds triangles that belong together because they share corners."""
    _, place = np.unique(np.round(position, 4), axis=0, return_inverse=True)
    place = place.ravel()
    root = np.arange(place.max()+1)
    corners = place[index]
    while True:
        low = root[corners].min(1)
        new = root.copy()
        for k in range(3): np.minimum.at(new, corners[:, k], low)
        new = new[new]
        if (new == root).all(): return root[corners[:, 0]]
        root = new


def faults(scene, rule):
    _, most, nodes, clips, stands = rule
    d, names = scene.document, scene.names
    for name in names:
        if not NAME.match(name): yield f'name {name}'
        if names.count(name) > 1: yield f'{name} twice'
    for name in nodes.split():
        if name not in names: yield f'no node {name}'
    for node in scene.nodes:
        if 'mesh' not in node and not node.get('children') and not MOUNT.match(node['name']): yield f"stray node {node['name']}"
    for key in ('images', 'textures', 'cameras', 'skins'):
        if d.get(key): yield f'has {key}'
    if {m['name'] for m in d['materials']} - {'paint', 'glow'}: yield 'materials'
    total, opens = 0, []
    for name, material, index, position, normal, colour in scene.pieces():
        total += len(index)
        a, b, c = (position[index[:, k]] for k in range(3))
        turn = np.cross(b-a, c-a)
        area = np.linalg.norm(turn, axis=1)
        if (area < 1e-9).any(): yield f'{name}: triangles without area'
        facing = (turn*normal[index[:, 0]]).sum(1)/np.maximum(area, 1e-12)/np.linalg.norm(normal[index[:, 0]], axis=1)
        if (facing < .9).any(): yield f'{name}: {(facing < .9).sum()} normals off their face'
        group, middle = solids(index, position), (a+b+c)/3
        for g in np.unique(group):
            s = group == g
            if s.sum() < 8: continue
            centre = (middle[s]*area[s, None]).sum(0)/area[s].sum()
            if ((middle[s]-centre)*turn[s]).sum() < 0: yield f'{name}: a solid inside out near {centre.round(2)}'
        if colour.shape[1] != 4: yield f'{name}: COLOR_0 without alpha'
        if material == 'paint': opens.append(colour[:, 3])
    if total > most: yield f'{total} triangles, at most {most}'
    if opens and (np.concatenate(opens).max() < .7 or (total > 100 and np.ptp(np.concatenate(opens)) < .1)): yield 'no occlusion in alpha'
    low, high = (np.array([f(p[3], 0) for p in scene.pieces()]) for f in (np.min, np.max))
    low, high = low.min(0), high.max(0)
    if stands and abs(low[1]) > .07: yield f'stands at {low[1]:.2f} m'
    if stands and (abs(low+high)/2 > .25*(high-low)+.2)[[0, 2]].any(): yield f'pivot off the middle: {((low+high)/2).round(2)}'
    for clip in clips.split():
        if clip not in scene.clips: yield f'no clip {clip}'
    for clip, tracks in scene.clips.items():
        if not tracks: yield f'{clip} moves nothing'
        for (i, path), (times, values) in tracks.items():
            if times[0] != 0 or abs(times[-1]*24-round(times[-1]*24)) > 1e-3: yield f'{clip}: times'
            gap = abs(abs(values[0] @ values[-1])-1) if path == 'rotation' else abs(values[0]-values[-1]).max()
            if clip in LOOPS and gap > 1e-3: yield f'{clip}: {names[i]} {path} does not close'


def main():
    count = size = bad = 0
    for folder in sorted({re.match(r'(\w+)/', r[0]).group(1) for r in RULES if '/' in r[0]}):
        for file in sorted(os.listdir(os.path.join(MODELS, folder))):
            name = f'{folder}/{file[:-4]}'
            rule = next((r for r in RULES if re.fullmatch(r[0], name)), None)
            scene = Scene(os.path.join(MODELS, folder, file))
            count, size = count+1, size+scene.size
            for fault in faults(scene, rule) if rule else ['no rule for this file']:
                bad += 1
                print(f'{name}: {fault}')
    print(f'{count} files, {size/2**20:.1f} MB, {bad} faults')
    return bad > 0


if __name__ == '__main__': sys.exit(main())

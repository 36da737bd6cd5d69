"""Builds all figures.

blender -b --python build.py                      everything, into ../../resources/Models
blender -b --python build.py -- enemies walker_1  only what is named like this
"""
import multiprocessing
import os
import sys
import traceback

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE)

import bosses, enemies, glb, hangar, pickups, vehicles, weapons, wreck
from lib import Model

OUT = os.path.join(HERE, '..', '..', 'resources', 'Models')

# folder: table, stands on the ground, has far copies, has wrecks
SETS = [('vehicles', vehicles.VEHICLES, True, False, True), ('weapons', weapons.WEAPONS, False, False, False),
        ('enemies', enemies.ENEMIES, True, True, False), ('bosses', bosses.BOSSES, True, False, True),
        ('bosses', bosses.LEFT_BEHIND, False, False, False), ('pickups', pickups.PICKUPS, False, False, False),
        ('hangar', hangar.HANGAR, False, False, False)]


def make(entry, seed, stands, far=False):
    build, size, _, *settings = entry
    model = Model(seed, far, size)
    build(model, **(settings[0] if settings else {}))
    if stands: model.settle()
    return model


def job(task):
    """one file; gives a line for the list"""
    folder, name, kind = task
    table, stands = next((t, s) for f, t, s, _, _ in SETS if f == folder and name in t)
    entry, seed = table[name], 1+list(table).index(name)
    try:
        model, clips = make(entry, seed, stands, kind == 'far'), entry[2]
        if kind == 'wreck': model, clips = wreck.wreck(model), wreck.BURN
        file = os.path.join(OUT, folder, name+('_'+kind if kind else '')+'.glb')
        triangles = glb.write(model, file, clips, ground=stands)
        return f'{folder}/{os.path.basename(file)}: {triangles} triangles, {os.path.getsize(file)//1024} KB'
    except Exception: return f'FAILED {folder}/{name} {kind}\n{traceback.format_exc()}'


def main(wanted):
    tasks = [(folder, name, kind) for folder, table, _, far, wrecks in SETS for name in table
             for kind in ['']+['far']*far+['wreck']*wrecks if not wanted or any(w in f'{folder}/{name}' for w in wanted)]
    for folder, *_ in SETS: os.makedirs(os.path.join(OUT, folder), exist_ok=True)
    with multiprocessing.get_context('fork').Pool() as pool: lines = pool.map(job, tasks, 1)
    print('\n'.join(lines))
    return any(line.startswith('FAILED') for line in lines)


if __name__ == '__main__': sys.exit(main(sys.argv[sys.argv.index('--')+1:] if '--' in sys.argv else []))

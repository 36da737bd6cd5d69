"""Builds the models of vehicles, weapons, enemies, bosses, pickups and the hangar.

blender -b --python build.py                      everything, into ../../resources/Models
blender -b --python build.py -- enemies walker_1  only a part"""
import multiprocessing
import os
import sys
import traceback

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE)

import bosses, enemies, glb, hangar, pickups, vehicles, weapons, wreck
from lib import Model

OUT = os.path.join(HERE, '..', '..', 'resources', 'Models')

# For each folder: its table, whether the models stand on the ground, the size in metres below which parts are left out of the
# simplified models (one for each step of distance), and whether there are wrecks.
SETS = [('vehicles', vehicles.VEHICLES, True, [.2], True), ('weapons', weapons.WEAPONS, False, [.1], False),
        ('enemies', enemies.ENEMIES, True, [.25, .4], False), ('bosses', bosses.BOSSES, True, [.2], True),
        ('bosses', bosses.LEFT_BEHIND, False, [], False), ('pickups', pickups.PICKUPS, False, [.05], False),
        ('hangar', hangar.HANGAR, False, [], False)]


def make(entry, seed, stands, far=0):
    build, size, _, *settings = entry
    model = Model(seed, far, size)
    build(model, **(settings[0] if settings else {}))
    if stands: model.settle()
    return model


def job(task):
    """Builds one file and returns a line of text about it."""
    folder, name, kind = task
    table, stands, far = next((t, s, far) for f, t, s, far, _ in SETS if f == folder and name in t)
    entry, seed = table[name], 1+list(table).index(name)
    try:
        sizes, step = [0, *far], kind.count('far')
        model, clips = make(entry, seed, stands, sizes[step]), entry[2]
        if kind == 'wreck': model, clips = wreck.wreck(model), wreck.BURN
        elif step:
            clips = ()                      # it moves with the joints of the full model
            if model.triangles() > .65*make(entry, seed, stands, sizes[step-1]).triangles(): return f'{folder}/{name}: as coarse as can be'
        file = os.path.join(OUT, folder, name+('_'+kind if kind else '')+'.glb')
        triangles = glb.write(model, file, clips, ground=stands)
        return f'{folder}/{os.path.basename(file)}: {triangles} triangles, {os.path.getsize(file)//1024} KB'
    except Exception: return f'FAILED {folder}/{name} {kind}\n{traceback.format_exc()}'


def main(wanted):
    tasks = [(folder, name, kind) for folder, table, _, far, wrecks in SETS for name in table
             for kind in ['', 'far', 'far_far'][:1+len(far)]+['wreck']*wrecks if not wanted or any(w in f'{folder}/{name}' for w in wanted)]
    for folder, *_ in SETS: os.makedirs(os.path.join(OUT, folder), exist_ok=True)
    with multiprocessing.get_context('fork').Pool() as pool: lines = pool.map(job, tasks, 1)
    print('\n'.join(lines))
    return any(line.startswith('FAILED') for line in lines)


if __name__ == '__main__': sys.exit(main(sys.argv[sys.argv.index('--')+1:] if '--' in sys.argv else []))

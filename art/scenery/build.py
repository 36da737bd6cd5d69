"""Builds all models, textures and tables of the scenery.

    blender -b --python build.py                    everything
    blender -b --python build.py -- desert road     some folders
    blender -b --python build.py -- desert:cactus   only models whose names begin like this
Afterwards check.py tests the files, and sheet.py and ride.py draw them.
The files go to ../../resources/Models, or to the folder in the variable SCENERY_OUT.
The models are listed in the table THINGS at the end of each script."""
import importlib, json, os, subprocess, sys

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE)
sys.dont_write_bytecode = True
MODELS = os.path.normpath(os.path.join(HERE, '..', '..', 'resources', 'Models'))
OUT = os.environ.get('SCENERY_OUT') or MODELS
FOLDERS = ('desert', 'frost', 'night', 'obstacles', 'road', 'skies')
FLAT = ('verge', 'dune', 'plain', 'road_', 'cloud', 'moon', 'eclipse')          # these need no simplified model for the distance


def build(folder, start=''):
    from lib import Model
    source = importlib.import_module(folder)
    target = os.path.join(OUT, folder)
    os.makedirs(target, exist_ok=True)
    table = os.path.join(target, 'things.json')
    facts = {}
    if start and os.path.exists(table):
        facts = json.load(open(table))
    elif not start:
        for old in os.listdir(target):
            os.remove(os.path.join(target, old))
    for name, make in source.THINGS.items():
        if not name.startswith(start):
            continue
        fine = Model()
        make(fine)
        fine.bake()
        facts[name] = fine.save(os.path.join(target, name + '.glb'))
        if not name.startswith(FLAT) and fine.triangles() > 60:
            far = Model(coarse=True)
            make(far)
            far.join()
            far.thin_out(max(180, fine.triangles() * .35))
            far.bake()
            facts[name]['far'] = far.save(os.path.join(target, name + '_far.glb'))['triangles']
        print(folder, name, facts[name], flush=True)
    if hasattr(source, 'extras'):
        source.extras(target)
    with open(table, 'w') as out:
        rows = ['  "%s": %s' % (n, json.dumps(facts[n])) for n in source.THINGS if n in facts]
        out.write('{\n' + ',\n'.join(rows) + '\n}\n')


def main():
    wanted = sys.argv[sys.argv.index('--') + 1:] if '--' in sys.argv else FOLDERS
    if len(wanted) == 1:
        build(*wanted[0].split(':'))
        return 0
    import bpy
    os.makedirs(OUT, exist_ok=True)
    jobs = [subprocess.Popen([bpy.app.binary_path, '-b', '--python-exit-code', '1', '--python', os.path.abspath(__file__), '--', w])
            for w in wanted]
    return max(job.wait() for job in jobs)


if __name__ == '__main__':
    sys.exit(main())

"""Builds the pieces of road that levels consist of: resources/Scenes/sector_*.json.

Each piece is described below in one line, as a series of straights, bends and hills. The files contain:
  path    points of the road's middle line, starting at zero towards +z
  bounds  half the width of the ground that belongs to the piece
  tiling  how often the road's texture repeats along the piece
  things  scenery at fixed places: [model, along, across, turn]; the game places everything else at random"""
import json, math, os

OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..', 'resources', 'Scenes')
STEP, KNOT = .25, 10                          # metres between samples, and between points of the path
SIGN = {'desert': 'sign_arrow', 'frost': 'sign_arrow', 'night': 'sign_arrow'}


def straight(length):
    return dict(length=length)


def bend(degrees, length, rise=0):
    """A bend; positive degrees turn right. It begins and ends gradually, and leads over a hill if it rises."""
    return dict(length=length, turn=degrees, rise=rise)


def hill(height, length):
    """A hill, up and down again. The plain is at height 0, so no road may go below that."""
    return dict(length=length, rise=height)


def sway(degrees, length):
    """A slight turn to one side and back, so that a straight road looks less artificial."""
    part = (length - 20) / 4
    return [straight(10), bend(degrees, part), bend(-2 * degrees, 2 * part), bend(degrees, part), straight(10)]


PIECES = {
    'straight': {
        'desert': sway(7, 300),
        'frost': sway(-8, 300),
        'night': sway(6, 300),
    },
    'left': {
        'desert': [straight(40), bend(-50, 240, 4), straight(30)],
        'frost': [straight(30), bend(-46, 250), straight(40)],
        'night': [straight(50), bend(-52, 240, 5), straight(30)],
    },
    'right': {
        'desert': [straight(50), bend(52, 240), straight(30)],
        'frost': [straight(40), bend(48, 250, 5), straight(30)],
        'night': [straight(30), bend(46, 250, 3), straight(40)],
    },
    'bends': {
        'desert': [straight(20), bend(24, 90), bend(-48, 170, 5), bend(24, 90), straight(20)],
        'frost': [straight(20), bend(-23, 90, 2.5), bend(46, 170), bend(-23, 90, 2.5), straight(20)],
        'night': [straight(20), bend(-25, 90), bend(50, 180, 4), bend(-25, 90), straight(20)],
    },
    'hill': {
        'desert': [straight(30), hill(6, 190), hill(3, 90), straight(20)],
        'frost': [straight(30), hill(3, 110), hill(5, 160), straight(20)],
        'night': [straight(30), hill(5, 150), straight(20), hill(4, 110), straight(20)],
    },
    # Short, because the road is empty once the boss is beaten.
    'boss': {
        'desert': sway(9, 260),
        'frost': sway(-9, 260),
        'night': sway(8, 260),
    },
}


def layout(parts):
    """Calculates the points of the middle line, and the places where bends begin."""
    x, y, z, yaw, along = 0., 0., 0., 0., 0.
    knots, bends = [(x, y, z)], []
    for part in parts:
        length, turn, rise = part['length'], math.radians(part.get('turn', 0)), part.get('rise', 0)
        if turn:
            bends.append((along, part['turn']))
        steps, base, start = round(length / STEP), y, yaw
        each = steps // round(length / KNOT)
        for i in range(1, steps + 1):
            t = (i - .5) / steps
            yaw = start + turn * (t - math.sin(2 * math.pi * t) / (2 * math.pi))
            x += math.sin(yaw) * length / steps
            z += math.cos(yaw) * length / steps
            y = base + rise * (1 - math.cos(2 * math.pi * i / steps)) / 2
            if i == steps or i % each == 0 and steps - i > each / 2:
                knots.append((x, y, z))
        yaw, y, along = start + turn, base, along + length
    return knots, bends, along


def signs(land, bends):
    """A warning sign at the outer side of each sharp bend, shortly after its beginning."""
    for along, turn in bends:
        if abs(turn) > 25:
            yield [SIGN[land], round(along + 22), math.copysign(10.5, -turn), math.copysign(14, turn)]


def write(name, theme, seed, parts):
    knots, bends, length = layout(parts)
    piece = dict(theme=theme, seed=seed, bounds=300, tiling=round(length / 10))
    lines = ['  %s: %s' % (json.dumps(key), json.dumps(value)) for key, value in piece.items()]
    path = ',\n    '.join(json.dumps([round(v, 3) + 0. for v in knot]) for knot in knots)
    lines.append('  "path": [\n    %s\n  ]' % path)
    things = ',\n    '.join(json.dumps(thing) for thing in signs(theme, bends))
    lines.append('  "things": [%s]' % (things and '\n    %s\n  ' % things))
    with open(os.path.join(OUT, name + '.json'), 'w') as out:
        out.write('{\n' + ',\n'.join(lines) + '\n}\n')


def main():
    os.makedirs(OUT, exist_ok=True)
    for i, (shape, lands) in enumerate(PIECES.items()):
        for j, (land, parts) in enumerate(lands.items()):
            write('sector_%s_%s' % (land, shape), land, 1 + i + 10 * j, parts)
    write('sector_tutorial', 'desert', 40, [straight(280)])


if __name__ == '__main__':
    main()

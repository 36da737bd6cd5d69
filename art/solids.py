"""Simple solids, positions and colours, from which all models are built. Lengths in metres, angles in degrees."""
import math
from functools import lru_cache

import bmesh
import numpy as np
from mathutils import Euler, Matrix, Vector

rad = math.radians


def lin(colour):
    """'#RRGGBB' to linear r, g, b"""
    values = [int(colour.lstrip('#')[i:i + 2], 16) / 255 for i in (0, 2, 4)]
    return np.array([c / 12.92 if c <= .04045 else ((c + .055) / 1.055) ** 2.4 for c in values])


def turn(x=0, y=0, z=0):
    return Euler((rad(x), rad(y), rad(z)), 'XYZ').to_matrix().to_4x4()


def move(x=0, y=0, z=0):
    return Matrix.Translation((x, y, z))


def stretch(x, y, z):
    return Matrix.Diagonal((x, y, z, 1))


# ------------------------------------------------------------------ shapes
# Each returns (points, faces, worn): worn marks the faces of chamfers. The same shape is made only once.

def _done(bm, chamfer):
    worn = set()
    if chamfer > 0:
        edges = [e for e in bm.edges if len(e.link_faces) == 2 and e.calc_face_angle(0) > rad(25)]
        if edges:
            worn = set(bmesh.ops.bevel(bm, geom=edges, offset=chamfer, segments=1, profile=.5,
                                       affect='EDGES', clamp_overlap=True)['faces'])
    bm.verts.index_update()
    points = np.array([v.co[:] for v in bm.verts], dtype=float)
    faces = [tuple(v.index for v in f.verts) for f in bm.faces]
    flags = [f in worn for f in bm.faces]
    bm.free()
    return points, faces, flags


@lru_cache(None)
def hull_shape(points, chamfer):
    """The smallest convex shape around some points."""
    bm = bmesh.new()
    for p in points:
        bm.verts.new(p)
    made = bmesh.ops.convex_hull(bm, input=bm.verts)
    spare = {g for g in made['geom_interior'] + made['geom_unused'] if isinstance(g, bmesh.types.BMVert)}
    bmesh.ops.delete(bm, geom=[v for v in spare if v.is_valid], context='VERTS')
    bmesh.ops.dissolve_limit(bm, angle_limit=rad(3), verts=bm.verts, edges=bm.edges)
    bmesh.ops.recalc_face_normals(bm, faces=bm.faces)
    return _done(bm, chamfer)


@lru_cache(None)
def prism_shape(outline, width, top, chamfer):
    """A shape with an outline in (y, z), extended along x; `top` is the width at its upper end."""
    low, high = min(z for _, z in outline), max(z for _, z in outline)
    half = [width / 2 * (1 + (top / width - 1) * (z - low) / (high - low)) for _, z in outline]
    bm = bmesh.new()
    left, right = ([bm.verts.new((q * h, y, z)) for h, (y, z) in zip(half, outline)] for q in (-1, 1))
    bm.faces.new(left)
    bm.faces.new(right[::-1])
    for i in range(len(outline)):
        bm.faces.new((left[i - 1], right[i - 1], right[i], left[i]))
    bmesh.ops.recalc_face_normals(bm, faces=bm.faces)
    return _done(bm, chamfer)


@lru_cache(None)
def lathe_shape(outline, sides, chamfer):
    """A shape with an outline in (radius, z), rotated around z. A closed outline gives a ring with a hole."""
    bm = bmesh.new()
    angles = [2 * math.pi * (i + .5) / sides for i in range(sides)]
    hole = outline[0] == outline[-1]
    rings = [[bm.verts.new((r * math.cos(a), r * math.sin(a), z)) for a in (angles if r > 1e-5 else (0,))]
             for r, z in outline[:len(outline) - hole]]
    if hole:
        rings.append(rings[0])
    for a, b in zip(rings, rings[1:]):
        for i in range(sides):
            j = (i + 1) % sides
            corners = [a[i % len(a)], a[j % len(a)], b[j % len(b)], b[i % len(b)]]
            corners = list(dict.fromkeys(corners))
            if len(corners) > 2:
                bm.faces.new(corners)
    for end in () if hole else (rings[0], rings[-1]):
        if len(end) > 2:
            bm.faces.new(end)
    bmesh.ops.recalc_face_normals(bm, faces=bm.faces)
    return _done(bm, chamfer)


@lru_cache(None)
def tube_shape(path, radius, end, sides):
    """a thick line through some points"""
    bm = bmesh.new()
    path = [Vector(p) for p in path]
    rings, a = [], None
    for i, p in enumerate(path):
        along = (path[min(i + 1, len(path) - 1)] - path[max(i - 1, 0)]).normalized()
        if a is None:
            a = along.cross(Vector((0, 0, 1)) if abs(along.z) < .95 else Vector((1, 0, 0)))
        a = (a - along * a.dot(along)).normalized()                # each section continues the direction of the last one, so that the tube isn't twisted
        b = along.cross(a)
        r = radius + (end - radius) * i / (len(path) - 1)
        turns = [2 * math.pi * k / sides for k in range(sides)] if r > .001 else [0]
        rings.append([bm.verts.new(p + (a * math.cos(t) + b * math.sin(t)) * r) for t in turns])
    for a, b in zip(rings, rings[1:]):
        for i in range(sides):
            j = (i + 1) % sides
            bm.faces.new(dict.fromkeys((a[i % len(a)], a[j % len(a)], b[j % len(b)], b[i % len(b)])))
    for end in (rings[0], rings[-1]):
        if len(end) > 2:
            bm.faces.new(end)
    bmesh.ops.recalc_face_normals(bm, faces=bm.faces)
    return _done(bm, 0)


@lru_cache(None)
def ball_shape(detail):
    bm = bmesh.new()
    bmesh.ops.create_icosphere(bm, subdivisions=detail, radius=1)
    return _done(bm, 0)

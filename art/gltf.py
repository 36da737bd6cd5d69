"""Reads and writes .glb files, as a JSON document and its binary data. Needs only numpy."""
import json
import struct

import numpy as np

KINDS = {5123: '<u2', 5125: '<u4', 5126: '<f4'}
WIDTHS = {'SCALAR': 1, 'VEC2': 2, 'VEC3': 3, 'VEC4': 4}


def save(path, document, data):
    text = json.dumps(document, separators=(',', ':')).encode()
    text += b' ' * (-len(text) % 4)
    data = bytes(data) + b'\0' * (-len(data) % 4)
    with open(path, 'wb') as out:
        out.write(struct.pack('<4sII', b'glTF', 2, 28 + len(text) + len(data)))
        out.write(struct.pack('<I4s', len(text), b'JSON') + text)
        out.write(struct.pack('<I4s', len(data), b'BIN\0') + data)


def load(path):
    """Returns the document and a function that reads one of its accessors as an array."""
    with open(path, 'rb') as file:
        raw = file.read()
    length, = struct.unpack_from('<I', raw, 12)
    document = json.loads(raw[20:20 + length])

    def array(number):
        a = document['accessors'][number]
        view = document['bufferViews'][a['bufferView']]
        width = WIDTHS[a['type']]
        values = np.frombuffer(raw, KINDS[a['componentType']], a['count'] * width, 28 + length + view.get('byteOffset', 0))
        values = values.reshape(-1, width) if width > 1 else values
        return values / 65535 if a.get('normalized') else values

    return document, array

in vec3 lit, direct, normal, way;
in vec4 in_map;
in vec2 rim;
out vec4 color;

void main() {
    float edge = pow(1. - abs(dot(normalize(normal), normalize(way))), rim.x);
    float a = clamp(edge * rim.y, 0., 1.);
    color = vec4((lit + direct) * a, a * .75);
}

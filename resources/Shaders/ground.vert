layout(location = 0) in vec3 place;
layout(location = 1) in vec3 facing;
layout(location = 2) in vec2 texture_place;

uniform mat4 to_world;
uniform vec4 tiling;                    // number of repeats, offset

out vec3 around, direct;
out vec4 haze, in_map;
out vec2 uv;

void main() {
    vec3 at = (to_world * vec4(place, 1)).xyz, n = normalize(mat3(to_world) * facing);
    gl_Position = to_clip * vec4(at, 1);
    uv = texture_place * tiling.xy + tiling.zw;
    around = GroundOpen * mix(light_around(n.y), sky_light.rgb, max(n.y, 0.));
    direct = sun.rgb * max(dot(n, to_sun.xyz), 0.);
    haze = air(at);
    in_map = to_map(at, n);
}

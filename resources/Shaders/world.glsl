// What all shaders of the world share. Colours are linear; screen buffers hold half of them, which leaves room for light up to 2.
layout(std140) uniform World {
    mat4 to_clip;
    vec4 eye;               // place, height of the ground
    vec4 ahead, wide, high; // the line of sight, half the picture's width and height one metre ahead; w: near, far, seconds
    vec4 to_sun, sun, sky_light, ground_light;
    vec4 fog, fog_glow;     // w: metres to where it begins, thickening per metre
    vec4 fog_shape;         // most, 1 / height of thinning out, whether there are shadows
    vec4 to_glow, glow;     // w: power, strength
    vec4 map, map_axes, map_slide; // see Sight.Map; sideways and ahead on the ground; slide of a metre of height, softness
    vec4 sky[6];            // w: sine of the height above the horizon
};

vec4 to_map(vec3 place) {
    vec2 at = place.xz - eye.xz;
    float height = place.y - eye.w;
    float x = dot(at, map_axes.xy) - height * map_slide.x, w = dot(at, map_axes.zw) - height * map_slide.y + 40.;
    return vec4(map.x * x + map.y * w, map.z * w + map.w, -height / 2., w);
}

// The same, moved off the surface by what the map cannot tell apart.
vec4 to_map(vec3 place, vec3 normal) {
    float w = max(to_map(place).w, 1.);
    return to_map(place + normal * (.02 + 6. * w * w * map_slide.z / abs(map.w)));
}

// rgb: the air's colour, a: how much of it lies before the place.
vec4 air(vec3 place) {
    vec3 way = place - eye.xyz;
    float far = length(way);
    float thick = fog_shape.x * (1. - exp(-fog_glow.w * max(far - fog.w, 0.))) * exp(-max(place.y - eye.w, 0.) * fog_shape.y);
    float warm = max(dot(way / far, normalize(vec3(to_glow.x, 0., to_glow.z))), 0.);
    warm *= warm;
    return vec4(mix(fog.rgb, fog_glow.rgb, warm * warm), thick);
}

vec3 light_around(float up) {
    return mix(ground_light.rgb, sky_light.rgb, .45 + up / 4.);
}

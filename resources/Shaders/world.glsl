// Shared by all shaders of the world. Colours are linear. Pictures contain half of their values, so that light up to 2 fits in.
// Names with capital letters are numbers from Shading.cs.
layout(std140) uniform World {
    mat4 to_clip;
    vec4 eye;               // the camera's position, the height of the ground
    vec4 ahead, wide, high; // the camera's direction, and half the picture's width and height one metre ahead; w: nearest and furthest distance, seconds
    vec4 to_sun, sun, sky_light, ground_light;
    vec4 fog, fog_glow;     // w: metres to where the fog begins, its increase per metre
    vec4 fog_shape;         // greatest strength, 1 / height up to which it reaches, whether there are shadows
    vec4 to_glow, glow;     // w: power, strength
    vec4 map, map_axes, map_slide; // see ViewFrustum.Map; sideways and ahead on the ground; movement of a shadow for each metre of height, softness
    vec4 sky[6];            // w: sine of the height above the horizon
};

vec4 to_map(vec3 place) {
    vec2 at = place.xz - eye.xz;
    float height = place.y - eye.w;
    float x = dot(at, map_axes.xy) - height * map_slide.x, w = dot(at, map_axes.zw) - height * map_slide.y + 40.;
    return vec4(map.x * x + map.y * w, map.z * w + map.w, -height / 2., w);
}

// The same, slightly above the surface, so that the surface doesn't throw a shadow onto itself.
vec4 to_map(vec3 place, vec3 normal) {
    float w = max(to_map(place).w, 1.);
    return to_map(place + normal * (.02 + 6. * w * w * map_slide.z / abs(map.w)));
}

// rgb: the colour of the fog; a: how much of it lies before this place.
vec4 air(vec3 place) {
    vec3 way = place - eye.xyz;
    float far = length(way);
    float thick = fog_shape.x * (1. - exp(-fog_glow.w * max(far - fog.w, 0.))) * exp(-max(place.y - eye.w, 0.) * fog_shape.y);
    float warm = max(dot(way / far, normalize(vec3(to_glow.x, 0., to_glow.z))), 0.);
    warm *= warm;
    return vec4(mix(fog.rgb, fog_glow.rgb, warm * warm), thick);
}

vec3 light_around(float up) {
    return mix(ground_light.rgb, sky_light.rgb, SkyShare + SkyShareUp * up);
}

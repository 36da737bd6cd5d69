// How much sunlight reaches a place, by a smoothed lookup in the shadow map.
uniform sampler2DShadow shadow_map;

#ifdef SMOOTH
const int pairs = 3;
#else
const int pairs = 2;
#endif

// The weights of neighbouring texels for a place at u.
vec2 tent(vec2 u) {
    u = clamp(u / (float(pairs) - .5), -1., 1.);
    return .5 + u - .5 * u * abs(u);
}

float sunlight(vec4 at) {
    if (fog_shape.z == 0.)
        return 1.;
    vec3 p = at.xyz / at.w * .5 + .5;
    if (at.w <= 0. || p.x <= 0. || p.x >= 1. || p.y <= 0. || p.y >= 1.)
        return 1.;
    float size = float(textureSize(shadow_map, 0).x);
    vec2 middle = floor(p.xy * size + .5), off = p.xy * size - middle;
    vec2 weight[pairs], place[pairs], before = vec2(0);
    for (int i = 0; i < pairs; i++) {
        float left = float(2 * i - pairs);
        vec2 half_way = tent(left + 1. - off), after = i == pairs - 1 ? vec2(1) : tent(left + 2. - off);
        weight[i] = after - before;
        place[i] = (middle + left + .5 + (after - half_way) / max(weight[i], 1e-5)) / size;
        before = after;
    }
    float light = 0.;
    for (int i = 0; i < pairs; i++)
        for (int j = 0; j < pairs; j++)
            light += weight[i].x * weight[j].y * texture(shadow_map, vec3(place[i].x, place[j].y, p.z));
    return mix(light, 1., clamp(p.y * 10. - 9., 0., 1.));
}

layout(location = 0) in vec3 place;
layout(location = 1) in vec4 facing;    // normal, part number / 127 (+ 64: it glows)
layout(location = 2) in vec4 paint;     // colour, and how much light reaches it

uniform samplerBuffer things;
uniform ivec2 batch;                    // first texel, texels for each object

out vec3 lit, direct;
out vec4 in_map;
#ifdef FADE
flat out float there;
#endif
#ifdef GLASS
out vec3 normal, way;
out vec2 rim;                           // width and strength of the outline
#endif

void main() {
    int part = int(facing.w * 127. + .5), t = batch.x + gl_InstanceID * batch.y;
    vec4 tint = texelFetch(things, t), look = texelFetch(things, t + 1);  // flash, own light, glow, rim
    t += 2 + 3 * (part & 63);
    vec4 x = texelFetch(things, t), y = texelFetch(things, t + 1), z = texelFetch(things, t + 2), p = vec4(place, 1);
    vec3 at = vec3(dot(x, p), dot(y, p), dot(z, p));
    vec3 n = normalize(vec3(dot(x.xyz, facing.xyz), dot(y.xyz, facing.xyz), dot(z.xyz, facing.xyz)));
    gl_Position = to_clip * vec4(at, 1);

    vec3 color = mix(paint.rgb * tint.rgb, FlashColor, FlashShare * look.x);
    float facing_sun = dot(n, to_sun.xyz);
    vec4 haze = air(at);
    float own = OwnLight + OwnLightToSun * facing_sun;
    if (part >= 64) {
        lit = color * look.z * own;
        direct = vec3(0);
    } else {
        float shine = min(look.y, 1.);
        lit = color * (light_around(n.y) * paint.a * (1. - shine) + FlashLight * look.x + look.y * own);
        direct = color * sun.rgb * max(facing_sun, 0.) * (1. - shine);
    }
    lit = mix(lit, haze.rgb, haze.a) * .5;
    direct *= (1. - haze.a) * .5;
    in_map = to_map(at, n);
#ifdef FADE
    there = tint.a;
#endif
#ifdef GLASS
    normal = n;
    way = at - eye.xyz;
    rim = vec2(look.w, tint.a);
#endif
}

uniform sampler2D behind, puffs;

in vec2 uv;
in vec4 tone;
in vec3 haze;
flat in vec4 kind;
in float depth;
out vec4 color;

float room() {                          // distance in metres to what is behind this pixel
    float z = texelFetch(behind, ivec2(gl_FragCoord.xy), 0).r * 2. - 1., near = ahead.w, far = wide.w;
    return 2. * near * far / (far + near - z * (far - near)) - depth;
}

// Falls smoothly from 1 to 0. "smoothstep" itself must not be given the higher limit first.
float fall(float from, float to, float x) {
    return 1. - smoothstep(from, to, x);
}

void main() {
    int shape = int(kind.x + .5);
    float far = length(uv), a = 1., free = room();
    vec3 light = vec3(1);
    if (shape == 0) {                      // dust or smoke, lit like a ball
        int outline = int(kind.y + .5);
        vec4 ball = texture(puffs, (uv * .5 + .5 + vec2(outline & 1, outline >> 1)) * .5);
        vec2 flat_way = ball.xy * 2. - 1.;
        vec3 n = normalize(wide.xyz) * flat_way.x + normalize(high.xyz) * flat_way.y - ahead.xyz * sqrt(max(1. - dot(flat_way, flat_way), 0.));
        light = mix(light_around(n.y) + sun.rgb * (DustSun + DustToSun * max(dot(n, to_sun.xyz), 0.)), vec3(1), min(kind.w, 1.));
        float blur = clamp(1.15 - 1.7 * tone.a, 0., 1.) * (1. - min(kind.w, 1.)), round_off = max(1. - far, 0.);  // thin dust has no sharp edge
        a = mix(ball.a, round_off * (1.6 - .6 * round_off), blur) * clamp(free / (.7 * kind.z) + .75, 0., 1.);
        color = vec4((tone.rgb * light + haze) * .5, 1) * a * tone.a;
        return;
    }
    if (shape == 1) {                   // a glow
        float q = max(1. - far, 0.);
        a = q * q * (.35 + .65 * q) * clamp(free / (.6 * kind.z) + 1., 0., 1.);
    } else if (shape == 2)              // a soft shadow
        a = fall(.25, 1., abs(uv.x)) * fall(.25, 1., abs(uv.y));
    else if (shape == 3) {              // a line of light
        float q = 1. - abs(uv.x), t = uv.y * .5 + .5;
        a = smoothstep(0., .7, q) * smoothstep(0., .75, t) * fall(.9, 1., t);
    } else if (shape == 4)
        a = fall(.96, 1., far);
    else if (shape == 5)
        a = fall(.96, 1., far) * smoothstep(.8, .84, far);
    else if (shape == 6) {
        vec2 q = abs(uv);
        float ring = fall(.82, .86, far) * smoothstep(.66, .70, far), hair = fall(.05, .07, min(q.x, q.y)) * step(.45, max(q.x, q.y)) * step(max(q.x, q.y), 1.);
        a = max(max(ring, hair), fall(.13, .16, far));
    } else
        a = fall(.85, 1., abs(uv.x));
    a *= tone.a * smoothstep(-.25, -.1, free);
    color = vec4((tone.rgb + haze * (1. - kind.w)) * .5 * a, a * (1. - min(kind.w, 1.)));
}

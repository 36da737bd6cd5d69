in vec2 uv;
out vec4 color;

void main() {
    vec3 look = normalize(ahead.xyz + wide.xyz * (uv.x * 2. - 1.) + high.xyz * (uv.y * 2. - 1.));
    float up = look.y;
    vec3 air = sky[0].rgb;
    for (int i = 1; i < 6; i++)
        air = mix(air, sky[i].rgb, clamp((up - sky[i - 1].w) / max(sky[i].w - sky[i - 1].w, 1e-5), 0., 1.));
    float near = pow(max(dot(look, to_glow.xyz), 0.), to_glow.w) * glow.w;
    color = vec4(mix(air, glow.rgb, near) * .5, 1);
}

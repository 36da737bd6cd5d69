// Keeps only light that is too bright for the screen, in a much smaller picture.
uniform sampler2D picture;
uniform float limit;
uniform vec2 step_size;                 // a quarter of a small pixel

in vec2 uv;
out vec4 color;

void main() {
    vec3 sum = vec3(0);
    for (int i = 0; i < 4; i++)
        for (int j = 0; j < 4; j++)
            sum += clamp(texture(picture, uv + (vec2(i, j) - 1.5) * step_size).rgb * 2. - limit, 0., 3.);
    color = vec4(sum / 16., 1);
}

uniform sampler2D picture;
uniform vec2 way;                       // one pixel, across or up
uniform float spread;                   // pixels

in vec2 uv;
out vec4 color;

void main() {
    vec3 sum = vec3(0);
    float all = 0.;
    for (int i = -6; i <= 6; i++) {
        float weight = exp(-.5 * float(i * i) / (spread * spread));
        sum += weight * texture(picture, uv + way * float(i)).rgb;
        all += weight;
    }
    color = vec4(sum / all, 1);
}

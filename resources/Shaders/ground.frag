uniform sampler2D picture;
uniform vec4 tint;

in vec3 around, direct;
in vec4 haze, in_map;
in vec2 uv;
out vec4 color;

void main() {
    vec3 paint = texture(picture, uv).rgb * tint.rgb;
    color = vec4(mix(paint * (around + direct * sunlight(in_map)), haze.rgb, haze.a) * .5, 1);
}

layout(location = 0) in vec3 place;
layout(location = 1) in vec2 texture_place;
layout(location = 2) in vec4 paint;
layout(location = 3) in vec4 about;     // shape, outline, radius, how much it brightens what is behind

out vec2 uv;
out vec4 tone;
out vec3 haze;
flat out vec4 kind;
out float depth;

void main() {
    gl_Position = to_clip * vec4(place, 1);
    depth = gl_Position.w;
    uv = texture_place;
    kind = about;
    vec4 thick = air(place);
    tone = vec4(paint.rgb * (1. - thick.a), paint.a);
    haze = thick.rgb * thick.a;
}

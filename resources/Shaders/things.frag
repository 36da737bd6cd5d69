in vec3 lit, direct;
in vec4 in_map;
#ifdef FADE
flat in float there;
#endif
out vec4 colour;

void main() {
#ifdef FADE
    if (fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(.06711056, .00583715)))) >= there)
        discard;
#endif
    colour = vec4(lit + direct * sunlight(in_map), 1);
}

in vec3 lit, direct;
in vec4 in_map;
#ifdef FADE
flat in float there;
#endif
out vec4 color;

void main() {
    color = vec4(lit + direct * sunlight(in_map), 1);
#ifdef FADE
    color *= there;
#endif
}

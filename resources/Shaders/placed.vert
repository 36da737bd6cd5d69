// Passes on vertices that the processor's cores have placed and lit already.
layout(location = 0) in vec4 clip;
#ifndef SHADOW
layout(location = 1) in vec4 in_shadows;
layout(location = 2) in vec3 light;
layout(location = 3) in vec3 sunshine;

out vec3 lit, direct;
out vec4 in_map;
#endif

void main() {
    gl_Position = clip;
#ifndef SHADOW
    lit = light;
    direct = sunshine;
    in_map = in_shadows;
#endif
}

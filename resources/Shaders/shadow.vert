layout(location = 0) in vec3 place;
layout(location = 1) in vec4 facing;

uniform samplerBuffer things;
uniform ivec2 batch;

void main() {
    int t = batch.x + gl_InstanceID * batch.y + 2 + 3 * (int(facing.w * 127. + .5) & 63);
    vec4 p = vec4(place, 1);
    gl_Position = to_map(vec3(dot(texelFetch(things, t), p), dot(texelFetch(things, t + 1), p), dot(texelFetch(things, t + 2), p)));
}

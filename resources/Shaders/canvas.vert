layout(location = 0) in vec2 place;     // pixels of the shown screen, y up
layout(location = 1) in vec2 texture_place;
layout(location = 2) in vec4 tint;
layout(location = 3) in vec4 numbers;   // strength, paint, flash, shine

uniform vec2 screen;

out vec2 at;
out vec2 spot;
out vec4 color;
out vec4 look;

void main() {
    gl_Position = vec4(place / screen * 2. - 1., 0., 1.);
    at = place;
    spot = texture_place;
    color = tint;
    look = numbers;
}

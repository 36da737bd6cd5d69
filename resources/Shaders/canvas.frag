in vec2 at;
in vec2 spot;
in vec4 color;
in vec4 look;

uniform sampler2D picture;
uniform sampler2D letters;
uniform vec2 letter_sheet;  // width and height of the texture with letters, and its texels for one letter size
uniform vec2 letter_range;  // the distance between its lowest and highest value, and how much of it lies inside a letter
uniform vec4 shape_x;       // a round-cornered rectangle of any tilt; w: half its width
uniform vec4 shape_y;
uniform vec2 shape;         // radius of the corners; 0 for no limit, 1 to show the inside, -1 to show the outside

out vec4 result;

const float sharper = -.5;  // a smaller copy is used later than usual, so that pictures stay sharp

float inside_shape() {
    vec3 here = vec3(at, 1.);
    vec2 beyond = abs(vec2(dot(shape_x.xyz, here), dot(shape_y.xyz, here))) - vec2(shape_x.w, shape_y.w) + shape.x;
    float distance = length(max(beyond, 0.)) + min(max(beyond.x, beyond.y), 0.) - shape.x;
    return clamp(.5 - distance * shape.y, 0., 1.);
}

void main() {
    vec2 right = dFdx(spot), up = dFdy(spot);
    vec4 c = color;
    if (look.y < .5) {
        c *= texture(picture, spot, sharper);
        c.rgb = mix(c.rgb, vec3(dot(c.rgb, vec3(.299, .587, .114))), look.x);
    } else if (look.y < 1.5) {
        float em = length(vec2(right.x, up.x)) * letter_sheet.x / letter_sheet.y;
        float distance = textureLod(letters, spot, 0.).r * letter_range.x - letter_range.y;
        c *= clamp((look.x - distance) / em + .5, 0., 1.);
    }
    c.rgb = mix(c.rgb, vec3(c.a), look.z);
    float band = clamp(1. - abs(look.w), 0., 1.);
    c.rgb = mix(c.rgb, vec3(c.a), band * band * (3. - 2. * band) * Shine);
    result = shape.y == 0. ? c : c * inside_shape();
}

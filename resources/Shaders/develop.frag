// Makes the final picture: adds bloom, softens highlights, and corrects contrast and colour.
uniform sampler2D picture, bloom_fine, bloom_middle, bloom_wide;
uniform vec4 grade;                     // contrast, colour, bloom, vignette

in vec2 uv;
out vec4 color;

void main() {
    vec3 c = texture(picture, uv).rgb * 2.;
    c += grade.z * (.5 * texture(bloom_fine, uv).rgb + .3 * texture(bloom_middle, uv).rgb + .2 * texture(bloom_wide, uv).rgb);
    // Softens everything above .72 and converts to sRGB; fitted to the exact curve with an error of one step in 255.
    vec3 s = sqrt(min(c, 2.));
    c = ((((((-5.9949 * s + 30.7075) * s - 61.4524) * s + 60.4628) * s - 30.4303) * s + 7.1254) * s + .5365) * s - .0052;
    c += (grade.x - 1.) * (c - .5) * c * (1. - c) * 4.;
    float grey = dot(c, vec3(.3, .59, .11));
    c = grey + (c - grey) * grade.y;
    vec2 corner = uv * 2. - 1.;
    c *= 1. - grade.w * smoothstep(.5, 1.9, dot(corner, corner));
    // A little noise hides the steps between similar colours in the sky.
    float noise = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(.06711056, .00583715))));
    color = vec4(clamp(c + (noise - .5) / 255., 0., 1.), 1);
}

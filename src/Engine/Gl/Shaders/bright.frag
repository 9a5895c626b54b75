in vec2 st;
uniform sampler2D picture;
out vec4 result;
void main() {
    vec3 c = texture(picture, st).rgb;
    const vec3 grey = vec3(.3, .6, .1);
    float l = dot(c, grey);
    // A glow has the colour that its lamp shows on film, a little paler: red paper with a flame behind it is orange there.
    vec3 lit = c * film.x * .62, hue = pow(clamp(lit * (2.51 * lit + .03) / (lit * (2.43 * lit + .59) + .14), .001, 1.), vec3(.6));
    result = vec4(min(hue * (min(l, 3.) * .6 * smoothstep(.8, 1.6, l) / dot(hue, grey)), vec3(6.)), 1.);
}

in vec2 st;
uniform sampler2D picture, glow;
out vec4 result;
// Glow, film curve (soft shoulder, deep but open shadows) and, with SMOOTH, softened edges. A picture that is READY has only the edges left to do.
vec3 develop(vec2 p) {
    vec3 c = texture(picture, p).rgb;
    #ifdef READY
    return c;
    #endif
    #ifdef GLOW
    c += texture(glow, p).rgb * film.y * 4.;
    #endif
    c *= film.x * .62;
    c = clamp(c * (2.51 * c + .03) / (c * (2.43 * c + .59) + .14), 0., 1.);
    return pow(c, vec3(1. / 2.2));
}
void main() {
    vec3 c = develop(st);
    #ifdef SMOOTH
    vec2 s = 1. / vec2(textureSize(picture, 0));
    const vec3 grey = vec3(.3, .6, .1);
    float nw = dot(develop(st + s * vec2(-.5, .5)), grey), ne = dot(develop(st + s * vec2(.5, .5)), grey);
    float sw = dot(develop(st + s * vec2(-.5, -.5)), grey), se = dot(develop(st + s * vec2(.5, -.5)), grey), m = dot(c, grey);
    float low = min(m, min(min(nw, ne), min(sw, se))), high = max(m, max(max(nw, ne), max(sw, se)));
    if (high - low > max(.05, high * .12)) {
        vec2 d = vec2(sw + se - nw - ne, nw + sw - ne - se);
        d *= 1. / (min(abs(d.x), abs(d.y)) + max((nw + ne + sw + se) * .03, .008));
        d = clamp(d, -6., 6.) * s;
        vec3 a = .5 * (develop(st - d / 6.) + develop(st + d / 6.)), b = a * .5 + .25 * (develop(st - d * .5) + develop(st + d * .5));
        float l = dot(b, grey);
        c = l < low || l > high ? a : b;
    }
    #endif
    // Half a step of noise, or smooth skies and floors would show where one colour ends and the next begins.
    result = vec4(clamp(.5 + (c - .5) * (1. + film.z) + (grain(gl_FragCoord.xy) - .5) / 255., 0., 1.), 1.);
}

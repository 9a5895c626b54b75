// The mouth opens in its middle and pushes the lips apart; inside tells how much of the mouth's hollow is seen.
vec2 lips(vec2 p, out float inside) {
    vec4 r = _FaceMouthRect;
    inside = 0.;
    if (_FaceExpr.y <= 0. || p.x <= r.x || p.x >= r.y || p.y <= r.z || p.y >= r.w) return p;
    float across = 2. * (p.x - r.x) / (r.y - r.x) - 1., high = (p.y - r.z) / (r.w - r.z) - .5;
    float gap = _FaceExpr.y * .34 * (1. - across * across);
    inside = (1. - smoothstep(gap * .8, gap, abs(high))) * smoothstep(.03, .08, _FaceExpr.y);
    high = sign(high) * max(abs(high) - gap, 0.) / (1. - 2. * gap);
    return vec2(p.x, mix(r.z, r.w, high + .5));
}

// The eye that a place of the picture belongs to: how far from its middle towards the temple, how high over the line from corner to corner,
// and how high the eye is there.
vec3 eyeAt(vec2 p) {
    vec4 r = _FaceEyeRect;
    vec2 q = (p - .5 * vec2(r.x + r.y, r.z + r.w)) / vec2(r.y - r.x, r.w - r.z);
    float across = (abs(q.x) - .323) / .18;
    return vec3(across, q.y - .03 - .17 * across, max(1. - across * across * abs(across), 0.));
}
// How high the edge of the upper lid is.
float lidEdge(float tall) { return mix(.55, -.36, _FaceExpr.x) * tall; }

// The lid is the skin below the eye: it comes down over the whole eye, its upper lashes and its crease, and ends in a line of lashes.
vec3 lidOn(vec3 c, vec2 p) {
    vec3 eye = eyeAt(p), skin = texture(_BaseMap, vec2(p.x, 1.15 * _FaceEyeRect.z - .15 * _FaceEyeRect.w)).rgb;
    if (_FaceExpr.x <= 0. || eye.z <= 0.) return c;
    float edge = lidEdge(eye.z), corner = smoothstep(0., .2, eye.z);
    float lid = smoothstep(edge - .04, edge + .04, eye.y) * (1. - smoothstep(.85 * eye.z + .1, 1.1 * eye.z + .2, eye.y));
    return mix(mix(c, skin * .95, lid * corner), skin * vec3(.3, .22, .2), (1. - smoothstep(.05, .1, abs(eye.y - edge))) * corner);
}

vec3 mouthOn(vec3 c, float inside) { return mix(c, vec3(.17, .05, .05), inside); }

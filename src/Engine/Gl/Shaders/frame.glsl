// What all programs know about the picture. The same order as in FrameBlock.
layout(std140) uniform Frame {
    mat4 camera, back, sunNear, sunFar;
    vec4 eye;                    // w: seconds
    vec4 sunDirection, sunColour;
    vec4 skyLight, sideLight, groundLight;
    vec4 fogColour, fog;         // start, end, night, has fog
    vec4 fogShown;               // the fog's colour after the film
    vec4 lampColour;
    vec4 shadow;                 // texel of the near map, of the far map, 1 / size, strength
    vec4 film;                   // exposure, bloom, contrast, moonlight
    vec4 secondDirection, secondColour, thirdDirection, thirdColour;
    vec4 pointPlace, pointColour; // w: reach
    vec4 subject;                // w: where the picture begins, 0 without a subject
    vec4 weather;                // how much snow lies, how wet it is, how much moonlight falls on bodies, how far all lamps are
    vec4 skySteps, lampSteps;    // the light of the sky and of lamps as steps of the screen
    vec4 mirrors;                // how much water mirrors, its ripples, how much other things mirror, the height of the subject's floor
};

// The film curve for colours that are already in screen steps: exact to one part in a hundred.
vec3 shown(vec3 y) {
    vec3 c = y * (3.0204 * y + .1999) / (y * (3.3692 * y - .8268) + 1.);
    return .5 + (c - .5) * (1. + film.z);
}
vec3 steps(vec3 light) { return pow(max(light * film.x * .62, 0.), vec3(1. / 2.2)); }
vec3 linear(vec3 colour) { return pow(max(colour, 0.), vec3(2.2)); }
// Haze lies low: mountains that rise out of it keep some of their light and shade.
float mistOn(vec3 way, float far) {
    float m = clamp((far - fog.x) / (fog.y - fog.x), 0., 1.) * fog.w;
    return m * (1.4 - .4 * m) * (1. - .42 * smoothstep(.02, .16, way.y / far));
}
float mistAt(vec3 at) { return mistOn(at - eye.xyz, distance(at, eye.xyz)); }

// By moonlight eyes see hardly any colour, and red as dark: sand must not look like snow.
vec3 paled(vec3 c, float most) { return mix(c, vec3(dot(c, vec3(.05, .55, .4))), most * film.w); }
// Moonlight on the ground and the small plants in it.
#if defined(HAS_Field) || defined(HAS_Growth)
#define LAND
#endif
// Where the sun's map tells whether it shines on a place. What throws a shadow keeps a gap to its own. The land throws none: with a gap,
// shadows would begin beside the feet on slopes that a low sun only grazes.
vec3 onMap(mat4 map, vec3 at, vec3 n, float gap) {
    #ifndef LAND
    at += n * gap;
    #endif
    return (map * vec4(at, 1.)).xyz * .5 + vec3(.5, .5, .4999);
}
// Snow lies on things; the ground has its own.
#if !defined(SKINNED) && !defined(BLENDED) && !defined(HAS_Field)
#define SNOWED
#endif
// Lamps hang high and meadows are dark: what stands there catches their light, and without more of it the ground below would not, unless
// it is white.
float lampsOnLand(float lamps) { return lamps * mix(8. / (1. + 6. * lamps), 1., weather.x); }
// Land has one colour by moonlight, whatever the place: silver.
vec3 onLand(vec3 light) { return mix(light, vec3(dot(light, vec3(.3, .6, .1))) * vec3(.74, .98, 1.42), .75 * film.w); }
// Rocks and trees stand in that ground: blue ones would look like holes in it. Only between a town's lamps the night is blue, a little.
vec3 onThings(vec3 light, float lamps) { return mix(light, onLand(light), max(weather.w, .6) * max(1. - 2. * lamps, 0.)); }

// Who stands in the open at night, far from lamps, is lit by a moon of its own: pale, and brighter than the ground that it must not vanish in.
float moonOn(float lamps) { return weather.z * max(1. - lamps, 0.); }
vec3 moonlit(vec3 light, float moon) { return mix(light, vec3(dot(light, vec3(.3, .6, .1))), .75 * moon) * (1. + .4 * moon); }
// Who walks carries the lamps' light everywhere: it must not make embers of foxes.
vec3 lampsOnBodies(float lamps, float rim) {
    vec3 light = lampColour.rgb * lamps;
    return mix(vec3(dot(light, vec3(.3, .6, .1))), light, .5) * (1. + 2. * rim);
}
// Nor must it make violet and blue blades pink.
vec3 lampsOnThings(float lamps, float metallic) {
    vec3 light = lampColour.rgb * lamps;
    return mix(light, vec3(dot(light, vec3(.3, .6, .1))), .8 * smoothstep(.2, .4, metallic));
}

// Noise from 0 to 1 that is even over any few points.
float grain(vec2 point) { return fract(52.983 * fract(dot(point, vec2(.06711, .00584)))); }

// How far before the eye a place lies on the way to the subject, and how far beside that way where the subject stands.
vec2 onWay(vec3 w, float far) {
    vec3 way = subject.xyz - eye.xyz, d = w - eye.xyz;
    float ahead = max(dot(d, way) / far, 1.);
    vec3 off = (d - way * (ahead / far)) * far / ahead;
    off.y *= .6;   // a body is taller than wide
    return vec2(ahead, length(off));
}
float toSubject() { return max(distance(subject.xyz, eye.xyz), 1.); }

// From 0 to 1: whether a small thing there hides the subject, or hangs right before the eye.
float hides(vec2 place, float far) {
    float body = min(10., far * .35);
    return (1. - smoothstep(far - body, far - body * .7, place.x)) * (1. - smoothstep(8., 12., place.y));
}
float blinds(vec3 w, float far) {
    float near = min(16., far * .45);
    return 1. - smoothstep(near * .7, near, distance(w, eye.xyz));
}

// How much of a plant is left here: nobody wants to look at leaves only, so what hides the subject or hangs before the eye goes.
float leftOf(vec3 w) {
    if (subject.w <= 0.) return 1.;
    vec3 way = subject.xyz - eye.xyz, d = w - eye.xyz;
    float far = max(length(way), 1.), ahead = dot(d, way) / far;
    vec3 off = d - way * (ahead / far);
    float aside = max(smoothstep(22., 32., length(off)), smoothstep(8., 12., -off.y * far / max(ahead, 1.)));   // what is seen below the feet hides nobody
    float atFeet = (1. - smoothstep(subject.y - 8., subject.y - 5., w.y)) * smoothstep(far - 32., far - 22., ahead);
    return max(max(aside, atFeet), smoothstep(1., 1.15, ahead / far)) * smoothstep(.3, .55, length(d) / far);
}

// Nobody stands in corn up to the neck: before the subject it reaches no higher than the line from the eye to the feet.
float belowSight(vec3 w) {
    vec2 way = subject.xz - eye.xz, d = w.xz - eye.xz;
    float ahead = dot(d, way) / max(dot(way, way), 1.);   // 1 at the subject
    if (subject.w <= 0. || ahead <= 0. || ahead >= 1.) return w.y;
    float aside = length(d - way * ahead);   // a leaf is so wide that one which grows beside the line still reaches over it
    return min(w.y, mix(mix(eye.y, mirrors.w, ahead), w.y, smoothstep(9., 18., aside)));
}

// Bright metal mirrors a world that hangs askew before the eye, sky above 0 and ground below: so limbs have a light and a dark side from everywhere.
#if defined(METAL) && !defined(HAS_MobDetailMap) && !defined(_ALPHATEST_ON) && !defined(BLENDED)
#define MIRRORS
float mirroredAt(vec3 n, vec3 v) {
    vec3 side = normalize(vec3(v.z, 0., -v.x));
    return dot(n, .6 * side + .8 * cross(v, side));
}
#endif

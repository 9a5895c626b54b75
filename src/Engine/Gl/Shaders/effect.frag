in vec2 st;
in vec4 paint;
out vec4 result;
#if defined(VEILED) && !defined(SKINNED)
in vec3 spot;
flat in float yields;
#endif
// Light is added and paint covers; both leave multiplied by their alpha. Added light covers half of what lies behind it, else it would wash
// out at noon. It is deeper in colour at its thin edges and white-hot where it is dense.
void main() {
    vec4 t = texture(_BaseMap, st);
    float a = t.a * clamp(paint.a, 0., 1.);
    #if defined(VEILED) && !defined(SKINNED)
    if (yields > 0. && subject.w > 0.) a *= 1. - max(hides(onWay(spot, toSubject()), toSubject()), blinds(spot, toSubject()));
    #endif
    #ifdef HAS_Boost
    float boost = _Boost;
    #else
    float boost = 1.;
    #endif
    #ifdef ADDITIVE
    const float added = 1.;
    #else
    const float added = 0.;
    #endif
    #ifdef HDR
    vec3 c = linear(t.rgb) * linear(paint.rgb) * boost;
    float most = max(max(c.r, max(c.g, c.b)), .0001), thin = added * (1. - smoothstep(.05, .75, t.a)), heat = added * smoothstep(.75, 1., t.a) * .3;
    c = mix(pow(c / most, vec3(1. + .9 * thin)), vec3(1.), heat) * most;
    #else
    vec3 c = t.rgb * paint.rgb * boost;
    c /= max(max(c.r, max(c.g, c.b)), 1.);   // cut together: fire stays orange
    c = mix(c, vec3(1.), added * max(t.a - .75, 0.));
    #endif
    result = vec4(c * a, a * mix(1., .5, added));
}

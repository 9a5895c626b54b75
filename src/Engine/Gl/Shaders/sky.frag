in vec2 st;
out vec4 result;
// By night: above pale land it would look like blue paint.
vec3 pale(vec3 c) { return mix(c, vec3(dot(c, vec3(.3, .6, .1))), .5 * film.w); }
// Sky, haze along the horizon, sun and stars, drawn where nothing else is.
void main() {
    vec4 p = back * vec4(st * 2. - 1., .5, 1.);
    vec3 d = normalize(p.xyz / p.w - eye.xyz);
    float high = clamp(d.y, 0., 1.), s = max(dot(d, sunDirection.xyz), 0.);
    vec3 c = mix(linear(_HorizonColor.rgb), linear(_SkyColor.rgb), pow(high, .55));
    c = mix(linear(_GroundColor.rgb), c, smoothstep(-.12, 0., d.y));
    c = pale(c);
    vec3 sun = linear(_SunColor.rgb);
    c += sun * (exp((s - 1.) * 420.) * .55 + pow(s, 24.) * .09 + pow(s, 5.) * .04);
    // Below the earth there is neither sun nor star.
    if (_SunSize > 0.) c += sun * smoothstep(1. - _SunSize * .022, 1. - _SunSize * .004, s) * 1.6;
    if (fog.z > 0. && _SunSize > 0.) {
        vec3 q = d * 60., cell = floor(q), f = q - cell - .5;
        float r = fract(sin(dot(cell, vec3(12.99, 78.23, 37.72))) * 43758.5);
        c += vec3(.75, .8, .95) * fog.z * 1.5 * smoothstep(.95, 1., r) * (1. - smoothstep(.04, .13, length(f - (fract(r * vec3(917., 613., 331.)) - .5) * .5))) * step(.02, d.y);
    }
    c = mix(c, pale(linear(_FogColor.rgb)), pow(1. - smoothstep(0., .38, max(d.y, 0.)), 2.2) * fog.w * .85) * _Exposure;
    #ifdef HDR
    result = vec4(c, 1.);
    #else
    result = vec4(shown(steps(c)), 1.);
    #endif
}

in vec2 st;
in vec3 at, up;
in vec4 paint;
in float lamp, glow;
out vec4 result;
void main() {
    vec2 flow = eye.w * _Scroll.xy;
    vec4 a = texture(_BaseMap, st + flow), b = texture(_BaseMap, st * 1.7 - flow * .6);
    vec4 t = (a + b) * .5;
    vec3 n = normalize(normalize(up) + vec3(a.r - b.r, 0., a.g - b.g) * .35 * mirrors.y), v = normalize(eye.xyz - at);
    float fresnel = .04 + .96 * pow(1. - max(dot(n, v), 0.), 5.);
    vec2 ripples = texture(_BaseMap, st * 5.3 + flow * 2.).rg - texture(_BaseMap, st.yx * 4.1 - flow * 1.6).rg;   // they break the sun's mirror into sparks
    vec3 mirrored = skyColour(reflect(-v, n)), h = normalize(v + sunDirection.xyz);
    vec3 body = linear(t.rgb) * paint.rgb * (skyLight.rgb + sunColour.rgb * .35 + lampColour.rgb * lamp);
    vec3 c = mix(body, mirrored, fresnel * .8 * mirrors.x) + sunColour.rgb * pow(max(dot(normalize(n + vec3(ripples.x, 0., -ripples.y) * mirrors.y), h), 0.), 500.) * 1.6 * mirrors.x;
    float alpha = clamp(_BaseColor.a * mix(t.a * paint.a, 1., fresnel * .6), 0., 1.);
    #ifdef HDR
    c = mix(c, fogColour.rgb, mistAt(at));
    #else
    c = mix(shown(steps(c)), fogShown.rgb, mistAt(at));
    #endif
    result = vec4(c * alpha, alpha);
}

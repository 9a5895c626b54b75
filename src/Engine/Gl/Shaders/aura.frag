in vec2 st;
in vec3 at, up;
in vec4 paint;
in float lamp, glow;
out vec4 result;
// A shell around a blade or a body: streaks run along it and show where it turns away from the eye.
void main() {
    vec3 n = normalize(up), v = normalize(eye.xyz - at);
    float edge = pow(max(1. - abs(dot(n, v)), 0.), max(_ShellParams.z, .1));
    vec2 p = _ShellParams.w > 0. ? at.xy * .08 : st;
    float streak = texture(_OptionTex, p * _ScrollParams.zw + eye.w * _ScrollParams.xy).r;
    vec3 c = mix(linear(_ColorA.rgb), linear(_ColorB.rgb), streak) * (streak * streak * 1.6 + .25) * edge * _ShellParams.y;
    float cover = 0.;
    #ifndef HDR
    const vec3 lit = vec3(.2);   // light adds less to what is lit already: from black, each shell would be white
    c = shown(steps(c + lit)) - shown(steps(lit));
    cover = min(max(c.r, c.g) * 1.2, .8);   // a bright blade takes its colour in place of burning out
    #endif
    result = vec4(c, cover);
}

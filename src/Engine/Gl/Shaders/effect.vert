layout(location=0) in vec3 position;
layout(location=2) in vec2 uv;
layout(location=3) in vec4 colour;
layout(location=4) in vec4 bones;
layout(location=5) in vec4 weights;
layout(location=6) in vec4 rowX;
layout(location=7) in vec4 rowY;
layout(location=8) in vec4 rowZ;
layout(location=9) in vec4 tint;
layout(location=10) in vec4 extra;
out vec2 st;
out vec4 paint;
#ifdef VEILED
out vec3 spot;
flat out float yields;
#endif
void main() {
    vec4 p = vec4(position, 1.);
    vec4 x = rowX, y = rowY, z = rowZ;
    #ifdef SKINNED
    bend(int(extra.z), bones, weights, x, y, z);
    #endif
    vec3 w = vec3(dot(x, p), dot(y, p), dot(z, p));
    gl_Position = camera * vec4(w, 1.);
    #ifdef NEARER
    // Depth is taken a little nearer to the eye than the picture is drawn: a hit inside a body and a sign on uneven ground stay whole.
    vec3 d = eye.xyz - w;
    float pull = 3.2;
    #ifdef HAS_GroundFade
    pull -= _GroundFade.z;   // a shadow on the ground must not cover legs
    #endif
    vec4 near = camera * vec4(w + d * min(pull / max(length(d), .01), .5), 1.);
    gl_Position.z = near.z / near.w * gl_Position.w;
    #endif
    #ifdef VEILED
    spot = w;
    yields = extra.w;
    #endif
    st = uv * textureTransform.xy + textureTransform.zw;
    paint = colour * vec4(vec3(extra.y), 1.) * tint * _BaseColor;
    #ifdef HAS_GroundFade
    if (_GroundFade.y > 0.) paint.a *= clamp((w.y - _GroundFade.x) / _GroundFade.y, 0., 1.);   // no hard line where it meets the ground
    #endif
}

in vec2 st;
uniform sampler2D picture;
out vec4 result;
void main() {
    vec3 c = texture(picture, st).rgb;
    float l = dot(c, vec3(.3, .6, .1));
    result = vec4(min(c * smoothstep(.8, 1.6, l), vec3(6.)), 1.);
}

in vec2 st;
uniform sampler2D picture;
uniform vec2 gap;
out vec4 result;
void main() {
    vec3 c = vec3(0.);
    float sum = 0.;
    for (int i = -4; i <= 4; i++) {
        float w = exp(-float(i * i) / 8.);
        c += texture(picture, st + gap * float(i)).rgb * w;
        sum += w;
    }
    result = vec4(c / sum, 1.);
}

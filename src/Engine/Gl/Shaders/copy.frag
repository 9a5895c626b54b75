in vec2 st;
uniform sampler2D picture;
out vec4 result;
void main() { result = vec4(texture(picture, st).rgb, 1.); }

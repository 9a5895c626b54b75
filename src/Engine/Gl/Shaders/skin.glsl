#ifdef SKINNED
uniform sampler2D palette;
vec4 bone(int row) { return texelFetch(palette, ivec2(row & 1023, row >> 10), 0); }

// Where the bones of a corner lead it: the rows of its matrix. Each bone has three rows in the palette.
void bend(int first, vec4 bones, vec4 weights, out vec4 x, out vec4 y, out vec4 z) {
    x = y = z = vec4(0.);
    for (int i = 0; i < 4; i++) {
        int row = first + int(bones[i]) * 3;
        x += bone(row) * weights[i];
        y += bone(row + 1) * weights[i];
        z += bone(row + 2) * weights[i];
    }
}
#endif

// Cut-outs keep their cover in the distance: alpha grows with the step of the picture.
float coverOf(sampler2D picture, vec2 st, float alpha) {
    vec2 size = vec2(textureSize(picture, 0)), dx = dFdx(st * size), dy = dFdy(st * size);
    return alpha * (1. + max(0., .5 * log2(max(dot(dx, dx), dot(dy, dy)))) * .22);
}

// Cards seen from their edge would be lines: they fade as they turn away. The step of the picture tells how far they have.
float facing(vec2 st) {
    vec2 dx = dFdx(st), dy = dFdy(st);
    return smoothstep(.16, .36, abs(dx.x * dy.y - dx.y * dy.x) / max(dot(dx, dx) + dot(dy, dy), 1e-12));
}

// Small plants end raggedly at the ground: dark blades begin higher. Red petals are whole, the dark ones too.
#ifdef HAS_Growth
float rooted(float height, vec3 blade) { return blade.r > blade.g * 1.3 ? 1. : smoothstep(.0, .2, height - .6 * (.75 - blade.g)); }
#else
float rooted(float cover, vec3 blade) { return cover; }
#endif

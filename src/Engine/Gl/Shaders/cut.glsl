// Cut-outs keep their cover in the distance: alpha grows with the step of the picture.
float coverOf(sampler2D picture, vec2 st, float alpha) {
    vec2 size = vec2(textureSize(picture, 0)), dx = dFdx(st * size), dy = dFdy(st * size);
    return alpha * (1. + max(0., .5 * log2(max(dot(dx, dx), dot(dy, dy)))) * .22);
}

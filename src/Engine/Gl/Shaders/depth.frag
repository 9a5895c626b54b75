in vec2 st;
void main() {
    #ifdef _ALPHATEST_ON
    if (texture(_BaseMap, st).a < _Cutoff) discard;
    #endif
}

// The regions and lines of a paint-by-numbers picture. Their rim lies where the sprite's alpha passes one half,
// so it is sharp at any zoom. The sprite's colours say how each pixel differs from the tint, half grey being not
// at all: that is the shading, which shows as soon as the tint is not white.

vec4 Shade(vec4 picture, vec2 part, vec2 place) {
    vec4 baked = Picture(part);
    float cover = clamp((baked.a - 0.5) / max(fwidth(baked.a), 0.001) + 0.5, 0.0, 1.0);
    vec3 tint = cornerColor.rgb / max(cornerColor.a, 0.001);
    vec3 difference = baked.rgb / max(baked.a, 0.001) * 2.0 - 1.0;
    float isDyed = smoothstep(0.0, 0.03, 1.0 - min(tint.r, min(tint.g, tint.b)));
    return vec4(clamp(tint + difference * isDyed, 0.0, 1.0), 1.0) * cover * cornerColor.a;
}

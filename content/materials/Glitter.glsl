// Cloth over which the colours of a rainbow wander, with sequins that twinkle.
const float sequins = 9.0; // in a unit

vec4 Shade(vec4 picture, vec2 part, vec2 place) {
    float light = dot(picture.rgb, vec3(0.4, 0.45, 0.3));
    vec3 rainbow = 0.78 + 0.36 * cos((place.x + place.y) * 2.6 - time * 1.5 + vec3(0.0, 2.1, 4.2));

    vec2 cell = floor(place * sequins);
    float chance = fract(sin(dot(cell, vec2(12.9, 78.2))) * 437.5);
    float twinkle = max(sin(time * 3.0 + chance * 40.0), 0.0);
    float sequin = 1.0 - smoothstep(0.12, 0.3, length(fract(place * sequins) - 0.5));
    return vec4(mix(min(rainbow * light * 1.25, picture.a), vec3(picture.a), sequin * twinkle), picture.a);
}

// An old television, as a camera's filter. CRTPostProcess sets all values.
uniform float u_time, u_bend;
uniform float u_scanline_size_1, u_scanline_speed_1, u_scanline_size_2, u_scanline_speed_2, u_scanline_amount;
uniform float u_vignette_size, u_vignette_smoothness, u_vignette_edge_round;
uniform float u_noise_size, u_noise_amount;
uniform vec4 u_red_offset, u_green_offset, u_blue_offset;

const vec3 rimColor = vec3(0.23, 0.14, 0.27); // the plum of our lines; nothing here is black

vec4 Seen(vec2 at) { return Picture(vec2(at.x, 1.0 - at.y)); }

float Grain(vec2 cell) {
    vec3 mixed = fract(cell.xyx * vec3(0.1373, 0.1719, 0.1157));
    mixed += dot(mixed, mixed.yzx + 27.0);
    return fract((mixed.x + mixed.y) * mixed.z) * 2.0 - 1.0;
}

vec4 Shade(vec4 picture, vec2 part, vec2 place) {
    vec2 fromMiddle = place - 0.5;
    float bulge = 4.0 / max(u_bend * u_bend, 0.01);
    fromMiddle *= 1.0 + bulge * fromMiddle.yx * fromMiddle.yx;
    vec2 at = fromMiddle + 0.5;

    vec3 color = vec3(Seen(at + u_red_offset.xy).r, Seen(at + u_green_offset.xy).g, Seen(at + u_blue_offset.xy).b);
    float stripes = sin(at.y * u_scanline_size_1 + u_time * u_scanline_speed_1) +
                    sin(at.y * u_scanline_size_2 + u_time * u_scanline_speed_2);
    color *= 1.0 + stripes * u_scanline_amount;
    color += Grain(floor(at * u_noise_size) + floor(fract(u_time) * 50.0) * 17.0) * u_noise_amount;

    vec2 outwards = pow(abs(fromMiddle) * u_vignette_size + 0.0001, vec2(u_vignette_edge_round));
    float lit = smoothstep(0.0, max(u_vignette_smoothness, 0.001), 1.0 - outwards.x - outwards.y);
    return vec4(mix(rimColor, clamp(color, 0.0, 1.0), lit), 1.0);
}

// Brightens what lies behind, as light does, and never veils it.
vec4 Shade(vec4 picture, vec2 part, vec2 place) { return vec4(picture.rgb, 0.0); }

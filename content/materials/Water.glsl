// Water, and what dips into it. Above the surface a picture stays as it is; below, it is tinted, fades with the
// depth and has a net of light on it. WaterPropertyBlockSetter explains the values.
uniform vec4 _WaterColor, _BorderColor;
uniform vec2 _Tiling, _DistTiling;
uniform vec3 _MoveDirection;
uniform sampler2D _WaterTex, _DistTex;
uniform float _TextureVisibility, _WaterHeight, _WaterDeep, _WaterDepth, _WaterMinAlpha, _BorderWidth;

const float waveHeight = 0.045, softness = 0.02; // units
const float bend = 0.12;                         // of one copy of the net

vec4 Shade(vec4 picture, vec2 part, vec2 place) {
    float wave = sin(place.x * 4.0 + time * 2.2) + 0.5 * sin(place.x * 7.0 - time * 1.3);
    float depth = _WaterHeight + wave * waveHeight - place.y;

    vec2 drift = _MoveDirection.xz * time;
    vec2 bent = textureLod(_DistTex, fract(place * _DistTiling - drift), 0.0).rg * bend;
    vec4 net = textureLod(_WaterTex, fract(place * _Tiling + drift + bent), 0.0);

    vec4 wet = picture;
    wet.rgb = mix(wet.rgb, _WaterColor.rgb * wet.a, _WaterColor.a);
    wet.rgb = mix(wet.rgb, vec3(wet.a), net.r * net.a * _TextureVisibility);
    float sunk = pow(clamp(depth / max(_WaterDeep, 0.001), 0.0001, 1.0), _WaterDepth);
    wet *= mix(1.0, _WaterMinAlpha, sunk);

    float foam = _BorderColor.a * (1.0 - smoothstep(_BorderWidth - softness, _BorderWidth, depth));
    wet = mix(wet, vec4(_BorderColor.rgb, 1.0) * picture.a, foam);
    return mix(picture, wet, smoothstep(-softness, 0.0, depth));
}

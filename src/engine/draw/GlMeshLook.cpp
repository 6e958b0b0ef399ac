#include "engine/draw/GlMeshes.h"
#include "engine/draw/Matrix4.h"

#include <GLES3/gl3.h>

// How a mesh is coloured and lit.
namespace Engine {

const char* const GlMeshes::vertexText = R"(#version 300 es
layout(location = 0) in vec3 at;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 part;
uniform mat4 view;
uniform mat4 meshPlaces[16];
uniform mat4 meshNormals[16];
uniform vec2 meshRepeats;
out vec2 cornerPart;
out vec2 cornerPlace;
out vec3 cornerOwn;
out vec3 cornerNormal;
void main() {
    vec4 place = meshPlaces[gl_InstanceID] * vec4(at, 1.0);
    cornerPart = part * meshRepeats;
    cornerPlace = place.xy;
    cornerOwn = at;
    cornerNormal = mat3(meshNormals[gl_InstanceID]) * normal;
    gl_Position = view * place;
}
)";

const char* const GlMeshes::fragmentHead = R"(#version 300 es
precision highp float;
precision highp int;
precision mediump sampler2DArray;
in vec2 cornerPart;
in vec2 cornerPlace;
in vec3 cornerOwn;
in vec3 cornerNormal;
uniform sampler2DArray pictures;
uniform float time;
uniform float layerScale;
uniform vec4 meshColor, meshSecondColor, meshVisible, meshStored;
uniform vec2 meshStripes[4];
uniform vec4 meshDots[4];
uniform int meshLayer, meshStripeCount, meshDotCount;
uniform float meshLight;
uniform bool meshIsSolid;
out vec4 drawnColor;
vec4 Picture(vec2 part) {
    if (meshLayer < 0) return vec4(1.0);
    vec2 within = (fract(part) - meshVisible.xy) / meshVisible.zw;
    vec4 stored = meshStored * layerScale;
    vec2 pace = stored.zw / meshVisible.zw * 0.5; // sharper than OpenGL would: floors are seen at a slant
    vec4 picture = textureGrad(pictures, vec3(stored.xy + within * stored.zw, float(meshLayer)),
                               dFdx(part) * pace, dFdy(part) * pace);
    return within == clamp(within, 0.0, 1.0) ? picture : vec4(0.0);
}
)";

// As the drawings are shaded: the plain colour over most of it, a deeper one that leans to violet along the
// lower left, a warm pale one on the upper right. Nothing gets grey, and nothing glints.
const char* const GlMeshes::fragmentMain = R"(
float Marked() {
    float inside = -1.0;
    for (int i = 0; i < meshStripeCount; ++i)
        inside = max(inside, min(cornerOwn.y - meshStripes[i].x, meshStripes[i].y - cornerOwn.y));
    for (int i = 0; i < meshDotCount; ++i)
        inside = max(inside, meshDots[i].w - distance(cornerOwn, meshDots[i].xyz));
    return clamp(inside / max(fwidth(inside), 1e-5) + 0.5, 0.0, 1.0);
}
vec3 Lit(vec3 plain) {
    const vec3 toLight = vec3(0.36, 0.66, -0.66);
    vec3 normal = cornerNormal / max(length(cornerNormal), 1e-9);
    float facing = dot(gl_FrontFacing ? -normal : normal, toLight);
    vec3 shade = plain * mix(plain, vec3(1.0), 0.55) * vec3(0.80, 0.73, 0.88) + vec3(0.02, 0.0, 0.06);
    vec3 pale = mix(plain, vec3(1.0, 0.99, 0.94), 0.38);
    vec3 lit = mix(shade, plain, smoothstep(-0.35, 0.75, facing));
    return mix(lit, pale, smoothstep(0.72, 1.04, facing));
}
void main() {
    vec4 color = Picture(cornerPart) * vec4(meshColor.rgb, 1.0) * (1.0 - Marked());
    color += vec4(meshSecondColor.rgb, 1.0) * meshSecondColor.a * (1.0 - color.a);
    if (meshIsSolid && color.a < 0.5) discard;
    vec3 plain = color.rgb / max(color.a, 1e-4);
    float alpha = meshIsSolid ? 1.0 : color.a * meshColor.a;
    drawnColor = Shade(vec4(mix(plain, Lit(plain), meshLight), 1.0) * alpha, cornerPart, cornerPlace);
}
)";

bool GlMeshes::LookAlike(const MeshLook& a, const MeshLook& b) {
    auto plainParts = [](const MeshLook& of) {
        return std::tie(of.mesh, of.color, of.secondColor, of.stripes, of.stripeCount, of.dotCount,
                        of.repeats, of.light, of.isSolid, of.layer, of.visible, of.stored);
    };
    auto isSameDot = [](MeshLook::Dot one, MeshLook::Dot other) {
        return one.at == other.at && one.radius == other.radius;
    };
    return plainParts(a) == plainParts(b) && std::ranges::equal(a.dots, b.dots, isSameDot);
}

void GlMeshes::SetLook(unsigned program, const MeshLook& look, std::span<const Matrix> places,
                       const Matrix& toEye) {
    auto place = [&](const char* name) { return glGetUniformLocation(program, name); };
    auto setMatrices = [&](const char* name, const Matrix4* all) {
        static_assert(sizeof(Matrix4) == 16 * sizeof(float));
        glUniformMatrix4fv(place(name), GLsizei(places.size()), GL_FALSE, all->columns[0].data());
    };
    auto setColor = [&](const char* name, Color c) { glUniform4f(place(name), c.r, c.g, c.b, c.a); };
    auto setRect = [&](const char* name, Rect r) { glUniform4f(place(name), r.x, r.y, r.width, r.height); };

    std::array<Matrix4, mostCopies> inWorld, normals;
    for (size_t i = 0; i < places.size(); ++i) {
        inWorld.at(i) = places[i];
        // Normals stay upright on a surface that is stretched; one that is mirrored shows its other side.
        const Matrix seen = toEye * places[i];
        normals[i] =
            Matrix{Cross(seen.up, seen.forward), Cross(seen.forward, seen.right), Cross(seen.right, seen.up)};
    }
    setMatrices("meshPlaces", inWorld.data());
    setMatrices("meshNormals", normals.data());
    setColor("meshColor", look.color);
    setColor("meshSecondColor", look.secondColor);
    setRect("meshVisible", look.visible);
    setRect("meshStored", look.stored);
    glUniform2f(place("meshRepeats"), look.repeats.x, look.repeats.y);
    glUniform2fv(place("meshStripes"), MeshLook::mostMarks, &look.stripes[0].x);
    static_assert(sizeof(MeshLook::Dot) == 4 * sizeof(float));
    glUniform4fv(place("meshDots"), MeshLook::mostMarks, &look.dots[0].at.x);
    glUniform1i(place("meshStripeCount"), look.stripeCount);
    glUniform1i(place("meshDotCount"), look.dotCount);
    glUniform1i(place("meshLayer"), look.layer);
    glUniform1f(place("meshLight"), look.light);
    glUniform1i(place("meshIsSolid"), look.isSolid);
}

} // namespace Engine

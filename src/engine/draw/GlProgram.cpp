#include "engine/draw/GlProgram.h"

#include "engine/draw/Gl.h"
#include "engine/draw/GlMeshes.h"

#include <GLES3/gl3.h>

namespace Engine {

constexpr int firstOwnUnit = 3; // textures that materials name; the first ones are the engine's

// Below full size a slightly sharper level is taken than OpenGL would: dolls are drawn at half their size.
constexpr const char* vertexText = R"(#version 300 es
layout(location = 0) in vec3 at;
layout(location = 1) in vec2 part;
layout(location = 2) in uvec2 layerAndMask;
layout(location = 3) in vec4 color;
uniform mat4 view;
out vec2 cornerPart;
out vec2 cornerPlace;
out vec4 cornerColor;
flat out uvec2 cornerKind;
void main() {
    cornerPart = part;
    cornerPlace = at.xy;
    cornerColor = color;
    cornerKind = layerAndMask;
    gl_Position = view * vec4(at, 1.0);
}
)";

constexpr const char* pictureText = R"(#version 300 es
precision highp float;
precision highp int;
precision mediump sampler2DArray;
in vec2 cornerPart;
in vec2 cornerPlace;
in vec4 cornerColor;
flat in uvec2 cornerKind;
uniform sampler2DArray pictures;
uniform sampler2D other;
uniform sampler2D masks;
uniform float time;
uniform float layerScale;
out vec4 drawnColor;
vec4 Picture(vec2 part) {
    if (cornerKind.x == 254u) return vec4(1.0);
    if (cornerKind.x == 255u) return texture(other, vec2(part.x, 1.0 - part.y));
    return texture(pictures, vec3(part * layerScale, float(cornerKind.x)), -0.4);
}
)";

constexpr const char* plainShade = "vec4 Shade(vec4 picture, vec2 part, vec2 place) { return picture; }\n";

constexpr const char* pictureMain = R"(
void main() {
    drawnColor = Shade(Picture(cornerPart) * cornerColor, cornerPart, cornerPlace);
    uint interaction = cornerKind.y & 3u, channel = cornerKind.y >> 2u;
    if (interaction != 0u) {
        vec4 mask = texelFetch(masks, ivec2(gl_FragCoord.xy), 0);
        float inside = max(mask.r, channel == 0u ? 0.0 : mask[channel]);
        drawnColor *= interaction == 1u ? inside : 1.0 - inside;
    }
}
)";

// Solid from the alpha on that the corners carry, with an edge of one pixel.
constexpr const char* maskMain = R"(
void main() {
    float alpha = Picture(cornerPart).a;
    float edge = max(fwidth(alpha), 0.01);
    vec4 channels = vec4(0.0);
    channels[cornerKind.y >> 2u] = clamp((alpha - cornerColor.a) / edge + 0.5, 0.0, 1.0);
    drawnColor = channels;
}
)";

namespace {

std::array<std::map<std::string, std::unique_ptr<GlProgram>>, 3> programs; // by kind and material's text

GLuint Compile(GLenum kind, const std::string& text) {
    GLuint shader = glCreateShader(kind);
    const char* start = text.c_str();
    glShaderSource(shader, 1, &start, nullptr);
    glCompileShader(shader);
    GLint worked = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &worked);
    if (worked) return shader;
    char why[1000] = "";
    glGetShaderInfoLog(shader, sizeof why, nullptr, why);
    Log::Error(Text("a material's program is wrong, so the plain one is used: ", why));
    glDeleteShader(shader);
    return 0;
}

} // namespace

unsigned GlProgram::Link(const std::string& vertex, const std::string& fragment) {
    const GLuint halves[]{Compile(GL_VERTEX_SHADER, vertex), Compile(GL_FRAGMENT_SHADER, fragment)};
    const GLuint linked = halves[0] && halves[1] ? glCreateProgram() : 0;
    if (linked) {
        for (GLuint half : halves) glAttachShader(linked, half);
        glLinkProgram(linked);
    }
    for (GLuint half : halves) glDeleteShader(half);
    return linked;
}

GlProgram::GlProgram(Kind kind, const std::string& shade) {
    auto link = [&](const std::string& with) {
        if (kind == Kind::Meshes)
            return Link(GlMeshes::vertexText, GlMeshes::fragmentHead + with + GlMeshes::fragmentMain);
        return Link(vertexText, pictureText + with + (kind == Kind::Masks ? maskMain : pictureMain));
    };
    program = link(shade.empty() ? plainShade : shade);
    if (!program) program = link(plainShade);
    glUseProgram(program);
    glUniform1i(glGetUniformLocation(program, "pictures"), 0);
    glUniform1i(glGetUniformLocation(program, "other"), 1);
    glUniform1i(glGetUniformLocation(program, "masks"), 2);
    viewPlace = glGetUniformLocation(program, "view");
    timePlace = glGetUniformLocation(program, "time");
    scalePlace = glGetUniformLocation(program, "layerScale");
    GLint count = 0;
    glGetProgramiv(program, GL_ACTIVE_UNIFORMS, &count);
    for (GLuint i = 0; i < GLuint(count); ++i) {
        char name[100];
        GLint size;
        GLenum type;
        glGetActiveUniform(program, i, sizeof name, nullptr, &size, &type, name);
        const std::string_view own[] = {"pictures", "other", "masks", "view", "time", "layerScale"};
        const bool isOfLook = kind == Kind::Meshes && std::string_view(name).starts_with("mesh");
        if (!isOfLook && std::find(std::begin(own), std::end(own), name) == std::end(own))
            values.push_back({name, glGetUniformLocation(program, name), type});
    }
}

GlProgram& GlProgram::For(Kind kind, const Material* material) {
    const std::string shade = material ? material->program : "";
    std::unique_ptr<GlProgram>& program = programs[size_t(kind)][shade];
    if (!program) program.reset(new GlProgram(kind, shade));
    return *program;
}

void GlProgram::ForgetAll() { programs = {}; }

void GlProgram::Use(const Matrix4& view, const DrawList::Batch& batch) {
    glUseProgram(program);
    glUniformMatrix4fv(viewPlace, 1, GL_FALSE, view.columns[0].data());
    if (timePlace >= 0) glUniform1f(timePlace, float(Time::Now()));
    if (scalePlace >= 0) glUniform1f(scalePlace, layerScale);
    if (batch.material) SetValues(batch.values, batch.material->values);
}

/// Sets all of them: whoever used the program before may have left others.
void GlProgram::SetValues(const MaterialValues& own, const MaterialValues& shared) {
    int unit = firstOwnUnit;
    for (const Value& value : values) {
        if (value.type == GL_SAMPLER_2D) {
            Ref<Texture> texture = own.GetTexture(value.name);
            if (!texture) texture = shared.GetTexture(value.name);
            const unsigned name = Gl::TextureOf(texture);
            glUniform1i(value.place, unit);
            glActiveTexture(GL_TEXTURE0 + GLenum(unit++));
            glBindTexture(GL_TEXTURE_2D, name);
            glActiveTexture(GL_TEXTURE0);
            continue;
        }
        const Color number =
            own.Numbers().contains(value.name) ? own.GetColor(value.name) : shared.GetColor(value.name);
        if (value.type == GL_FLOAT)
            glUniform1f(value.place, number.r);
        else if (value.type == GL_FLOAT_VEC2)
            glUniform2f(value.place, number.r, number.g);
        else if (value.type == GL_FLOAT_VEC3)
            glUniform3f(value.place, number.r, number.g, number.b);
        else if (value.type == GL_FLOAT_VEC4)
            glUniform4f(value.place, number.r, number.g, number.b, number.a);
    }
}

} // namespace Engine

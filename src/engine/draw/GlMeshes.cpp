#include "engine/draw/GlMeshes.h"

#include "engine/device/Quality.h"
#include "engine/draw/GlProgram.h"

#include <GLES3/gl3.h>

namespace Engine {

constexpr const char* coverVertex = R"(#version 300 es
void main() { gl_Position = vec4(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0, 0.0, 1.0); }
)";
constexpr const char* coverFragment = R"(#version 300 es
precision highp float;
uniform sampler2D drawn;
out vec4 drawnColor;
void main() { drawnColor = texelFetch(drawn, ivec2(gl_FragCoord.xy), 0); }
)";

namespace {

struct Buffers {
    std::weak_ptr<const Mesh> of;
    GLuint array = 0, corners = 0, triangles = 0;
};

/// Drawn with several samples a pixel into the first frame buffer, then made one in the second.
struct Stage {
    int width = 0, height = 0, samples = 0;
    GLuint frames[2]{}, sampled[2]{}, texture = 0;
};

std::vector<Buffers> uploaded;
Stage stage;
GLuint cover = 0, noCorners = 0;

void FreeStage() {
    glDeleteFramebuffers(2, stage.frames);
    glDeleteRenderbuffers(2, stage.sampled);
    glDeleteTextures(1, &stage.texture);
    stage = {};
}

void MakeStage(int width, int height) {
    stage.width = width;
    stage.height = height;
    stage.samples = Quality::EdgeSamples();
    glGenFramebuffers(2, stage.frames);
    glGenRenderbuffers(2, stage.sampled);
    glBindFramebuffer(GL_FRAMEBUFFER, stage.frames[0]);
    auto attach = [&](GLuint buffer, GLenum format, GLenum as) {
        glBindRenderbuffer(GL_RENDERBUFFER, buffer);
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, stage.samples, format, width, height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, as, GL_RENDERBUFFER, buffer);
    };
    attach(stage.sampled[0], GL_RGBA8, GL_COLOR_ATTACHMENT0);
    attach(stage.sampled[1], GL_DEPTH_COMPONENT24, GL_DEPTH_ATTACHMENT);

    glGenTextures(1, &stage.texture);
    glBindTexture(GL_TEXTURE_2D, stage.texture);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, width, height);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    glBindFramebuffer(GL_FRAMEBUFFER, stage.frames[1]);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, stage.texture, 0);
}

Buffers Upload(const std::shared_ptr<const Mesh>& mesh) {
    using Corner = Mesh::Corner;
    Buffers made{mesh};
    glGenVertexArrays(1, &made.array);
    glBindVertexArray(made.array);
    auto fill = [](GLuint& buffer, GLenum kind, const auto& with) {
        glGenBuffers(1, &buffer);
        glBindBuffer(kind, buffer);
        glBufferData(kind, GLsizeiptr(std::span(with).size_bytes()), with.data(), GL_STATIC_DRAW);
    };
    fill(made.corners, GL_ARRAY_BUFFER, mesh->corners);
    fill(made.triangles, GL_ELEMENT_ARRAY_BUFFER, mesh->triangles);
    auto describe = [](GLuint place, int numbers, size_t offset) {
        glVertexAttribPointer(place, numbers, GL_FLOAT, GL_FALSE, sizeof(Corner),
                              reinterpret_cast<const void*>(offset));
        glEnableVertexAttribArray(place);
    };
    describe(0, 3, offsetof(Corner, at));
    describe(1, 3, offsetof(Corner, normal));
    describe(2, 2, offsetof(Corner, part));
    return made;
}

} // namespace

void GlMeshes::Prepare() {
    if (cover) return;
    cover = GlProgram::Link(coverVertex, coverFragment);
    glUseProgram(cover); // the first time waits for the chip
    glGenVertexArrays(1, &noCorners);
}

void GlMeshes::Begin(int width, int height) {
    if (stage.width < width || stage.height < height || stage.samples != Quality::EdgeSamples()) {
        const Stage former = stage;
        FreeStage();
        MakeStage(std::max(width, former.width), std::max(height, former.height));
    }
    glBindFramebuffer(GL_FRAMEBUFFER, stage.frames[0]);
    glDepthMask(GL_TRUE);
    glDepthFunc(GL_LEQUAL);
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
    glDepthMask(GL_FALSE); // only solid meshes write there
}

void GlMeshes::End(unsigned frame) {
    glDisable(GL_DEPTH_TEST);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, stage.frames[1]);
    glBlitFramebuffer(0, 0, stage.width, stage.height, 0, 0, stage.width, stage.height, GL_COLOR_BUFFER_BIT,
                      GL_NEAREST);
    const GLenum spent[]{GL_COLOR_ATTACHMENT0, GL_DEPTH_ATTACHMENT}; // a phone then never writes them out
    glInvalidateFramebuffer(GL_READ_FRAMEBUFFER, 2, spent);
    Prepare();
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glUseProgram(cover);
    glBindVertexArray(noCorners);
    glBindTexture(GL_TEXTURE_2D, stage.texture);
    glDrawArrays(GL_TRIANGLES, 0, 3);
}

void GlMeshes::Draw(const std::shared_ptr<const Mesh>& mesh, int copies) {
    auto found = std::ranges::find(uploaded, mesh, [](const Buffers& one) { return one.of.lock(); });
    if (found == uploaded.end()) found = uploaded.insert(found, Upload(mesh));
    glBindVertexArray(found->array);
    glDrawElementsInstanced(GL_TRIANGLES, GLsizei(mesh->triangles.size()), GL_UNSIGNED_INT, nullptr, copies);
}

void GlMeshes::Tidy() {
    std::erase_if(uploaded, [](const Buffers& one) {
        if (!one.of.expired()) return false;
        glDeleteVertexArrays(1, &one.array);
        glDeleteBuffers(1, &one.corners);
        glDeleteBuffers(1, &one.triangles);
        return true;
    });
    if (uploaded.empty() && stage.texture) FreeStage();
}

void GlMeshes::Forget() {
    uploaded.clear();
    stage = {};
    cover = noCorners = 0;
}

} // namespace Engine

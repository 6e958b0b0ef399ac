#include "engine/draw/Gl.h"

#include "engine/device/Quality.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/GlMeshes.h"
#include "engine/draw/GlProgram.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/home/Loop.h"
#include "engine/home/Memory.h"
#include "engine/home/Window.h"
#include "engine/scene/World.h"

#include <GLES3/gl3.h>
#include <SDL.h>

namespace Engine {

constexpr int tinySide = 24; // pixels; halves as often as the texture array, and is no power of two either
constexpr int manyPixels = 4'000'000; // so many wait for their upload only when a scene begins

namespace {

struct Context {
    SDL_Window* window = nullptr;
    bool ownsWindow = false;
    SDL_GLContext gl = nullptr;
    bool failed = false;
    GLuint vertexArray = 0, vertices = 0, indices = 0;
    int quadsIndexed = 0;
    GLuint atlas = 0;
    int layers = 0;
    int side = 0; ///< of a layer, in pixels
    /// The largest level of the texture array that the chip can hold. One that has only the 2,048 pixels
    /// which OpenGL promises goes without level 0, and shows all pictures half as sharp; so does a low
    /// quality.
    int firstLevel = 0;
    bool isChipSmall = false;
    bool isSoftware = false; ///< the processor draws
    GLuint black = 0;        ///< what is read where there are no masks
    std::vector<std::unique_ptr<TargetPicture>> maskPages;
} context;
int contextNumber = 0; // what was made in an earlier one is gone
int textureLimit = std::numeric_limits<int>::max();

void GiveUp(const std::string& why) {
    if (!std::exchange(context.failed, true))
        Log::Error(Text("nothing can be drawn any more: ", why, ". The game goes on unseen"));
}

int WantedFirstLevel() { return context.isChipSmall || Quality::HalvesPictures() ? 1 : 0; }

void BindQuads() {
    glBindVertexArray(context.vertexArray);
    glBindBuffer(GL_ARRAY_BUFFER, context.vertices);
}

void ReplaceAtlas(int side, int layers) {
    glDeleteTextures(1, &context.atlas);
    glGenTextures(1, &context.atlas);
    glBindTexture(GL_TEXTURE_2D_ARRAY, context.atlas);
    side >>= context.firstLevel;
    glTexStorage3D(GL_TEXTURE_2D_ARRAY, AtlasPixels::levels - context.firstLevel, GL_RGBA8, side, side,
                   layers);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
}

void MakeTarget(TargetPicture& picture) {
    OwnTexture& target = picture.own;
    if (target.frame && target.context == contextNumber) return;
    target.context = contextNumber;
    glGenTextures(1, &target.texture);
    glBindTexture(GL_TEXTURE_2D, target.texture);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, picture.width, picture.height);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glGenFramebuffers(1, &target.frame);
    glBindFramebuffer(GL_FRAMEBUFFER, target.frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, target.texture, 0);
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT);
}

/// A driver keeps a deleted texture until it has drawn with another: here a triangle that nobody sees.
void FreeAtlas() {
    ReplaceAtlas(tinySide, 1);
    TargetPicture unseen(tinySide, tinySide);
    MakeTarget(unseen);
    glViewport(0, 0, tinySide, tinySide);
    const DrawList::Vertex corners[]{{.x = 0, .y = 0}, {.x = 1, .y = 0}, {.x = 0, .y = 1}};
    BindQuads();
    glBufferData(GL_ARRAY_BUFFER, sizeof corners, corners, GL_STREAM_DRAW);
    GlProgram::For(GlProgram::Kind::Pictures, nullptr).Use(Matrix4::Flat({0, 0, -1}, {1, 1, 1}), {});
    glDrawArrays(GL_TRIANGLES, 0, 3);
    glFinish();
}

/// An empty texture array, into which the pictures come again as they are drawn. The former one goes first,
/// so that the two never take memory at once.
void BeginAtlas() {
    if (context.atlas) FreeAtlas();
    context.layers = Atlas::LayerCount();
    context.firstLevel = WantedFirstLevel();
    Atlas::isCoarse = context.firstLevel > 0;
    // The first picture comes sooner when less memory has to be cleared for it.
    context.side = context.atlas ? Atlas::side : Atlas::UsedSide();
    ReplaceAtlas(context.side, context.layers);
    Atlas::ForgetUploads();
}

/// While it lives, textures are read from: whoever has one gives it the place.
struct Reading {
    Reading() {
        glGenFramebuffers(1, &frame);
        glBindFramebuffer(GL_READ_FRAMEBUFFER, frame);
    }
    ~Reading() { glDeleteFramebuffers(1, &frame); }
    Reading(const Reading&) = delete;
    GLuint frame = 0;
};

/// More or larger layers, with what stands in the former ones copied on the chip.
void GrowAtlas() {
    const GLuint former = std::exchange(context.atlas, 0);
    const int filled = std::exchange(context.layers, Atlas::LayerCount());
    const int formerSide = std::exchange(context.side, Atlas::side);
    ReplaceAtlas(context.side, context.layers);
    Reading reading;
    for (int layer = 0; layer < filled; ++layer)
        for (int level = 0; level < AtlasPixels::levels - context.firstLevel; ++level) {
            const int side = formerSide >> (level + context.firstLevel);
            glFramebufferTextureLayer(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, former, level, layer);
            glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, level, 0, 0, layer, 0, 0, side, side);
        }
    glDeleteTextures(1, &former);
}

/// One level at a time, so that the copy takes little memory.
void MoveInAtlas() {
    const std::vector<Atlas::Move> moves = Atlas::TakeMoves();
    if (moves.empty()) return;
    int right = 0, bottom = 0;
    for (const Atlas::Move& move : moves) {
        right = std::max(right, move.copyX + move.width);
        bottom = std::max(bottom, move.copyY + move.height);
    }
    const int levels = AtlasPixels::levels - context.firstLevel;
    GLuint copy = 0;
    glGenTextures(1, &copy);
    glBindTexture(GL_TEXTURE_2D, copy);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, right >> context.firstLevel, bottom >> context.firstLevel);
    glBindTexture(GL_TEXTURE_2D_ARRAY, context.atlas);
    Reading reading;
    for (int level = 0; level < levels; ++level) {
        const int shift = level + context.firstLevel;
        glFramebufferTextureLayer(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, context.atlas, level,
                                  moves.front().fromLayer);
        for (const Atlas::Move& move : moves)
            glCopyTexSubImage2D(GL_TEXTURE_2D, 0, move.copyX >> shift, move.copyY >> shift,
                                move.fromX >> shift, move.fromY >> shift, move.width >> shift,
                                move.height >> shift);
        glFramebufferTexture2D(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, copy, 0);
        for (const Atlas::Move& move : moves)
            glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, level, move.x >> shift, move.y >> shift, move.layer,
                                move.copyX >> shift, move.copyY >> shift, move.width >> shift,
                                move.height >> shift);
    }
    glDeleteTextures(1, &copy);
}

void SetUp() {
    glGenVertexArrays(1, &context.vertexArray);
    glBindVertexArray(context.vertexArray);
    glGenBuffers(1, &context.vertices);
    glGenBuffers(1, &context.indices);
    glBindBuffer(GL_ARRAY_BUFFER, context.vertices);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, context.indices);
    using Vertex = DrawList::Vertex;
    auto offset = [](size_t bytes) { return reinterpret_cast<const void*>(bytes); };
    glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, sizeof(Vertex), offset(offsetof(Vertex, x)));
    glVertexAttribPointer(1, 2, GL_UNSIGNED_SHORT, GL_TRUE, sizeof(Vertex), offset(offsetof(Vertex, u)));
    glVertexAttribIPointer(2, 2, GL_UNSIGNED_BYTE, sizeof(Vertex), offset(offsetof(Vertex, layer)));
    glVertexAttribPointer(3, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Vertex), offset(offsetof(Vertex, color)));
    for (GLuint i = 0; i < 4; ++i) glEnableVertexAttribArray(i);

    glGenTextures(1, &context.black);
    glBindTexture(GL_TEXTURE_2D, context.black);
    const uint8_t pixel[4]{};
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, 1, 1, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixel);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    GLint largest = 0;
    glGetIntegerv(GL_MAX_TEXTURE_SIZE, &largest);
    context.isChipSmall = std::min(largest, textureLimit) < Atlas::side;
    const auto* renderer = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    context.isSoftware = renderer && std::string_view(renderer).starts_with("llvmpipe");

    // Many scenes need no other program, and the compiler's tables take 5 MB. They come back when needed.
    GlProgram::For(GlProgram::Kind::Pictures, nullptr);
    if (Loop::sharesWork)
        GlProgram::For(GlProgram::Kind::Masks, nullptr); // later it would wait for a club's uploads
    glReleaseShaderCompiler();
}

bool MakeContext() {
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    if (!context.window) {
        if (!SDL_WasInit(SDL_INIT_VIDEO)) {
            SDL_SetHint(SDL_HINT_VIDEODRIVER, Window::unseenDrivers);
            SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"); // nobody would take the event that asks to quit
            if (SDL_InitSubSystem(SDL_INIT_VIDEO)) return GiveUp(SDL_GetError()), false;
        }
        context.window = SDL_CreateWindow("", 0, 0, 16, 16, SDL_WINDOW_OPENGL | SDL_WINDOW_HIDDEN);
        context.ownsWindow = true;
        if (!context.window) return GiveUp(SDL_GetError()), false;
    }
    context.gl = SDL_GL_CreateContext(context.window);
    if (!context.gl) return GiveUp(SDL_GetError()), false;
    ++contextNumber;
    SetUp();
    return true;
}

bool Ready() {
    if (context.failed || Window::IsChipAway()) return false;
    return context.gl || MakeContext();
}

void Upload(const Atlas::Upload& one) {
    glBindTexture(GL_TEXTURE_2D_ARRAY, context.atlas);
    const uint8_t* from = one.pixels->data();
    for (int level = 0; level < AtlasPixels::levels; ++level) {
        const int width = one.width >> level, height = one.height >> level;
        if (level >= context.firstLevel)
            glTexSubImage3D(GL_TEXTURE_2D_ARRAY, level - context.firstLevel, one.x >> level, one.y >> level,
                            one.layer, width, height, 1, GL_RGBA, GL_UNSIGNED_BYTE, from);
        from += size_t(width) * size_t(height) * 4;
    }
}

/// Also for what a new scene shows only later: that frame would wait for its program.
void MakePrograms() {
    for (const Ref<Renderer>& one : World::FindAll<Renderer>(true)) {
        const bool isMesh = dynamic_cast<const MeshRenderer*>(one.Get());
        if (isMesh) GlMeshes::Prepare();
        GlProgram::For(isMesh ? GlProgram::Kind::Meshes : GlProgram::Kind::Pictures, one->material.Get());
    }
}

void UpdateAtlas() {
    const auto isTooSmall = [] {
        return context.layers < Atlas::LayerCount() || context.side < Atlas::UsedSide();
    };
    if (context.layers > 0 && isTooSmall() && Atlas::IsAnyUploaded()) GrowAtlas();
    if (context.layers > Atlas::LayerCount() || isTooSmall() || context.firstLevel != WantedFirstLevel())
        BeginAtlas();
    MoveInAtlas();
    GlProgram::layerScale = float(Atlas::side) / float(context.side);
    std::optional<Memory::Reuse> reuse;
    if (Atlas::WaitingPixels() > manyPixels) reuse.emplace();
    for (std::vector<Atlas::Upload> some; !(some = Atlas::TakeUploads()).empty(); some.clear()) {
        for (const Atlas::Upload& one : some) Upload(one);
        if (Atlas::isDark && Loop::IsFrameFull()) return;
    }
    if (std::exchange(Atlas::isDark, false)) MakePrograms();
}

/// Four corners make two triangles.
void IndexQuads(int quads) {
    if (quads <= context.quadsIndexed) return;
    context.quadsIndexed = std::max(quads, 4096) * 2;
    std::vector<uint32_t> all;
    all.reserve(size_t(context.quadsIndexed) * 6);
    for (uint32_t i = 0; i < uint32_t(context.quadsIndexed); ++i)
        for (uint32_t corner : {0u, 1u, 2u, 0u, 2u, 3u}) all.push_back(i * 4 + corner);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(all.size() * 4), all.data(), GL_STATIC_DRAW);
}

void Bind(int unit, GLenum kind, GLuint texture) {
    glActiveTexture(GL_TEXTURE0 + GLenum(unit));
    glBindTexture(kind, texture);
    glActiveTexture(GL_TEXTURE0);
}

/// The places of a batch's mesh and of the later ones that can go out in the same call; those are marked as
/// drawn. Only where the depth buffer decides what is seen may one be taken out of its turn.
std::vector<Matrix> TakeCopies(const DrawList& list, const DrawList::Batch& first,
                               std::vector<bool>& isDrawn) {
    const MeshLook& look = list.Meshes()[size_t(first.mesh)];
    std::vector<Matrix> places{look.place};
    for (const DrawList::Batch& batch : list.Batches().subspan(size_t(&first - list.Batches().data()) + 1)) {
        if (batch.mesh < 0 || batch.hasDepth != first.hasDepth || places.size() == GlMeshes::mostCopies)
            break;
        if (isDrawn[size_t(batch.mesh)]) continue;
        const MeshLook& next = list.Meshes()[size_t(batch.mesh)];
        if (GlMeshes::LookAlike(look, next) && batch.material == first.material &&
            batch.values == first.values) {
            places.push_back(next.place);
            isDrawn[size_t(batch.mesh)] = true;
        } else if (!(first.hasDepth && look.isSolid && next.isSolid)) {
            break;
        }
    }
    return places;
}

int CallsOf(const DrawList& list) {
    std::vector<bool> isMeshDrawn(list.Meshes().size());
    int calls = 0;
    for (const DrawList::Batch& batch : list.Batches()) {
        if (batch.mesh >= 0 && isMeshDrawn[size_t(batch.mesh)]) continue;
        if (batch.mesh >= 0) TakeCopies(list, batch, isMeshDrawn);
        ++calls;
    }
    return calls;
}

void DrawMesh(const MeshLook& look, std::span<const Matrix> places, const DrawList::Batch& batch,
              const Drawing::Pass& pass) {
    GlProgram& program = GlProgram::For(GlProgram::Kind::Meshes, batch.material.Get());
    program.Use(pass.view, batch);
    GlMeshes::SetLook(program.Name(), look, places, pass.toEye);
    Bind(0, GL_TEXTURE_2D_ARRAY, context.atlas);
    look.isSolid || batch.hasDepth ? glEnable(GL_DEPTH_TEST) : glDisable(GL_DEPTH_TEST);
    glDepthMask(look.isSolid);
    GlMeshes::Draw(look.mesh, int(places.size()));
    glDepthMask(GL_FALSE);
    BindQuads();
}

/// A software driver queues its work, and each place in that queue keeps its memory and its textures until it
/// is used again. So only the first one is ever used for pictures.
void KeepQueueShort() {
    if (context.isSoftware) glFinish();
}

void DrawBatches(const DrawList& list, const Drawing::Pass& pass, bool isMask) {
    if (list.Batches().empty()) return;
    Matrix4 view = pass.view;
    if (!pass.isPerspective) // a flat camera sees pictures at any z
        for (Matrix4::Column& column : view.columns) column[2] = 0;
    BindQuads();
    IndexQuads(int(list.Vertices().size() / 4));
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(list.Vertices().size() * sizeof(DrawList::Vertex)),
                 list.Vertices().data(), GL_STREAM_DRAW);
    std::vector<bool> isMeshDrawn(list.Meshes().size());
    for (const DrawList::Batch& batch : list.Batches()) {
        if (batch.mesh >= 0 && isMeshDrawn[size_t(batch.mesh)]) continue;
        KeepQueueShort();
        if (batch.mesh >= 0) {
            DrawMesh(list.Meshes()[size_t(batch.mesh)], TakeCopies(list, batch, isMeshDrawn), batch, pass);
            continue;
        }
        if (!list.Meshes().empty()) batch.hasDepth ? glEnable(GL_DEPTH_TEST) : glDisable(GL_DEPTH_TEST);
        GlProgram& program = isMask ? GlProgram::For(GlProgram::Kind::Masks, nullptr)
                                    : GlProgram::For(GlProgram::Kind::Pictures, batch.material.Get());
        program.Use(view, batch);
        GLuint other = context.black, masks = context.black;
        if (batch.other) {
            auto& target = const_cast<TargetPicture&>(static_cast<const TargetPicture&>(*batch.other));
            if (target.own.texture) other = target.own.texture;
        }
        if (!isMask && batch.maskPage >= 0) masks = context.maskPages[size_t(batch.maskPage)]->own.texture;
        Bind(0, GL_TEXTURE_2D_ARRAY, context.atlas);
        Bind(1, GL_TEXTURE_2D, other);
        Bind(2, GL_TEXTURE_2D, masks);
        glDrawElements(GL_TRIANGLES, batch.quads * 6, GL_UNSIGNED_INT,
                       reinterpret_cast<const void*>(size_t(batch.firstQuad) * 24));
    }
    KeepQueueShort();
}

/// Each page is as large as the whole target.
void DrawMasks(const Drawing::Pass& pass, int width, int height) {
    glBlendFunc(GL_ONE, GL_ONE);
    glBlendEquation(GL_MAX);
    for (int i = 0; i < pass.pageCount; ++i) {
        if (i == int(context.maskPages.size())) context.maskPages.emplace_back();
        std::unique_ptr<TargetPicture>& page = context.maskPages[size_t(i)];
        if (!page || page->width < width || page->height < height)
            page = std::make_unique<TargetPicture>(width, height);
        MakeTarget(*page);
        glBindFramebuffer(GL_FRAMEBUFFER, page->own.frame);
        glClearColor(0, 0, 0, 0);
        glClear(GL_COLOR_BUFFER_BIT);
        DrawBatches(pass.pages[size_t(i)]->list, pass, true);
    }
}

void Clear(const Rect& area, const Color& color) {
    glEnable(GL_SCISSOR_TEST);
    glScissor(int(area.x), int(area.y), int(area.width), int(area.height));
    glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
    glClear(GL_COLOR_BUFFER_BIT);
    glDisable(GL_SCISSOR_TEST);
}

/// Replaces what a pass has drawn into `frame` by what its filter makes of it.
void Filter(const Drawing::Pass& pass, GLuint frame) {
    auto& copy = static_cast<TargetPicture&>(*pass.unfiltered);
    MakeTarget(copy);
    const int x = int(pass.pixels.x), y = int(pass.pixels.y);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, frame);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, copy.own.frame);
    glBlitFramebuffer(x, y, x + copy.width, y + copy.height, 0, 0, copy.width, copy.height,
                      GL_COLOR_BUFFER_BIT, GL_NEAREST);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glDisable(GL_BLEND);
    DrawBatches(pass.filter->list, *pass.filter, false);
}

} // namespace

bool Gl::Open(SDL_Window* window) {
    context.window = window;
    return Ready();
}

void Gl::Close() {
    Window::KeepDrivers();
    GlProgram::ForgetAll();
    GlMeshes::Forget();
    context.maskPages.clear();
    if (context.gl) SDL_GL_DeleteContext(context.gl);
    if (context.ownsWindow) SDL_DestroyWindow(context.window);
    context = {};
}

bool Gl::IsSoftware() { return context.isSoftware; }

void Gl::LimitTextures(int side) { textureLimit = side; }

bool Gl::Draw(const Drawing::Pass& pass, TargetPicture* screen) {
    if (!Ready()) return false;
    UpdateAtlas();
    GlMeshes::Tidy();
    auto* target = pass.target ? static_cast<TargetPicture*>(pass.target.get()) : screen;
    if (target) MakeTarget(*target);
    glDisable(GL_SCISSOR_TEST);
    glEnable(GL_BLEND);
    const Rect& area = pass.pixels;
    const int width = int(area.x + area.width), height = int(area.y + area.height);
    glViewport(int(area.x), int(area.y), int(area.width), int(area.height));
    DrawMasks(pass, width, height); // first, since the pictures read them

    const GLuint frame = target ? target->own.frame : 0;
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    if (pass.clears) Clear(area, pass.clearColor);
    glBlendEquation(GL_FUNC_ADD);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    const bool hasMeshes = !pass.list.Meshes().empty();
    if (hasMeshes) GlMeshes::Begin(width, height);
    DrawBatches(pass.list, pass, false);
    if (hasMeshes) GlMeshes::End(frame);
    if (pass.filter) Filter(pass, frame);
    return true;
}

void Gl::EndFrame() {
    if (!context.gl || !Window::HasLostChip()) return;
    Log::Warning("the graphics chip was taken away; everything is sent to it again");
    SDL_Window* window = context.window;
    const bool ownsWindow = std::exchange(context.ownsWindow, false);
    Close();
    context.window = window;
    context.ownsWindow = ownsWindow;
}

unsigned Gl::FrameOf(TargetPicture& target) {
    if (!Ready()) return 0;
    MakeTarget(target);
    return target.own.frame;
}

std::vector<Texture::Pixel> Gl::ReadPixels(TargetPicture& from) {
    std::vector<Texture::Pixel> pixels(size_t(from.width) * size_t(from.height));
    const GLuint frame = FrameOf(from);
    if (!frame) return pixels;
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glReadPixels(0, 0, from.width, from.height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    for (Texture::Pixel& pixel : pixels)
        if (pixel.a != 255) pixel = Texture::Pixel::Divided(&pixel.r);
    return pixels;
}

unsigned Gl::TextureOf(const Ref<Texture>& texture) {
    if (!texture) return 0;
    if (texture->IsTarget()) return static_cast<TargetPicture&>(*texture->GetPicture()).own.texture;
    auto& picture = static_cast<PixelPicture&>(*texture->GetPicture());
    if (picture.own.texture && picture.own.context == contextNumber) return picture.own.texture;
    picture.own.context = contextNumber;
    glGenTextures(1, &picture.own.texture);
    glBindTexture(GL_TEXTURE_2D, picture.own.texture);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, picture.width, picture.height, 0, GL_RGBA, GL_UNSIGNED_BYTE,
                 picture.bytes.data());
    glGenerateMipmap(GL_TEXTURE_2D);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
    return picture.own.texture;
}

int Gl::CallsFor(const Drawing::Pass& pass) {
    int calls = CallsOf(pass.list) + (pass.filter ? CallsOf(pass.filter->list) : 0);
    for (int i = 0; i < pass.pageCount; ++i) calls += CallsOf(pass.pages[size_t(i)]->list);
    return calls;
}

void OwnTexture::Free() {
    if (Engine::context.gl && context == contextNumber) {
        if (frame) glDeleteFramebuffers(1, &frame);
        if (texture) glDeleteTextures(1, &texture);
    }
    frame = texture = 0;
}

} // namespace Engine

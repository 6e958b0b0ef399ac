#include "engine/home/VideoFile.h"

#include "engine/device/Files.h"
#include "engine/draw/Gl.h"
#include "engine/draw/Picture.h"
#include "engine/home/WebRequest.h"

#include <GLES3/gl3.h>
#include <cstdlib>
#include <emscripten.h>

namespace Engine {

/// What the page tells of a video.
struct PageVideo {
    bool isOpen = false;
    std::string fault; ///< why it can't be played, or not any more
    int width = 0, height = 0;
    double length = 0;
    std::string sound;
};

extern "C" {

EMSCRIPTEN_KEEPALIVE void OnVideoOpen(PageVideo* video, int width, int height, double length, char* sound,
                                      int soundSize) {
    *video = {true, "", width, height, length, {sound, size_t(soundSize)}};
    std::free(sound);
}
EMSCRIPTEN_KEEPALIVE void OnVideoFault(PageVideo* video, char* reason) {
    video->fault = reason;
    std::free(reason);
}

} // extern "C"

struct VideoFile::Parts {
    std::string source;
    std::optional<WebRequest> download;
    bool isAtPage = false;
    PageVideo video;

    std::string Bytes() const {
        constexpr std::string_view scheme = "file://";
        if (!download) return Files::Read(source.substr(source.starts_with(scheme) ? scheme.size() : 0));
        if (!download->Error().empty()) throw std::runtime_error(download->Error());
        return download->Body();
    }
};

VideoFile::VideoFile(const std::string& source) : parts(new Parts{.source = source}) {
    if (source.starts_with("http://") || source.starts_with("https://")) parts->download.emplace(source);
}

VideoFile::~VideoFile() {
    EM_ASM({ Videos.close($0); }, &parts->video);
}

bool VideoFile::IsOpen() {
    if (parts->download && !parts->download->IsDone()) return false;
    if (!std::exchange(parts->isAtPage, true)) {
        const std::string bytes = parts->Bytes();
        EM_ASM({ Videos.open($0, HEAPU8.slice($1, $1 + $2)); }, &parts->video, bytes.data(), bytes.size());
        parts->download.reset();
    }
    if (!parts->video.fault.empty()) throw std::runtime_error(parts->video.fault);
    return parts->video.isOpen;
}

double VideoFile::Length() const { return parts->video.length; }
std::string VideoFile::TakeSound() { return std::exchange(parts->video.sound, {}); }

bool VideoFile::MoveTo(double seconds) {
    if (!parts->video.fault.empty()) throw std::runtime_error(parts->video.fault);
    return EM_ASM_INT({ return Videos.moveTo($0, $1); }, &parts->video, seconds);
}

void VideoFile::Rewind() { MoveTo(0); }

Ref<Texture> VideoFile::NewTexture() const {
    return Texture::NewTarget(parts->video.width, parts->video.height);
}

/// It never leaves the graphics chip: to get its pixels from there would take 20 times as long.
void VideoFile::Paint(Texture& texture) {
    const GLuint target = Gl::FrameOf(static_cast<TargetPicture&>(*texture.GetPicture()));
    if (!target) return;
    GLuint picture = 0, frame = 0;
    glGenTextures(1, &picture);
    glBindTexture(GL_TEXTURE_2D, picture);
    if (EM_ASM_INT({ return Videos.fillTexture($0); }, &parts->video)) {
        glGenFramebuffers(1, &frame);
        glBindFramebuffer(GL_READ_FRAMEBUFFER, frame);
        glFramebufferTexture2D(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, picture, 0);
        glBindFramebuffer(GL_DRAW_FRAMEBUFFER, target);
        const int width = texture.Width(), height = texture.Height(); // the target's lowest row is its first
        glBlitFramebuffer(0, 0, width, height, 0, height, width, 0, GL_COLOR_BUFFER_BIT, GL_NEAREST);
        glDeleteFramebuffers(1, &frame);
    }
    glDeleteTextures(1, &picture);
}

} // namespace Engine

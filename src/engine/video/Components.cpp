/*
 * Registers the player and tells Resources how to find and list clips; a clip holds just its
 * file's place, and a name without a file gives null.
 */
#include "engine/video/VideoPlayer.h"

namespace Engine {

COMPONENT_LIST(RegisterVideoComponents, VideoPlayer)

static Asset* MakeClip(const std::string& path) {
    std::string file = Content::Find(Text("videos/", path, ".webm"));
    if (file.empty()) return nullptr;
    auto* clip = new VideoClip;
    clip->file = std::move(file);
    return clip;
}

void RegisterVideos() {
    RegisterVideoComponents();
    Resources::AddKind<VideoClip>(
        {MakeClip, [](const std::string&) { return Content::List("videos", ".webm"); }});
}

} // namespace Engine

#pragma once

#include "engine/ui/Graphic.h"
#include "engine/video/VideoPlayer.h"

namespace KOZ::Video {

/// Shows what a player plays in a rectangle of the UI. The template "UI/VideoScreen" has both.
class VideoSurface : public Engine::Graphic {
public:
    Ref<Engine::VideoPlayer> player;

    FIELDS(player)

protected:
    void Paint(Engine::DrawList& list, const Engine::Matrix& place, const Rect& area, Color shown) override {
        if (player) player->DrawInto(list, place, area, shown);
    }
};

} // namespace KOZ::Video

#pragma once

#include "WholeClub.h"

namespace Location::DrawClub {

/// At a place for drawing she also needs its tool. The spray takes her there.
inline void Fulfil(Wisher& her) {
    static const std::map<WishType, ActivityType> tools{{WishType::DRAW_PENCIL, ActivityType::PAPER_PENCIL},
                                                        {WishType::DRAW_PAINTS, ActivityType::PAINTING_BRUSH},
                                                        {WishType::DRAW_SPRAY, ActivityType::PAINTING_SPRAY}};
    her.club.LookAt((her.goal.transform->Position() + her.ana.transform->Position()) / 2);
    if (her.wish != WishType::DRAW_SPRAY) her.Grant();
    if (const auto tool = tools.find(her.wish); tool != tools.end()) her.Give(tool->second);
}

} // namespace Location::DrawClub

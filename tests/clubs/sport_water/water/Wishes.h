#pragma once

#include "WholeClub.h"
#include "location/life/games/AGamePlace.h"

namespace Location::WaterClub {

inline void PlayBall(Wisher& her, const std::string& courtHolder) {
    AGamePlace& court = *her.club[her.zone + courtHolder].GetBelow<AGamePlace>();
    her.Put(her.ana, court);
    her.Put(her.Partner(), court);
}

inline void GiveBalloon(Wisher& her) {
    Object& balloon = her.club[her.zone + "Balloons/Gold"];
    Object& string = *balloon.Find("String");
    her.club.Carry(*balloon.Find("Skin"), her.goal);
    her.club.Run(5);
    her.Hand(*string.Get<Activity>(), her.ana);
}

inline void Fulfil(Wisher& her) {
    if (her.wish == WishType::VOLLEY_BALL) {
        her.Give(ActivityType::VOLLEY_BALL);
        return PlayBall(her, "Volleyball");
    }
    if (her.wish == WishType::WANT_BALLOON) return GiveBalloon(her);
    if (her.wish == WishType::WANT_HILL || her.goal.name == "Stream") {
        her.club.LookAt((her.goal.transform->Position() + her.ana.transform->Position()) / 2);
        her.Give(ActivityType::LIFE_BUOY);
    }
    her.Grant();
    if (her.wish == WishType::PLAY_WATER_BALL) PlayBall(her, "Spots");
}

} // namespace Location::WaterClub

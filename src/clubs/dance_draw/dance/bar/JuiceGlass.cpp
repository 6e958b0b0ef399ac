#include "clubs/dance_draw/dance/bar/JuiceGlass.h"

#include "engine/tween/Tween.h"
#include "location/core/doll/IsDoll.h"

namespace Location::RurerEdar {

using Engine::Ease;
using Engine::Tween;

COMPONENT(CoctailTaker, ActivityTaker)
COMPONENT(JuiceGlass, DrinkActivity)

constexpr float garnishTime = 0.3f; // s

void JuiceGlass::OnCreated() {
    DrinkActivity::OnCreated();
    Empty();
}

void JuiceGlass::Fill(float seconds) {
    activityType = ActivityType::DRINK_COCTAIL;
    Tween::ScaleY(juice, 1, seconds).Ease(Ease::Linear);
    Tween::Scale(garnish, 1, garnishTime).Ease(Ease::OutBack).Delay(seconds);
}

void JuiceGlass::BreakAction(ActivityTaker* place) {
    DrinkActivity::BreakAction(place);
    if (IsDoll(place)) Empty();
}

void JuiceGlass::Empty() {
    activityType = ActivityType::NONE;
    Tween::KillAll(juice);
    Tween::KillAll(garnish);
    juice->SetScale({1, 0, 1});
    garnish->SetScale(0);
}

} // namespace Location::RurerEdar

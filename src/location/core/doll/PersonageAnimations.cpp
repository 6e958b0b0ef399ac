#include "location/core/doll/PersonageAnimations.h"

namespace Location {

using enum ActivityType;
using Names = std::vector<std::string_view>;

/// With things, standing.
static const std::map<ActivityType, Names> standing = {
    {FOOD, {"drinking_Lf_stay"}},
    {DUOZ_GUITAR, {"guitar_playing"}},
    {RS_GUITAR, {"guitar_playing"}},
    {RS_GUITAR1, {"guitar_playing"}},
    {RS_TRUBA, {"play_trumpet"}},
    {DRINK_COCTAIL, {"drinking_glass_stay"}},
    {BOWLING_BALL, {"bowling_throw_ball"}},
    {BADMINTON_RACQUET,
     {"hit_shuttlecock_idle", "hit_shuttlecock_idle", "hit_shuttlecock", "hit_shuttlecock_2"}},
    {BASEBALL_BAT,
     {"hit_baseball_ball_idle", "hit_baseball_ball_idle2", "hit_baseball_ball", "hit_baseball_ball_2"}},
    {BASKETBALL_BALL, {"basketball_idle", "basketball_throw_ball", "basketball_throw_ball_2"}},
    {FOOT_BALL, {"soccer_attack", "soccer_keep_Lf", "soccer_keep_Rt", "soccer_trick"}},
    {OVOID_BALL, {"rugby_no_ball_idle", "rugby_throw_ball", "rugby_catch_ball"}},
    {BOOK, {"reading_stay"}},
    {HOOP, {"spin_hoop"}},
    {WATER_BALL, {"throw_ball"}},
    {PHONE, {"talking_1_phone", "talking_2_phone", "talking_3_phone"}},
    {PAINTING_BRUSH, {"drawing_canvas"}},
    {TENNIS_RACQUET, {"idle_tennis_ball", "hit_tennis_ball_1", "hit_tennis_ball_2"}},
    {VOLLEY_BALL, {"throw_ball"}},
    {SCISSORS, {"cut_scissors"}},
    {POM_POMS, {"pom_poms", "pom_poms2"}},
    {ROLLER_SHOES, {"roller_blading"}},
    {ONE_WHEEL, {"ride_unicycle_cycleForward", "ride_unicycle_cycleBack"}},
    {SCOOTER, {"ride_scooter_idle", "ride_scooter_idle2", "ride_scooter", "ride_scooter2", "ride_scooter3"}},
    {SKATE_BOARD, {"skateboard_idle", "skateboard_idle2", "skateboard", "skateboard2", "skateboard3"}},
    {GYROSCOOTER, {"ride_hoverboard_cycleForward", "ride_hoverboard_cycleBack"}},
    {WHISTLE, {"blow_whistle"}},
    {JUMP_ROPE, {"jump_rope", "jump_rope2"}},
    {WEIGHT, {"weight_1"}},
    {DUMBBELS, {"dumbbell_1", "dumbbell_2"}},
    {CLUBS, {"clubs_exercises", "clubs_exercises2"}},
    {GYMNASTICS_BALL, {"gymnastics_ball_exercises"}},
    {DRINK_CUPS, {"drinking_glass_stay"}},
    {DRINK_SODA, {"drinking_Lf_stay"}},
    {DRINK_PACKS, {"drinking_glass_stay"}},
    {DRINK_FRESH, {"drinking_Rt_stay"}},
    {ICE_CREAM, {"eating_icecream"}},
    {HEADPHONES, {"dancing_1", "dancing_3", "dancing_5", "dancing_6", "dancing_7"}},
    {POWDER, {"powder"}},
    {POPCORN, {"eating_popcorn"}},
    {MICROPHONE, {"speaks_microphone"}},
    {REWARD, {"cup_happy"}},
    {PAPER_PENCIL, {"drawing_table"}},
    {PAINTING_SPRAY, {"drawing_spray", "drawing_spray_glasses", "drawing_spray_glasses_idle"}},
    {METER, {"meter"}},
    {SUB_BOARD, {"idle_sup_board_ground", "swim_sup_board_standing", "swim_sup_board_sit"}},
    {SERF_BOARD, {"idle_surf_board_ground", "swim_surf_board_standing", "swim_surf_board_lying"}},
    {BOWLING_THROW_BALL, {"bowling_throw_ball_1", "bowling_throw_ball_2"}},
    {BOWLING_IDLE, {"bowling_idle_1", "bowling_idle_2"}},
    {BOWLING_JOY, {"bowling_joy_1", "bowling_joy_2"}},
};

/// With things, on a seat. Drinks have one for a chair, a deckchair and a pillow.
static const std::map<ActivityType, Names> sitting = {
    {FOOD, {"sit_chair_drinking_Lf", "sit_on_deckchair_drinking_Lf", "sit_on_pillow_drinking_Lf"}},
    {DRINK_COCTAIL,
     {"sit_chair_drinking_glass", "sit_on_deckchair_drinking_glass", "sit_on_pillow_drinking_glass"}},
    {BOOK, {"reading"}},
    {PHONE, {"sit_chair_talking_1_phone", "sit_chair_talking_2_phone", "sit_chair_talking_3_phone"}},
    {DRINK_CUPS, {"sit_chair_drinking_glass"}},
    {DRINK_SODA, {"sit_chair_drinking_Lf", "sit_on_deckchair_drinking_Lf", "sit_on_pillow_drinking_Lf"}},
    {DRINK_PACKS,
     {"sit_chair_drinking_glass", "sit_on_deckchair_drinking_glass", "sit_on_pillow_drinking_glass"}},
    {DRINK_FRESH, {"sit_chair_drinking", "sit_on_deckchair_drinking_Rt", "sit_on_pillow_drinking_Rt"}},
    {POPCORN, {"sits_eating_popcorn"}},
    {MICROPHONE, {"sits_speaks_microphone"}},
};

static const std::map<TakerType, Names> atPlaces = {
    {TakerType::CHAIR, {"sit_chair"}},
    {TakerType::PILLOW, {"sit_on_pillow"}},
    {TakerType::STAGE, {"dancing_1", "dancing_2", "dancing_3"}},
    {TakerType::DRUMS1, {"play_drums_2"}},
    {TakerType::DRUMS2, {"play_drums_1"}},
    {TakerType::PIANO, {"play_piano"}},
    {TakerType::TRAMPOLINE_SMALL, {"trampoline_4", "trampoline_2", "trampoline_3", "trampoline_1"}},
    {TakerType::TRAMPOLINE_BLUE, {"trampoline_2", "trampoline_1", "trampoline_3", "trampoline_4"}},
    {TakerType::TRAMPOLINE_BIG, {"trampoline_3", "trampoline_2", "trampoline_1", "trampoline_4"}},
    {TakerType::TRAMPOLINE_WATER, {"trampoline_1", "trampoline_2", "trampoline_3", "trampoline_4"}},
    {TakerType::TREADMILL, {"treadmill_1"}},
    {TakerType::HANGING_HOOPS_TWO, {"air_two_rings"}},
    {TakerType::HANGING_HOOPS_ONE, {"air_one_ring"}},
    {TakerType::BLUE_BIKE, {"exercise_bike_1"}},
    {TakerType::PINK_BIKE, {"ride_ex_bike"}},
    {TakerType::STEP, {"step_1"}},
    {TakerType::GYROSCOOTER, {"ride_hoverboard_cycleForward", "ride_hoverboard_cycleBack"}},
    {TakerType::ONE_WHEEL, {"ride_unicycle_cycleForward", "ride_unicycle_cycleBack"}},
    {TakerType::LONGUE, {"sit_on_deckchair"}},
    {TakerType::DJ_TABLE_PLACE, {"DJ_console", "DJ_console2"}},
    {TakerType::PHOTO_ZONE_DANCE,
     {"posing_foto_1", "posing_foto_2", "posing_foto_3", "posing_foto_4", "posing_foto_5", "posing_foto_6"}},
    {TakerType::MIRROR, {"posing_mirror_1", "posing_mirror_2"}},
    {TakerType::SOFA, {"sit_sofa"}},
    {TakerType::SHOWER, {"pool_shower"}},
    {TakerType::RECEPTION_CHAIR, {"sit_chair"}},
};

static const std::map<ActionsTypes, Names> doing = {
    {ActionsTypes::IN_POOL_IDLE, {"snake_idle"}},
    {ActionsTypes::SIT_ON_FLOOR, {"sit_on_floor"}},
    {ActionsTypes::LIE_ON_FLOOR, {"lie_on_floor"}},
    {ActionsTypes::WALK, {"walk"}},
    {ActionsTypes::POOL_JUMP, {"snake_jump1_start", "snake_jump1_fly", "snake_jump1_end"}},
    {ActionsTypes::WALK_WITH_LIFEBUOY, {"snake_walk"}},
    {ActionsTypes::IDLE, {"idle_1", "idle_2", "idle_3", "idle_4", "idle_forMakeup_1", "posing_mirror_1"}},
    {ActionsTypes::IDLE_WITH_LIFEBUOY, {"Snake_ground_idle"}},
    {ActionsTypes::IDLE_WITH_BACKGROUND_ITEM, {"idle_handle_1", "idle_handle_2"}},
    {ActionsTypes::RUN, {"soccer_run"}},
    {ActionsTypes::SIT_IDLE_WITH_BACKGROUND_ITEM, {"sit_chair_handle_1"}},
    {ActionsTypes::IN_POOL_MOVE, {"snake_moveFrd"}},
    {ActionsTypes::FLOOR_JUMP, {"hoop_jump1_start", "hoop_jump1_fly", "hoop_jump1_end"}},
    {ActionsTypes::TALKING, {"talking_1"}},
    {ActionsTypes::NO, {"no"}},
    {ActionsTypes::WANT_IT, {"want_it"}},
    {ActionsTypes::WELCOME, {"welcome_1", "welcome_2"}},
    {ActionsTypes::HAPPY, {"happy_finish_1", "happy_finish_2", "joy_1"}},
    {ActionsTypes::SAD, {"sad"}},
    {ActionsTypes::WATER_AEROBIC,
     {"pool_gymn_0", "pool_gymn_1", "pool_gymn_2", "pool_gymn_3", "pool_gymn_4"}},
    {ActionsTypes::TIRED, {"tired_1"}},
};

template <class Kind> static PersonageAnimations::Row RowOf(const std::map<Kind, Names>& table, Kind kind) {
    const auto row = table.find(kind);
    return row == table.end() ? PersonageAnimations::Row() : row->second;
}

PersonageAnimations::Row PersonageAnimations::Get(MoveKind kind, PersonagePosition position) {
    if (const auto* place = std::get_if<TakerType>(&kind)) return RowOf(atPlaces, *place);
    if (const auto* action = std::get_if<ActionsTypes>(&kind)) return RowOf(doing, *action);
    const ActivityType thing = std::get<ActivityType>(kind);
    const bool hasSeat = position == PersonagePosition::SIT && sitting.contains(thing);
    return RowOf(hasSeat ? sitting : standing, thing);
}

std::string_view PersonageAnimations::Get(MoveKind kind, int index, PersonagePosition position) {
    const Row row = Get(kind, position);
    return size_t(index) < row.size() ? row[size_t(index)] : std::string_view();
}

} // namespace Location

#include "location/sounds/LocationSounds.h"

#include "framework/Utils.h"

namespace Location {

using enum ActivityType;

/// Names for one or more kinds. Those that make no sound have an empty name.
template <class Kind> struct SoundRow {
    std::vector<Kind> kinds;
    std::vector<std::string> names;
};
template <class Kind> using Table = std::vector<SoundRow<Kind>>;

static const Table<ActivityType> activitySounds = {
    {{RS_TRUBA, BADMINTON_RACQUET, BASEBALL_BAT, BASKETBALL_BALL, FOOT_BALL, OVOID_BALL, PHONE,
      PAINTING_BRUSH, TENNIS_RACQUET, POM_POMS, WEIGHT, DUMBBELS, GYMNASTICS_BALL, ICE_CREAM, HEADPHONES,
      PAPER_PENCIL, PAINTING_SPRAY, CASH_BOX},
     {""}},
    {{TV}, {"SFX_TV_dance_battle_on"}},
    {{VINIL_DISC}, {"SFX_vinyl_on"}},
    {{DVD_DISC}, {"SFX_CD_to_player"}},
    {{FOOD, BLENDER_FRUITS}, {"SFX_VUB_eat_snack"}},
    {{DUOZ_GUITAR, RS_GUITAR, RS_GUITAR1}, {"SFX_VUB_play_guitar"}},
    {{PROJECTOR_DISC}, {"SFX_disk_in"}},
    {{DRINK_COCTAIL, DRINK_CUPS, DRINK_PACKS, DRINK_FRESH}, {"SFX_VUB_drinks_1"}},
    {{EMPTY_GLASS, DRINK_SODA}, {"SFX_VUB_drinks_2"}},
    {{HOOP}, {"SFX_hoop_spin_loop"}},
    {{LIFE_BUOY, WATER_BALL}, {"SFX_give_inflatable_ball_circle"}},
    {{OUTFIT, SHOP_OUTFIT}, {"SFX_cloth_on"}},
    {{BATTERY}, {"SFX_battery_in"}},
    {{ROLLER_SHOES}, {"SFX_roller_skate_loop"}},
    {{SCOOTER}, {"SFX_scooter_freestyle_1"}},
    {{SKATE_BOARD}, {"SFX_scooter_freestyle_2"}},
    {{GYROSCOOTER}, {"SFX_hoverboard_loop"}},
    {{WHISTLE}, {"SFX_referee_whistle"}},
    {{JUMP_ROPE}, {"SFX_rope_jump_loop"}},
    {{CLUBS}, {"SFX_gymnastic_clubs"}},
    {{POWDER}, {"SFX_powder_to_VUB"}},
    {{POPCORN}, {"SFX_eating_popcorn"}},
    {{TAP}, {"SFX_fountain_faucet"}},
    {{SHOP_OUTFIT_BUTTON}, {"SFX_next_VUB_fizzet_button_click"}},
    {{DIAGRAM_PALETE_ITEM}, {"SFX_color_palette_tap"}},
    {{JOYSTICK}, {"SFX_put_toy_to_basket_to_VUB"}},
    {{_3D_PRINTER_CHOOSER}, {"SFX_3D_layout_click"}},
    {{_3D_PRINTER}, {"SFX_3D_printer_work_loop"}},
    {{BOWLING_BALL_BAG}, {"SFX_ball_from_bag"}},
    {{SHOES_BOX}, {"SFX_change_shoes"}},
    {{PHOTO_CAMERA}, {"SFX_camera_shot"}},
    {{BUTTON_ONFLOOR},
     {"SFX_piano_A_note_click", "SFX_piano_B_note_click", "SFX_piano_C_1_note_click",
      "SFX_piano_C_2_note_click", "SFX_piano_D_note_click", "SFX_piano_E_note_click",
      "SFX_piano_F_note_click", "SFX_piano_G_note_click"}},
    {{VOLLEY_BALL}, {"SFX_take_volleyball_bal", "SFX_give_volleyball_bal"}},
    {{TAXI_CAR}, {"SFX_car_starter", "SFX_car_engine_loop"}},
    {{PUZZLE_NUMBER_ITEM}, {"SFX_number_puzzle_move_1", "SFX_number_puzzle_move_2"}},
    {{HOLOGRAMM}, {"SFX_hologram_on", "SFX_hologram_off"}},
    {{SPEAKERS},
     {"SFX_music_from_speakers_loop", "SFX_music_from_speakers_1_loop", "SFX_music_from_speakers_2_loop",
      "SFX_music_from_speakers_3_loop"}},
};

static const Table<TakerType> takerSounds = {
    {{TakerType::HANGING_HOOPS_TWO, TakerType::HANGING_HOOPS_ONE, TakerType::STEP}, {""}},
    {{TakerType::CHAIR, TakerType::ARMCHAIR, TakerType::PILLOW, TakerType::LONGUE, TakerType::SOFA},
     {"SFX_VUB_on_armchair"}},
    {{TakerType::PERSONAGE, TakerType::BACKET_HOLDER}, {"SFX_put_toy_to_basket_to_VUB"}},
    {{TakerType::BLENDER}, {"SFX_ingredient_to_mixer"}},
    {{TakerType::DRUMS1}, {"SFX_VUB_play_percussion_drums"}},
    {{TakerType::DRUMS2}, {"SFX_VUB_play_drum_kit"}},
    {{TakerType::PIANO}, {"SFX_VUB_play_piano"}},
    {{TakerType::PROJECTOR}, {"SFX_projector_loop"}},
    {{TakerType::BOWLING_BALLS_HOLDER}, {"SFX_ball_on_stand"}},
    {{TakerType::TRAMPOLINE_SMALL, TakerType::TRAMPOLINE_BLUE, TakerType::TRAMPOLINE_BIG,
      TakerType::TRAMPOLINE_WATER},
     {"SFX_trampoline_loop"}},
    {{TakerType::TRASH}, {"SFX_trash"}},
    {{TakerType::PRINTER_MACHINE}, {"SFX_printing_photo"}},
    {{TakerType::PAINTER_TABLE}, {"SFX_put_toy_to_spray"}},
    {{TakerType::PAINTER_MACHINE}, {"SFX_bottle_to_tank"}},
    {{TakerType::COLORMIXER_MACHINE}, {"SFX_mix_machine_on"}},
    {{TakerType::TREADMILL}, {"SFX_treadmill_loop"}},
    {{TakerType::WATER_POOL}, {"SFX_water_jump"}},
    {{TakerType::BASKETBALL_PLACE}, {"SFX_basketball_jam"}},
    {{TakerType::TAXI_TANK}, {"SFX_fuel_in_car_tank"}},
    {{TakerType::COLORS_MIXER_TAP}, {"SFX_pour_paint"}},
    {{TakerType::MASHINE_FOR_PAPER}, {"SFX_shredder_work"}},
    {{TakerType::SMOKE_MACHINE}, {"SFX_smoke_machine_loop"}},
    {{TakerType::BLUE_BIKE, TakerType::PINK_BIKE}, {"SFX_spinning_bicycle_loop"}},
    {{TakerType::DJ_TABLE_PLACE}, {"SFX_VUB_DJ_scratch"}},
    {{TakerType::ELEVATOR}, {"SFX_elevator_up"}},
    {{TakerType::VINIL_MACHINE},
     {"SFX_vinyl_play_music_1_loop", "SFX_vinyl_play_music_2_loop", "SFX_vinyl_play_music_3_loop",
      "SFX_vinyl_play_music_4_loop", "SFX_vinyl_play_music_5_loop"}},
    {{TakerType::BALLS_MACHINE}, {"SFX_ball_machine_shot", "SFX_balls_to_training_machine"}},
    {{TakerType::LILIAK_HILL1, TakerType::CENTER_HILL1, TakerType::YELLOW_HILL1},
     {"SFX_water_jump", "SFX_whirlpool"}},
};

static const Table<ActionsTypes> actionSounds = {
    {{ActionsTypes::IN_POOL_IDLE, ActionsTypes::SIT_ON_FLOOR, ActionsTypes::LIE_ON_FLOOR,
      ActionsTypes::POOL_JUMP, ActionsTypes::WALK_WITH_LIFEBUOY, ActionsTypes::IDLE,
      ActionsTypes::IDLE_WITH_LIFEBUOY, ActionsTypes::IDLE_WITH_BACKGROUND_ITEM,
      ActionsTypes::SIT_IDLE_WITH_BACKGROUND_ITEM, ActionsTypes::IN_POOL_MOVE, ActionsTypes::TALKING,
      ActionsTypes::NO, ActionsTypes::WANT_IT, ActionsTypes::WELCOME, ActionsTypes::HAPPY, ActionsTypes::JOY,
      ActionsTypes::SAD},
     {""}},
    {{ActionsTypes::WALK}, {"SFX_steps_loop"}},
    {{ActionsTypes::RUN}, {"SFX_football_grass_run_loop"}},
    {{ActionsTypes::START_DRAG_ITEM}, {"SFX_take_item"}},
    {{ActionsTypes::WATER_FALL}, {"SFX_fountain_loop"}},
    {{ActionsTypes::DOLL_PUT_ON}, {"SFX_put_VUB"}},
    {{ActionsTypes::DOLL_START_DRAG}, {"SFX_take_VUB"}},
    {{ActionsTypes::START_DRAG_INFL_BALL}, {"SFX_take_inflatable_ball_circle"}},
    {{ActionsTypes::START_DRAG_CHECK}, {"SFX_take_paper_check"}},
    {{ActionsTypes::START_DRAG_GLASS}, {"SFX_take_from_fridge"}},
    {{ActionsTypes::GLASS_PUT_ON}, {"SFX_put_bottle"}},
    {{ActionsTypes::GLASS_START_DRAG}, {"SFX_take_bottle"}},
    {{ActionsTypes::PRINTER_COLORED_FIGURE_PUT_ON, ActionsTypes::PRINTER_COLORED_FIGURE_START_DRAG},
     {"SFX_take_toy_to_spray"}},
    {{ActionsTypes::SPRAY}, {"SFX_spray_loop"}},
    {{ActionsTypes::DONE}, {"SFX_puzzle_done"}},
    {{ActionsTypes::PLASTICK_ITEM_START_DRAG}, {"SFX_take_plastic_coil"}},
    {{ActionsTypes::PLASTIC_ITEM_PUT_ON}, {"SFX_put_plastic_coil"}},
    {{ActionsTypes::PISTOL_START_DRAG}, {"SFX_take_fuel_dispenser"}},
    {{ActionsTypes::PISTOL_PUT_ON}, {"SFX_put_fuel_dispenser"}},
    {{ActionsTypes::PLASTIC_GLASS_START_DRAG}, {"SFX_take_plastic_cup"}},
    {{ActionsTypes::PLASTICK_GALSS_PUT_ON}, {"SFX_put_plastic_cup"}},
    {{ActionsTypes::FOOD_START_DRAG, ActionsTypes::FOOD_PUT_ON}, {"SFX_take_fruit_snack"}},
    {{ActionsTypes::DRAWING_BRUSH}, {"SFX_drawing_loop"}},
    {{ActionsTypes::POSTER_START_DRAG}, {"SFX_take_poster"}},
    {{ActionsTypes::POSTER_PUT_ON}, {"SFX_put_poster"}},
    {{ActionsTypes::INFLANT}, {"SFX_balloon_inflated_loop"}},
    {{ActionsTypes::CATH_BALL}, {"SFX_catch_ball"}},
    {{ActionsTypes::AIR_BALL_START_DRAG}, {"SFX_take_baloon"}},
    {{ActionsTypes::CLOTH_START_DRAG}, {"SFX_take_cloth"}},
    {{ActionsTypes::WEIGHT_PUT}, {"SFX_weight_drop"}},
    {{ActionsTypes::MIC_START_DRAG}, {"SFX_take_mic"}},
    {{ActionsTypes::HANGER_START_DRAG}, {"SFX_hanger"}},
    {{ActionsTypes::FLOOR_JUMP}, {"SFX_pillow_jump", "SFX_trampoline_loop"}},
    {{ActionsTypes::OPEN_ITEM},
     {"SFX_VUB_fizzet_open", "SFX_lid_mixer_open", "SFX_trash_can_open", "SFX_gramophone_open"}},
    {{ActionsTypes::CLOSE_ITEM},
     {"SFX_lid_mixwe_close_mixing", "SFX_lid_mixwe_close_mixing", "SFX_trash_can_close",
      "SFX_gramophone_open"}},
    {{ActionsTypes::DOOR_OPEN},
     {"SFX_fridge_open_door", "SFX_door_1_open_close", "SFX_car_door_open", "SFX_glass_door_open",
      "SFX_locker_open", "SFX_elevator_door_open"}},
    {{ActionsTypes::DOOR_CLOSE},
     {"SFX_fridge_close_door", "SFX_door_1_open_close", "SFX_car_door_close", "SFX_glass_door_close",
      "SFX_locker_close", "SFX_elevator_door_close"}},
    {{ActionsTypes::HIT_INFL_BALL}, {"SFX_inflatable_ball_hit_1", "SFX_inflatable_ball_hit_2"}},
    {{ActionsTypes::HIT_BALL},
     {"SFX_volleyball_bal_hit_1", "SFX_volleyball_bal_hit_1", "SFX_bowling_hit", "SFX_badminton_hit",
      "SFX_baseball_hit", "SFX_racket_hit_1", "SFX_table_hit_1"}},
    {{ActionsTypes::ITEM_ON},
     {"SFX_light_on", "SFX_neon_light_on", "SFX_car_light_on", "SFX_dance_light_on", "SFX_discoball_on",
      "SFX_tv_camera_on", "SFX_projector_in_click"}},
    {{ActionsTypes::ITEM_OFF},
     {"SFX_light_off", "SFX_neon_light_off", "SFX_car_light_off", "SFX_dance_light_off", "SFX_discoball_off",
      "SFX_tv_camera_off", "SFX_projector_in_click"}},
    {{ActionsTypes::THROW_BALL}, {"SFX_swing_throw", "SFX_throws_ball"}},
    {{ActionsTypes::POURING}, {"SFX_juice_in_plastic_cup", "SFX_pour_from_mixer"}},
    {{ActionsTypes::WIN}, {"SFX_well_splash", "SFX_like_end"}},
    {{ActionsTypes::LOSE}, {"SFX_wrong_pair", "SFX_dislike_end"}},
};

using Names = std::vector<std::string>;

template <class Kind> static const Names& RowIn(const Table<Kind>& table, Kind kind) {
    static const Names none;
    for (const auto& row : table)
        if (std::ranges::count(row.kinds, kind)) return row.names;
    return none;
}

template <class Kind> static const std::string* NameIn(const Table<Kind>& table, Kind kind, int index) {
    const Names& names = RowIn(table, kind);
    return size_t(index) < names.size() ? &names[size_t(index)] : nullptr;
}

Names SoundLocationData::GetActivitySounds(ActivityType kind) {
    return KOZ::Utils::Shuffle(Names(RowIn(activitySounds, kind)));
}
Names SoundLocationData::GetTakerSounds(TakerType kind) {
    return KOZ::Utils::Shuffle(Names(RowIn(takerSounds, kind)));
}
Names SoundLocationData::GetActionSounds(ActionsTypes kind) {
    return KOZ::Utils::Shuffle(Names(RowIn(actionSounds, kind)));
}

const std::string* SoundLocationData::GetActivitySound(ActivityType kind, int index) {
    return NameIn(activitySounds, kind, index);
}
const std::string* SoundLocationData::GetTakerSound(TakerType kind, int index) {
    return NameIn(takerSounds, kind, index);
}
const std::string* SoundLocationData::GeActionSound(ActionsTypes kind, int index) {
    return NameIn(actionSounds, kind, index);
}

} // namespace Location

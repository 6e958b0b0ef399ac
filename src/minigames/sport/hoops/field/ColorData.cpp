#include "minigames/sport/hoops/field/ColorData.h"

namespace Game::SportClub::Hoops::Scripts {

constexpr Color FromBytes(float red, float green, float blue) { return {red / 255, green / 255, blue / 255}; }

constexpr std::array colors{
    FromBytes(0, 116, 197),   // blue
    FromBytes(184, 228, 216), // mint
    FromBytes(242, 142, 42),  // orange
    FromBytes(255, 232, 43),  // yellow
    FromBytes(242, 95, 157),  // pink
};

Color ColorData::GetColor(int id) const { return colors.at(size_t(id)); }

int ColorData::GetID(Color color) const {
    for (int id = 0; id < int(colors.size()); ++id)
        if (Engine::NearlyEqual(GetColor(id), color)) return id;
    throw std::out_of_range("no hoop has this colour");
}

} // namespace Game::SportClub::Hoops::Scripts

#include "minigames/sport/hoops/field/HoopsFactory.h"

#include "foundation/patterns/EnumerableExtensions.h"

namespace Game::SportClub::Hoops::Scripts {

COMPONENT(HoopsFactory, Component)

constexpr int columnsPerBonus = 10;

void HoopsFactory::Initialize(ColorData colors, Ref<Transform> playersDoll) {
    colorData = colors;
    player = std::move(playersDoll);
}

void HoopsFactory::OnStarted() {
    for (const auto& prefab : prefabs) CreateNewColumn(prefab->ID);
}

void HoopsFactory::RemoveFirstHoopFromQueue(int row) {
    hoopsGrid.at(row).pop_front();
    CreateNewColumn(EnumerableExtensions::GetRandomElement(prefabs)->ID);
}

void HoopsFactory::CreateNewColumn(int hoopID) {
    const auto taken = GetHoops(hoopID);
    const Vec3 place = PlaceOfNextColumn(taken.front()->Size());
    const bool hasBonus = column != 0 && column % columnsPerBonus == 0;

    for (int row = 0; row < rows; ++row) {
        const auto& hoop = taken[size_t(row)];
        const float steps = float(row);
        hoop->ResetState();
        hoop->Initialize(colorData.GetColor(hoop->ID));
        if (hasBonus) hoop->SetBonus(timerBonusFactory->CreateBonus());
        hoop->transform->SetPosition(place + rowsStep * steps);
        hoop->transform->SetScale({std::pow(scale.x, steps), std::pow(scale.y, steps), 0});
        hoopsGrid[row].push_back(hoop);
    }
    lastPlaced = taken.front();
    ++column;
}

Vec3 HoopsFactory::PlaceOfNextColumn(Vec2 hoopSize) const {
    const float left = lastPlaced ? lastPlaced->transform->Position().x + lastPlaced->Size().x / 2 + xSpacing
                                  : leftBorder->Position().x;
    const float y =
        Random::Float(botBorder->Position().y + hoopSize.y / 2, topBorder->Position().y - hoopSize.y / 2);
    return {left + hoopSize.x / 2, y, 0};
}

std::vector<Ref<Hoop>> HoopsFactory::GetHoops(int hoopID) {
    std::vector<Ref<Hoop>> found;
    for (const auto& hoop : hoops) {
        if (hoop->ID != hoopID || !hoop->Passed || hoop->visibilityReader->Visible()) continue;
        if (hoop->transform->Position().x < player->Position().x) found.push_back(hoop);
        if (int(found.size()) == rows) return found;
    }

    const auto prefab = std::ranges::find(prefabs, hoopID, [](const auto& hoop) { return hoop->ID; });
    if (prefab == prefabs.end()) throw std::invalid_argument(Text("no hoop has the id ", hoopID));
    while (int(found.size()) < rows) {
        hoops.push_back(Engine::Copy(**prefab, object));
        found.push_back(hoops.back());
    }
    return found;
}

} // namespace Game::SportClub::Hoops::Scripts

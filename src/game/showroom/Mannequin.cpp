#include "game/showroom/Mannequin.h"

#include "engine/scene/Resources.h"
#include "engine/tween/Tween.h"

namespace Showroom {

COMPONENT(Mannequin, Component, Wear, NextHair, NextOutfit, NextMove)

const std::vector<Master>& Master::All() {
    static const std::vector<Master> all = [] {
        std::vector<Master> masters;
        FromJson(Content::Read("dolls/masters.json").value_or("[]"), masters);
        return masters;
    }();
    return all;
}

std::shared_ptr<Skin> Master::Dress(const Rig& rig, bool front) const {
    auto dress = std::make_shared<Skin>(name);
    for (const auto& [slot, worn] : wears) {
        std::string skin = worn;
        for (size_t at = 0; !front && (at = skin.find("front_")) != skin.npos;) skin.replace(at, 6, "3_4_");
        if (auto part = rig.FindSkin(skin)) dress->Add(*part);
    }
    return dress;
}

void Mannequin::OnStarted() {
    doll = Get<WorldSkeleton>();
    Wear(0);
    Start(living, Live());
}

void Mannequin::Wear(int master) {
    const auto& masters = Master::All();
    if (master < 0 || master >= int(masters.size())) return;
    look = masters[size_t(master)];
    Dress();
}

void Mannequin::NextHair() { Next("Hair", "front_hair/"); }
void Mannequin::NextOutfit() { Next("Dress", "outfits/"); }

/// Puts on the rig's next skin of this kind.
void Mannequin::Next(const std::string& slot, std::string_view folder) {
    const std::vector<std::shared_ptr<const Skin>>& skins = doll->GetRig().skins;
    std::string& worn = look.wears[slot];
    const std::string* first = nullptr;
    bool found = false;
    for (const auto& skin : skins) {
        if (!skin->name.starts_with(folder)) continue;
        if (!first) first = &skin->name;
        if (found) {
            first = &skin->name;
            break;
        }
        found = skin->name == worn;
    }
    if (first) worn = *first;
    Dress();
}

void Mannequin::NextMove() {
    move = (move + 1) % int(moves.size());
    Start(living, Live());
}

void Mannequin::Dress() { doll->SetSkin(look.Dress(doll->GetRig(), front)); }

Steps Mannequin::Live() {
    for (;; move = (move + 1) % int(moves.size())) {
        const bool walks = moves[size_t(move)] == "walk";
        front = !walks;
        Dress();
        doll->Play(moves[size_t(move)], true);
        if (walks) {
            const float to = transform->LocalPosition().x > 0 ? -walkWidth : walkWidth;
            transform->SetLocalAngles({0, to > 0 ? 180.f : 0.f, 0}); // unturned she faces left
            co_await Tween::MoveLocalX(transform, to, walkTime).Ease(Ease::Linear);
        } else {
            transform->SetLocalAngles({});
            co_await Seconds(stay);
        }
    }
}

} // namespace Showroom

/*
 * Finds skins and swaps materials on one skeleton by name. ApplyMaterial and CancelMaterial both
 * go through GetMaterial, so an unknown name is logged and changes nothing.
 */
#include "characters/looks/SkinHandler.h"

namespace Game::Scripts::CharactersModule {

std::shared_ptr<const Engine::Skin> SkinHandler::GetSkinLike(std::string_view name) const {
    // Counts the letters that both names share from the start.
    const auto sameLetters = [name](const auto& skin) {
        return size_t(std::ranges::mismatch(name, skin->name).in1 - name.begin());
    };
    const auto& skins = skeleton->GetRig().skins;
    const auto found = std::ranges::max_element(skins, {}, sameLetters);
    // The shared start has to reach past the slash, or the kind differs.
    // "front_head/front_dark_oval" and "front_head/front_dark_round" share 22 letters and the
    // slash is at 10, so that one will do. A name without a slash finds nothing, as no count
    // exceeds npos.
    return found != skins.end() && sameLetters(*found) > name.find('/') ? *found : nullptr;
}

Ref<Engine::Material> SkinHandler::GetMaterial(std::string_view name) const {
    const Ref<Engine::Material> material = skeleton->data ? skeleton->data->FindMaterial(name) : nullptr;
    if (!material) Log::Warning(Text("the skeleton has no material \"", name, "\"; left as it is"));
    return material;
}

void SkinHandler::ApplyMaterial(std::string_view originalName, Ref<Engine::Material> custom) {
    if (const auto original = GetMaterial(originalName)) skeleton->Override(original, std::move(custom));
}

void SkinHandler::CancelMaterial(std::string_view originalName) {
    if (const auto original = GetMaterial(originalName)) skeleton->RemoveOverride(original);
}

void SkinHandler::ClearAllMaterials() {
    if (skeleton) skeleton->ClearOverrides();
}

} // namespace Game::Scripts::CharactersModule

#include "characters/looks/SkinSetter.h"

namespace Game::Scripts::CharactersModule {

SkinSetter::SkinSetter(Ref<Engine::SkeletonPlayer> skeleton, Ref<Catalog> catalog)
    : skeleton(std::move(skeleton)), catalog(std::move(catalog)) {}

void SkinSetter::SetSkin(const std::string& name) {
    if (!skin) skin = std::make_shared<Engine::Skin>("Skin");
    std::string worn = name;
    if (const CatalogData* entry = catalog ? catalog->Find(name) : nullptr)
        if (Ref<SkinData> data = Resources::Load<SkinData>(entry->Address)) {
            loaded.push_back(data);
            worn = data->SkinName;
        }
    if (const auto part = skeleton->GetRig().FindSkin(worn))
        skin->Add(*part);
    else
        Log::Warning(Text("no doll can wear \"", worn, "\"; left out"));
}

void SkinSetter::ApplySkin() {
    for (const Ref<SkinData>& data : loaded)
        for (size_t i = 0; i < std::min(data->OriginalMaterialsNames.size(), data->CustomMaterials.size());
             ++i)
            skeleton->Override(skeleton->data->FindMaterial(data->OriginalMaterialsNames[i]),
                               data->CustomMaterials[i]);
    skeleton->SetSkin(std::exchange(skin, nullptr));
}

void SkinSetter::ReleaseAllSkins() {
    loaded.clear(); // what nobody wears any more goes with the store's next cleaning
    if (skeleton) skeleton->ClearOverrides();
}

} // namespace Game::Scripts::CharactersModule

/*
 * Gathers named skins into one whole and puts that on a skeleton. SetSkin asks the provider for
 * the data of a listed name and adds the rig's skin to the whole; ApplySkin sets the materials and
 * hands the whole over. Borrowed data stays in skinDatas until ReleaseAllSkins, as its materials
 * are in use so long. DefaultSkinSetter gathers in the same way without provider or materials.
 */
#include "characters/looks/SkinSetter.h"

namespace Game::Scripts::CharactersModule {

/// Begins the whole if there is none yet. False without a part.
static bool Add(std::shared_ptr<Engine::Skin>& whole, const std::shared_ptr<const Engine::Skin>& part) {
    // Begun even when the part is missing, so that ApplySkin then has an empty skin to give and
    // not a null one.
    if (!whole) whole = std::make_shared<Engine::Skin>("Skin");
    if (part) whole->Add(*part);
    return part != nullptr;
}

SkinSetter::SkinSetter(Ref<Engine::SkeletonPlayer> skeleton, Ref<Catalog> catalog)
    : SkinSetter(SkinHandler(std::move(skeleton)),
                 std::make_shared<ResourcesSkinDataProvider>(std::move(catalog))) {}

SkinSetter::SkinSetter(SkinHandler skinHandler, std::shared_ptr<ISkinProvider> skinProvider)
    : skinHandler(std::move(skinHandler)), skinProvider(std::move(skinProvider)) {}

void SkinSetter::SetSkin(const std::string& name) {
    const int id = skinProvider->Catalog().FindSkinID(name);
    const Ref<SkinData> data = id == Catalog::unlisted ? nullptr : skinProvider->GetSkin(id);
    if (data) skinDatas.push_back(data);
    // The data may name another skin than the one asked for, and then the data decides.
    const std::string& worn = data ? data->SkinName : name;
    auto part = skinHandler.GetSkin(worn);
    if (!part) { // another version had it, and without a head she would frighten a child
        part = skinHandler.GetSkinLike(worn);
        Log::Warning(
            Text("no doll can wear \"", worn, "\"; ", part ? part->name : "nothing", " takes its place"));
    }
    Add(skin, part);
}

void SkinSetter::ApplySkin() {
    // Goes through all that is still borrowed, also from earlier rounds.
    for (const Ref<SkinData>& data : skinDatas) ApplyMaterials(*data);
    // Leaves null behind, so the next SetSkin begins a new whole and does not add to the worn one.
    skinHandler.ApplySkin(std::exchange(skin, nullptr));
}

void SkinSetter::ApplyMaterials(const SkinData& data) {
    const size_t names = data.OriginalMaterialsNames.size(), materials = data.CustomMaterials.size();
    if (names != materials)
        Log::Warning(
            Text("\"", data.SkinName, "\" has ", materials, " materials for ", names, " kinds of pictures"));
    // Pairs go by position: of three names with two materials, the third kind is left as it is.
    for (size_t i = 0; i < std::min(names, materials); ++i)
        skinHandler.ApplyMaterial(data.OriginalMaterialsNames[i], data.CustomMaterials[i]);
}

void SkinSetter::ReleaseAllSkins() {
    // Materials and data go back; the skin stays on the skeleton.
    for (const Ref<SkinData>& data : std::exchange(skinDatas, {})) skinProvider->ReleaseSkin(data->ID);
    skinHandler.ClearAllMaterials();
}

void DefaultSkinSetter::SetSkin(const std::string& name) {
    // No similar skin is sought here; the part is left out.
    if (!Add(skin, skinHandler.GetSkin(name))) Log::Error(Text("Cant find skin ", name));
}

} // namespace Game::Scripts::CharactersModule

#include "Skeletons.h"
#include "Dolls.h"
#include "Moves.h"
#include "Rigging.h"
#include "Work.h"
#include "engine/data/Text.h"
#include "engine/skeleton/RigText.h"

#include <set>

using Engine::Text;

namespace Bake {

constexpr uint64_t version = 1; // another number draws all figures anew

namespace {

/// Makes a skin of the drawing in `file` and adds its pictures to the list.
void AddSkin(Engine::Rig& rig, const std::string& figure, const std::filesystem::path& file, const Kit& kit,
             std::vector<PictureItem>& pictures) {
    const std::string svg = kit.Complete(ReadFile(file));
    const auto skin = std::make_shared<Engine::Skin>(file.stem().string());
    CheckReferences(svg);
    for (const std::string& group : GroupsOf(rig, svg)) {
        skin->Add({SlotOf(rig, group), group, group, {int(rig.pictures.size()), -1}});
        rig.pictures.push_back(Text("skeletons/", figure, "/", skin->name, "/", group));
        pictures.push_back({rig.pictures.back(), file, Hash(group, Hash(svg, version)), [svg, group] {
                                return DrawPart(Drawing(svg, "", Drawing::Filters::Coarse), group,
                                                ScaleOf(svg), Facing::AsDrawn);
                            }});
    }
    rig.skins.push_back(skin);
}

Engine::Rig ReadFigure(const std::filesystem::path& folder, const std::string& name, const Kit& kit,
                       std::vector<PictureItem>& pictures) {
    if (name == dollSkeleton) throw std::runtime_error("this name is the dolls'");
    const int before = Warnings();
    Engine::Rig rig = ReadBones(folder / "skeleton.json", {"front"}, Facing::AsDrawn);
    for (const std::filesystem::path& file : FilesIn(folder, ".svg"))
        if (file.parent_path() == folder) Try(file, 0, [&] { AddSkin(rig, name, file, kit, pictures); });
    if (rig.skins.empty()) throw std::runtime_error("there is no drawing to show");

    std::vector<std::filesystem::path> moves{folder / "moves.json", folder / "poses.json"};
    std::erase_if(moves, [](const auto& file) { return !std::filesystem::exists(file); });
    AddMoves(rig, moves, Facing::AsDrawn, Warnings() == before);
    return rig;
}

} // namespace

std::vector<PictureItem> Skeletons(const std::filesystem::path& content, const Kit& kit,
                                   const std::filesystem::path& out) {
    const std::filesystem::path figures = content / "skeletons", baked = out / "skeletons";
    std::vector<PictureItem> pictures;
    std::set<std::string> names{dollSkeleton};
    for (const std::filesystem::path& file : FilesIn(figures, ".json")) try {
            if (file.filename() != "skeleton.json") continue;
            const std::string name = file.parent_path().lexically_relative(figures).generic_string();
            const Engine::Rig rig = ReadFigure(file.parent_path(), name, kit, pictures);
            WriteIfChanged(baked / (name + ".txt"), Engine::WriteRig(rig));
            names.insert(name);
        } catch (const Told&) {
        } catch (const std::exception& fault) { Warn(file, fault.what()); }
    for (const std::filesystem::path& file : FilesIn(baked, ".txt"))
        if (!names.contains(NameIn(baked, file))) std::filesystem::remove(file);
    return pictures;
}

} // namespace Bake

#include "engine/scene/Resources.h"

#include "engine/device/Log.h"
#include "engine/home/ContentFiles.h"
#include "engine/scene/Builder.h"

#include <filesystem>

namespace Engine {

namespace {

std::vector<std::string> folders{"content", "build/content"};

/// Some callers load the same text in every frame, so each is read from disk once.
std::unordered_map<std::string, std::shared_ptr<Value>> known;

/// An asset whose loading has begun and not ended. Settings are there early, for those that name them back.
struct BeingMade {
    std::pair<std::type_index, std::string> key;
    Asset* early = nullptr;
};
std::vector<BeingMade> beingMade;

Asset* MakeTemplate(const std::string& path) {
    std::string file = Text("templates/", path, ".json");
    std::shared_ptr<Value> tree = Content::ReadTree(file);
    if (!tree) return nullptr;
    std::vector<Object*> roots = Builder(Content::Find(file)).Build(*tree);
    if (roots.size() != 1) {
        Log::Error(Text(Content::Find(file), ": a template is one object, here are ", roots.size()));
        if (roots.empty()) return nullptr;
    }
    return new Template(roots[0]);
}

Asset* MakeSettings(const std::string& path) {
    std::string file = Text("settings/", path, ".json");
    std::shared_ptr<Value> tree = Content::ReadTree(file);
    if (!tree) return nullptr;
    return Builder(Content::Find(file)).BuildSettings(*tree, [&](SettingsAsset& settings) {
        settings.path = path;
        beingMade.back().early = &settings;
    });
}

Asset* MakeText(const std::string& path) {
    std::optional<std::string> text;
    for (const char* extension : {".json", ".xml", ".csv", ".txt"})
        if (!text) text = Content::Read(Text("texts/", path, extension));
    if (!text) return nullptr;
    auto* asset = new TextAsset;
    asset->text = std::move(*text);
    return asset;
}

std::function<std::vector<std::string>(const std::string&)> Files(std::string folder, std::string extension) {
    return [=](const std::string& below) {
        std::vector<std::string> paths;
        for (const std::string& path : Content::List(folder, extension))
            if (below.empty() || path.starts_with(Text(below, "/"))) paths.push_back(path);
        return paths;
    };
}

struct Store {
    std::map<std::type_index, Resources::Kind> kinds{
        {typeid(Template), {MakeTemplate, Files("templates", ".json")}},
        {typeid(SettingsAsset), {MakeSettings, Files("settings", ".json")}},
        {typeid(TextAsset), {MakeText, Files("texts", "")}},
    };
    std::map<std::pair<std::type_index, std::string>, std::unique_ptr<Asset>> loaded;
    std::vector<std::unique_ptr<Asset>> loose; ///< dropped by the store, held by others
};
Store& TheStore() {
    static Store store;
    return store;
}

std::type_index KindOf(const std::type_info& type) {
    return TheStore().kinds.contains(type) ? std::type_index(type) : std::type_index(typeid(Template));
}

} // namespace

void Resources::AddKind(std::type_index type, Kind kind) { TheStore().kinds[type] = std::move(kind); }

Asset* Resources::LoadAsset(const std::type_info& type, std::string_view path, std::string_view file,
                            int line) {
    if (path.empty()) return nullptr;
    const Kind& kind = TheStore().kinds.at(KindOf(type));
    std::pair key(KindOf(type), std::string(path));
    if (kind.exactPath) key.second = kind.exactPath(key.second);
    auto found = TheStore().loaded.find(key);
    if (found != TheStore().loaded.end()) return found->second.get();
    if (auto begun = std::ranges::find(beingMade, key, &BeingMade::key); begun != beingMade.end()) {
        if (!begun->early) Log::Error(Text("\"", key.second, "\" needs itself before it is there"));
        return begun->early;
    }
    Asset* asset = nullptr;
    beingMade.push_back({key});
    Guarded(nullptr, "loading an asset", [&] {
        asset = kind.make(key.second);
        if (asset || !kind.standIn) return;
        Log::Warning(Text(file.empty() ? "" : Text(file, ":", line, ": "), "there is no \"", path, "\"",
                          DidYouMean(path, Known(type)), "; a plain shape stands in"));
        asset = kind.standIn(key.second);
    });
    beingMade.pop_back();
    if (!asset) return nullptr;
    asset->path = key.second;
    return (TheStore().loaded[key] = std::unique_ptr<Asset>(asset)).get();
}

bool Resources::IsAssetLoaded(const std::type_info& type, std::string_view path) {
    return TheStore().loaded.contains({KindOf(type), std::string(path)});
}

std::vector<std::string> Resources::List(const std::type_info& type, std::string_view folder) {
    const Kind& kind = TheStore().kinds.at(KindOf(type));
    return kind.list ? kind.list(std::string(folder)) : std::vector<std::string>();
}

std::vector<std::string> Resources::Known(const std::type_info& type) { return List(type, ""); }

void Resources::Unload(Asset& asset) {
    auto& loaded = TheStore().loaded;
    for (auto it = loaded.begin(); it != loaded.end(); ++it) {
        if (it->second.get() != &asset) continue;
        TheStore().loose.push_back(std::move(it->second));
        loaded.erase(it);
        return;
    }
}

void Resources::UnloadUnused() {
    Store& store = TheStore();
    // What goes may have held others, so look again until nothing more goes.
    for (size_t before = 0, now = store.loaded.size() + store.loose.size(); before != now;) {
        before = now;
        std::erase_if(store.loaded, [](const auto& entry) { return !entry.second->IsUsed(); });
        std::erase_if(store.loose, [](const auto& asset) { return !asset->IsUsed(); });
        now = store.loaded.size() + store.loose.size();
    }
}

void Resources::Adopt(Asset& asset) { TheStore().loose.emplace_back(&asset); }

void Resources::Free(Asset& asset) {
    Unload(asset);
    std::erase_if(TheStore().loose, [&](const auto& one) { return one.get() == &asset; });
}

// ---- files ----

void Content::SetFolders(std::vector<std::string> to) {
    folders = std::move(to);
    known.clear();
    Store& store = TheStore();
    for (auto& [path, asset] : store.loaded) store.loose.push_back(std::move(asset));
    store.loaded.clear();
}
const std::vector<std::string>& Content::Folders() { return folders; }

std::string Content::Find(const std::string& file) {
    for (const std::string& folder : folders)
        if (std::string whole = Text(folder, "/", file); ContentFiles::Has(whole)) return whole;
    return "";
}

std::optional<std::string> Content::Read(const std::string& file) { return ContentFiles::Read(Find(file)); }

std::shared_ptr<Value> Content::ReadTree(const std::string& file) {
    if (auto found = known.find(file); found != known.end()) return found->second;
    std::shared_ptr<Value> tree;
    if (std::optional<std::string> text = Read(file)) {
        try {
            tree = std::make_shared<Value>(Value::Parse(*text));
        } catch (const BadText& bad) { Log::Error(Text(Find(file), ":", bad.line, ": ", bad.problem)); }
        known[file] = tree; // none of a broken one, which is named once
    }
    return tree;
}

std::vector<std::string> Content::List(const std::string& folder, std::string_view extension) {
    std::vector<std::string> paths;
    for (const std::string& root : folders)
        for (const std::filesystem::path file : ContentFiles::Below(Text(root, "/", folder)))
            if (extension.empty() || file.extension() == extension)
                paths.push_back(std::filesystem::path(file).replace_extension().generic_string());
    std::sort(paths.begin(), paths.end());
    paths.erase(std::unique(paths.begin(), paths.end()), paths.end());
    return paths;
}

} // namespace Engine

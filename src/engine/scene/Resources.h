#pragma once

#include "engine/scene/Asset.h"

#include <optional>
#include <typeindex>

namespace Engine {

/// Loads assets by path, without extension, inside the call. While an asset is loaded, one path gives one
/// thing. What does not exist is "none", never an exception.
class Resources {
public:
    /// An asset; or, for components and objects, the template of that path (a component stands on its root).
    template <class T> static Ref<T> Load(std::string_view path);
    template <class T> static bool IsLoaded(std::string_view path) { return IsAssetLoaded(typeid(T), path); }
    /// All assets of a class below a folder, in the order of their paths.
    template <class T> static std::vector<Ref<T>> LoadAll(std::string_view folder);

    /// Drops the store's hold: whoever uses the asset keeps it, the next load gives a fresh one.
    static void Unload(Asset& asset);
    /// The same for all assets that nobody uses; then frees what is left over.
    static void UnloadUnused();
    /// Takes care of an asset that was made at run time: it stays as long as somebody uses it.
    static void Adopt(Asset& asset);
    /// Frees an asset now: every Ref to it reads "none".
    static void Free(Asset& asset);

    /// How one kind of asset is made. `make` gives none when there is nothing of that path.
    struct Kind {
        std::function<Asset*(const std::string& path)> make;
        std::function<std::vector<std::string>(const std::string& folder)> list = {};
        /// For kinds whose look-ups ignore case: the path as the file is written.
        std::function<std::string(const std::string& path)> exactPath = {};
        /// For kinds that are seen: what is shown when there is nothing of that path.
        std::function<Asset*(const std::string& path)> standIn = {};
    };
    template <class T> static void AddKind(Kind kind) { AddKind(typeid(T), std::move(kind)); }
    /// Paths that `Load<T>` would find, for messages.
    static std::vector<std::string> Known(const std::type_info& type);

    /// `file` and `line` are those of the text that names it, if one does.
    static Asset* LoadAsset(const std::type_info& type, std::string_view path, std::string_view file = "",
                            int line = 0);
    static bool IsAssetLoaded(const std::type_info& type, std::string_view path);

private:
    static void AddKind(std::type_index type, Kind kind);
    static std::vector<std::string> List(const std::type_info& type, std::string_view folder);
};

/// The files of content/, which the game carries with it.
class Content {
public:
    /// Where to look, the first first. `content` and `build/content` unless set. What was loaded before stays
    /// with those who use it; the next loads are fresh.
    static void SetFolders(std::vector<std::string> folders);
    static const std::vector<std::string>& Folders();
    /// None when no folder has such a file.
    static std::optional<std::string> Read(const std::string& file);
    /// The same as a tree, which is kept; what is wrong with it is logged.
    static std::shared_ptr<Value> ReadTree(const std::string& file);
    /// The file's whole path; empty when no folder has it.
    static std::string Find(const std::string& file);
    /// Paths below `folder`, at any depth, without `extension`, sorted.
    static std::vector<std::string> List(const std::string& folder, std::string_view extension);
};

template <class T> constexpr bool isSettings = std::derived_from<T, SettingsAsset>;

template <class T> Ref<T> Resources::Load(std::string_view path) {
    if constexpr (std::derived_from<T, Asset>) {
        return dynamic_cast<T*>(LoadAsset(isSettings<T> ? typeid(SettingsAsset) : typeid(T), path));
    } else {
        auto* loaded = static_cast<Template*>(LoadAsset(typeid(Template), path));
        if (!loaded) return nullptr;
        if constexpr (std::same_as<T, Object>)
            return &loaded->Root();
        else
            return loaded->Root().Get<T>();
    }
}

template <class T> std::vector<Ref<T>> Resources::LoadAll(std::string_view folder) {
    std::vector<Ref<T>> all;
    constexpr bool isAsset = std::derived_from<T, Asset>;
    for (const std::string& path : List(isSettings<T> ? typeid(SettingsAsset)
                                        : isAsset     ? typeid(T)
                                                      : typeid(Template),
                                        folder))
        if (Ref<T> one = Load<T>(path)) all.push_back(std::move(one));
    return all;
}

/// References in texts: a path to an object or its component ("Saddle", "../Bell", "/Room/Panel"), "@" and a
/// path for a template, and the plain path for assets.
template <class T> struct FieldTraits<Ref<T>> {
    static void Read(Ref<T>& field, const Value& from, Reading& reading) {
        constexpr bool isAsset = std::derived_from<T, Asset>;
        field = dynamic_cast<T*>(reading.Find(
            from, [](Tracked* thing) { return dynamic_cast<T*>(thing) != nullptr; },
            isSettings<T> ? typeid(SettingsAsset) : typeid(T), isAsset));
    }
    static void Write(const Ref<T>&, std::string& to) { to += "null"; }
    static void Copy(Ref<T>& to, const Ref<T>& from, Copying& copying) {
        to = from ? dynamic_cast<T*>(
                        copying.CopyOf(const_cast<Tracked*>(dynamic_cast<const Tracked*>(from.Get()))))
                  : nullptr;
    }
};

} // namespace Engine

#pragma once

#include "engine/objects/Object.h"

namespace Engine {

/// Something that is loaded by path and shared: a picture, a sound, a template, a record of settings.
/// It lives as long as the resource store or any Ref holds it.
class Asset : public Tracked {
public:
    std::string path;
    /// The path's last part.
    std::string Name() const { return path.substr(path.rfind('/') + 1); }
    std::string Describe() const override { return path; }
    /// True while somebody outside points at it or at a part of it.
    virtual bool IsUsed() const { return RefCount() > 0; }
};

/// An object tree at rest: its fields are filled, but it is in no scene and none of its moments is called.
/// Copies of it come to life. Its parts can be read and their operations called.
class Template : public Asset {
public:
    explicit Template(Object* root);
    ~Template() override;
    Object& Root() const { return *root; }
    bool IsUsed() const override { return Asset::IsUsed() || InnerRefs() > refsAtRest; }

private:
    int InnerRefs() const;
    Object* root;
    int refsAtRest; ///< from its parts to each other
};

/// A record of settings with a class of its own, from a text under content/settings or made in code. It may
/// have operations and keep a state while the game runs.
class SettingsAsset : public Asset {
public:
    const Class* type = nullptr;

protected:
    friend class Builder;
    /// After a text has filled the fields. Of settings that name each other, the others may not be filled
    /// yet.
    virtual void OnLoaded() {}
};

/// A whole text file, as it is.
class TextAsset : public Asset {
public:
    std::string text;
};

} // namespace Engine

#pragma once

#include "engine/Engine.h"
#include <filesystem>
#include <set>

namespace pugi {
class xml_document;
}

namespace Bake {

/// Hex colours by name, light to deep.
using Palettes = std::map<std::string, std::vector<std::string>, std::less<>>;

/// What all drawings share, so that each of them stays a short text: the colours, soft shading, and the
/// elements of content/art/kit.svg. content/art/README.md tells how drawings use it.
class Kit {
public:
    /// Reads `content`/dolls/palettes.json and `content`/art/kit.svg. `letters` is CSS for drawings with a
    /// text. Throws std::runtime_error.
    explicit Kit(const std::filesystem::path& content, std::string letters = "");

    /// The drawing with everything put into it that it refers to: palette classes, effects, shared elements.
    std::string Complete(std::string_view svg) const;

private:
    void AddDefinitions(std::string& to, std::string_view text, std::vector<std::string>& known) const;

    Palettes palettes;
    std::map<std::string, std::string, std::less<>> elements; // of the kit, by id
    std::string style;                                        // of the kit
    std::string letters;
};

/// Throws Engine::BadText with the line at this place.
[[noreturn]] void FailAt(std::string_view svg, ptrdiff_t offset, std::string_view problem);

/// Fails at the line that can't be understood.
void ParseDrawing(pugi::xml_document& to, std::string_view svg);

/// Fails when a complete drawing names an id, a class or a colour that there isn't: what does so would
/// silently be missing from the picture, or black. `classes` are those that need no style.
void CheckReferences(std::string_view svg, std::set<std::string> classes = {});

/// The value of an attribute of the drawing's outermost element; empty when it has none.
std::string RootAttribute(std::string_view svg, std::string_view name);

} // namespace Bake

#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Engine {

/// One element of an XML text with all that is inside it.
struct XmlElement {
    std::string name;
    std::string text; ///< all text directly inside, joined
    std::vector<std::pair<std::string, std::string>> attributes;
    std::vector<XmlElement> children;

    std::string Attribute(std::string_view attribute, std::string_view missing = "") const;
    /// The first child of that name, or none.
    const XmlElement* Child(std::string_view child) const;
};

/// The root element. Throws with line and reason when the text is not XML. Nothing outside the text is ever
/// read, and entities that the text itself declares stay as they are written.
XmlElement ReadXml(std::string_view text);

} // namespace Engine

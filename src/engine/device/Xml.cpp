#include "engine/device/Xml.h"

#include "engine/data/Text.h"

#include <pugixml.hpp>
#include <stdexcept>

namespace Engine {
namespace {

constexpr int deepest = 200; // elements inside each other; more is no table of ours and exhausts the stack

XmlElement Copied(const pugi::xml_node& node, int depth) {
    if (depth > deepest) throw std::runtime_error("XML is nested too deeply");
    XmlElement element;
    element.name = node.name();
    for (const pugi::xml_attribute& attribute : node.attributes()) {
        element.attributes.emplace_back(attribute.name(), attribute.value());
    }
    for (const pugi::xml_node& child : node) {
        if (child.type() == pugi::node_element) element.children.push_back(Copied(child, depth + 1));
        if (child.type() == pugi::node_pcdata || child.type() == pugi::node_cdata)
            element.text += child.value();
    }
    return element;
}

} // namespace

std::string XmlElement::Attribute(std::string_view attribute, std::string_view missing) const {
    for (const auto& [key, value] : attributes) {
        if (key == attribute) return value;
    }
    return std::string(missing);
}

const XmlElement* XmlElement::Child(std::string_view child) const {
    for (const XmlElement& element : children) {
        if (element.name == child) return &element;
    }
    return nullptr;
}

XmlElement ReadXml(std::string_view text) {
    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_buffer(text.data(), text.size());
    if (!result) {
        const auto upTo = text.substr(0, std::size_t(result.offset));
        throw std::runtime_error(
            Text("XML line ", std::count(upTo.begin(), upTo.end(), '\n') + 1, ": ", result.description()));
    }
    return Copied(document.document_element(), 0);
}

} // namespace Engine

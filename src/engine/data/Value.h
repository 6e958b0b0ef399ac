#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Engine {

/// One value of a JSON text, with the line it stands on. Members keep their order, equal names included.
class Value {
public:
    enum class Kind { None, Bool, Number, Text, List, Record };
    struct Member;

    Kind kind = Kind::None;
    int line = 0;
    bool flag = false;
    bool whole = false; ///< a number without fraction that fits `integer`
    double number = 0;
    int64_t integer = 0;
    std::string text;
    std::vector<Value> items;
    std::vector<Member> members;

    /// Reads a JSON text. Comments (// and /* */) and commas at a list's end are allowed. Throws `BadText`.
    static Value Parse(std::string_view text);

    bool Is(Kind k) const { return kind == k; }
    /// The last member of that name, or none.
    const Value* Find(std::string_view name) const;
    /// "a number", "a list": what a message calls it.
    std::string_view KindName() const;
};

struct Value::Member {
    std::string first;
    Value second;
};

/// What `Value::Parse` could not read, and where.
struct BadText {
    int line;
    std::string problem;
};

/// Writes text as a JSON string, quotes included.
void WriteText(std::string& to, std::string_view text);

/// The candidate that is most like `name`; empty when none is near.
std::string Nearest(std::string_view name, const std::vector<std::string>& candidates);

/// For messages: ' (did you mean "Engine.Line" or "Cars.Line"?)'. Several when they share the short name,
/// else the nearest; empty when none is near.
std::string DidYouMean(std::string_view name, const std::vector<std::string>& known);

} // namespace Engine

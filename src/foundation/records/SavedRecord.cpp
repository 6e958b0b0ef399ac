#include "foundation/records/SavedRecord.h"

namespace SavedRecord {
namespace {

namespace Preferences = Engine::Preferences;
using Engine::Value;
using Kind = Value::Kind;

constexpr size_t shortestPicture = 4096; // letters
constexpr int deepest = 16; // brackets within one entry; a run of open ones must not be searched to its end

std::optional<Value> Parse(std::string_view text) {
    try {
        return Value::Parse(text);
    } catch (const Engine::BadText&) { return std::nullopt; }
}

/// From the brace at the start of `text` to the one that closes it; empty when none does.
std::string_view RecordAt(std::string_view text) {
    if (!text.starts_with('{')) return {};
    int depth = 0;
    bool isQuoted = false;
    for (size_t i = 0; i < text.size() && depth <= deepest; ++i) {
        const char c = text[i];
        if (c == '"') isQuoted = !isQuoted;
        if (c == '\\') ++i;
        if (isQuoted) continue;
        if (c == '{') ++depth;
        if (c == '}' && --depth == 0) return text.substr(0, i + 1);
    }
    return {};
}

/// The name in quotes at the start of `text`. What stands between two names, or before a colon, is none.
std::string_view NameAt(std::string_view text) {
    if (!text.starts_with('"')) return {};
    const size_t end = text.find_first_of("\",:[]{}", 1);
    const bool isName = end != text.npos && end > 1 && text[end] == '"' && text.substr(end + 1, 1) != ":";
    return isName ? text.substr(0, end + 1) : std::string_view();
}

enum class State { Useless, Harmed, Whole };

State Check(Value& saved, const Value& understood);

/// A record is of use while it has any of its fields, and none of them is useless.
State CheckRecord(Value& saved, const Value& understood) {
    State state = State::Whole;
    size_t found = 0;
    for (const auto& [name, field] : understood.members) {
        auto member = std::ranges::find(saved.members, name, &Value::Member::first);
        if (member == saved.members.end()) continue;
        ++found;
        state = std::min(state, Check(member->second, field));
    }
    if (!found) return State::Useless;
    // Another version may know more fields, or fewer.
    const bool isWhole = found == std::min(saved.members.size(), understood.members.size());
    return isWhole ? state : std::min(state, State::Harmed);
}

/// A list loses its useless items, and no more: a doll with one broken slot is still that doll.
State CheckList(Value& saved, const Value& understood) {
    if (saved.items.size() != understood.items.size()) return State::Useless;
    State state = State::Whole;
    std::vector<Value> kept;
    for (size_t i = 0; i < saved.items.size(); ++i) {
        const State item = Check(saved.items[i], understood.items[i]);
        if (item != State::Whole) state = State::Harmed;
        if (item != State::Useless) kept.push_back(std::move(saved.items[i]));
    }
    saved.items = std::move(kept);
    return state;
}

/// Holds a saved value against what comes out when it is read and written again.
State Check(Value& saved, const Value& understood) {
    if (saved.Is(Kind::None) && understood.Is(Kind::Text)) return State::Whole; // an empty text
    if (saved.kind != understood.kind) return State::Useless;
    if (saved.Is(Kind::Record)) return CheckRecord(saved, understood);
    if (saved.Is(Kind::List)) return CheckList(saved, understood);
    return float(saved.number) == float(understood.number) ? State::Whole : State::Useless;
}

/// A copy in which very long texts are empty. `Check` does not look into texts, and would copy megabytes.
Value WithoutPictures(const Value& saved) {
    Value copy;
    copy.kind = saved.kind;
    if (saved.Is(Kind::List)) {
        for (const Value& item : saved.items) copy.items.push_back(WithoutPictures(item));
    } else if (saved.Is(Kind::Record)) {
        for (const auto& [name, member] : saved.members)
            copy.members.emplace_back(name, WithoutPictures(member));
    } else if (saved.text.size() < shortestPicture) {
        copy = saved;
    }
    return copy;
}

/// Fills a record of any class. It learns what the class expects from what it writes.
class Reader : Engine::Reading {
public:
    Reader(void* record, const Engine::FieldType& type) : record(record), type(type), empty(Written()) {
        if (empty.members.size() != 1 || !empty.members[0].second.Is(Kind::List))
            throw std::logic_error("a saved record has one field, which is a list");
    }

    bool ReadWhole(Value saved) {
        Value shape = WithoutPictures(saved);
        type.read(record, shape, *this);
        if (Check(shape, Written()) != State::Whole) return false;
        type.read(record, saved, *this);
        return true;
    }

    /// Trusts nothing around the entries: tries each place at which one could begin.
    void Salvage(std::string_view text) {
        const auto entryAt = Understand(Value()).Is(Kind::Text) ? NameAt : RecordAt;
        std::vector<Value> entries;
        while (!text.empty()) {
            const std::string_view piece = entryAt(text);
            std::optional<Value> entry = piece.empty() ? std::nullopt : Parse(piece);
            const State state = entry ? Check(*entry, Understand(*entry)) : State::Useless;
            if (state != State::Useless) entries.push_back(std::move(*entry));
            // One that lost its closing brackets has swallowed the next ones.
            text.remove_prefix(state == State::Whole ? piece.size() : 1);
        }
        Fill(std::move(entries));
    }

private:
    void Problem(const Value&, const std::string&) override {} // `Check` sees what came of it
    bool IsSave() const override { return true; }
    /// Pictures are megabytes. Whatever is read here is a value of its own, and nobody looks at its texts
    /// again.
    std::string TextOf(const Value& from) override { return std::move(const_cast<Value&>(from).text); }

    Value Written() const {
        std::string text;
        type.write(record, text);
        return Value::Parse(text);
    }
    void Fill(std::vector<Value> entries) {
        Value all = empty;
        all.members[0].second.items = std::move(entries);
        type.read(record, all, *this);
    }
    Value Understand(const Value& entry) {
        Fill({entry});
        return Written().members[0].second.items[0];
    }

    void* record;
    const Engine::FieldType& type;
    const Value empty;
};

} // namespace

Found Read(std::string_view text, void* record, const Engine::FieldType& type) {
    Reader reader(record, type);
    std::optional<Value> saved = Parse(text);
    if (saved && reader.ReadWhole(std::move(*saved))) return Found::Whole;
    reader.Salvage(text);
    return Found::Damaged;
}

void Write(const std::string& key, const std::string& text) {
    Preferences::SetString(key, text);
    Preferences::Flush();
}

} // namespace SavedRecord

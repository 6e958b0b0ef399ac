#include "engine/data/Value.h"

#include "engine/data/Text.h"

#include <charconv>

namespace Engine {

namespace {

constexpr int deepest = 200; // levels; deeper text is damaged or hostile

class Parser {
public:
    explicit Parser(std::string_view text) : at(text.data()), end(at + text.size()) {}

    Value Whole() {
        if (std::string_view(at, size_t(end - at)).starts_with("\xEF\xBB\xBF")) at += 3;
        Value value = Next(0);
        SkipSpace();
        if (at != end) Fail("something stands after the end");
        return value;
    }

private:
    [[noreturn]] void Fail(std::string problem) { throw BadText{line, std::move(problem)}; }

    void SkipSpace() {
        for (; at != end; ++at) {
            if (*at == '\n')
                ++line;
            else if (*at == '/')
                SkipComment();
            else if (*at != ' ' && *at != '\t' && *at != '\r')
                return;
            if (at == end) return;
        }
    }

    /// Leaves `at` on the comment's last character.
    void SkipComment() {
        std::string_view rest(at, size_t(end - at));
        if (rest.starts_with("//")) {
            size_t length = rest.find('\n');
            at = length == rest.npos ? end - 1 : at + length - 1;
        } else if (rest.starts_with("/*")) {
            size_t length = rest.find("*/", 2);
            if (length == rest.npos) Fail("a comment without end");
            for (char c : rest.substr(0, length)) line += c == '\n';
            at += length + 1;
        } else {
            Fail("expected a value, found \"/\"");
        }
    }

    char Peek() {
        SkipSpace();
        if (at == end) Fail("the text ends too early");
        return *at;
    }

    Value Next(int depth) {
        if (depth > deepest) Fail("nested too deeply");
        char c = Peek();
        Value value;
        value.line = line;
        if (c == '{')
            Record(value, depth);
        else if (c == '[')
            List(value, depth);
        else if (c == '"') {
            value.kind = Value::Kind::Text;
            value.text = String();
        } else if (c == '-' || (c >= '0' && c <= '9'))
            Number(value);
        else
            Word(value);
        return value;
    }

    void Record(Value& value, int depth) {
        value.kind = Value::Kind::Record;
        ++at;
        while (Peek() != '}') {
            if (*at != '"') Fail("expected a name in quotes");
            std::string name = String();
            if (Peek() != ':') Fail(Text("expected \":\" after \"", name, "\""));
            ++at;
            value.members.push_back({std::move(name), Next(depth + 1)});
            if (Peek() == ',')
                ++at;
            else if (*at != '}')
                Fail("expected \",\" or \"}\"");
        }
        ++at;
    }

    void List(Value& value, int depth) {
        value.kind = Value::Kind::List;
        ++at;
        while (Peek() != ']') {
            value.items.push_back(Next(depth + 1));
            if (Peek() == ',')
                ++at;
            else if (*at != ']')
                Fail("expected \",\" or \"]\"");
        }
        ++at;
    }

    void Number(Value& value) {
        value.kind = Value::Kind::Number;
        auto real = std::from_chars(at, end, value.number);
        if (real.ec == std::errc::invalid_argument) Fail("not a number");
        auto integer = std::from_chars(at, end, value.integer);
        value.whole = integer.ec == std::errc() && integer.ptr == real.ptr;
        at = real.ptr;
    }

    void Word(Value& value) {
        std::string_view rest(at, size_t(end - at));
        auto is = [&](std::string_view word) { return rest.starts_with(word) && (at += word.size(), true); };
        if (is("true"))
            value.flag = true, value.kind = Value::Kind::Bool;
        else if (is("false"))
            value.kind = Value::Kind::Bool;
        else if (!is("null"))
            Fail(Text("expected a value, found \"", rest.substr(0, 12), "\""));
    }

    std::string String() {
        std::string text;
        for (++at;;) {
            const char* start = at;
            while (at != end && *at != '"' && *at != '\\' && *at != '\n') ++at;
            text.append(start, at);
            if (at == end || *at == '\n') Fail("a text without closing quote");
            if (*at++ == '"') return text;
            Escape(text);
        }
    }

    void Escape(std::string& text) {
        char c = at == end ? '\0' : *at++;
        switch (c) {
        case 'n':
            text += '\n';
            break;
        case 't':
            text += '\t';
            break;
        case 'r':
            text += '\r';
            break;
        case 'b':
            text += '\b';
            break;
        case 'f':
            text += '\f';
            break;
        case '"':
        case '\\':
        case '/':
            text += c;
            break;
        case 'u':
            Character(text);
            break;
        default:
            Fail("an unknown escape in a text");
        }
    }

    unsigned Hex() {
        unsigned code = 0;
        if (end - at < 4 || std::from_chars(at, at + 4, code, 16).ptr != at + 4)
            Fail("\\u needs four hex digits");
        at += 4;
        return code;
    }

    void Character(std::string& text) {
        unsigned code = Hex();
        bool first = code >= 0xD800 && code < 0xDC00;
        if (first && end - at >= 6 && at[0] == '\\' && at[1] == 'u') {
            at += 2;
            unsigned second = Hex();
            code = second >= 0xDC00 && second < 0xE000 ? 0x10000 + ((code - 0xD800) << 10) + (second - 0xDC00)
                                                       : 0xFFFD;
        } else if (code >= 0xD800 && code < 0xE000) {
            code = 0xFFFD; // half a pair
        }
        auto byte = [&](unsigned b) { text += char(b); };
        if (code < 0x80)
            byte(code);
        else if (code < 0x800)
            byte(0xC0 | code >> 6), byte(0x80 | (code & 63));
        else if (code < 0x10000)
            byte(0xE0 | code >> 12), byte(0x80 | (code >> 6 & 63)), byte(0x80 | (code & 63));
        else
            byte(0xF0 | code >> 18), byte(0x80 | (code >> 12 & 63)), byte(0x80 | (code >> 6 & 63)),
                byte(0x80 | (code & 63));
    }

    const char* at;
    const char* end;
    int line = 1;
};

} // namespace

Value Value::Parse(std::string_view text) { return Parser(text).Whole(); }

const Value* Value::Find(std::string_view name) const {
    for (size_t i = members.size(); i-- > 0;)
        if (members[i].first == name) return &members[i].second;
    return nullptr;
}

std::string_view Value::KindName() const {
    switch (kind) {
    case Kind::None:
        return "null";
    case Kind::Bool:
        return "true or false";
    case Kind::Number:
        return "a number";
    case Kind::Text:
        return "a text";
    case Kind::List:
        return "a list";
    case Kind::Record:
        return "a record";
    }
    return "";
}

void WriteText(std::string& to, std::string_view text) {
    constexpr char hex[] = "0123456789abcdef";
    to += '"';
    for (char c : text) {
        if (c == '"' || c == '\\')
            (to += '\\') += c;
        else if (c == '\n')
            to += "\\n";
        else if (c == '\t')
            to += "\\t";
        else if (c == '\r')
            to += "\\r";
        else if ((unsigned char)c < 0x20)
            ((to += "\\u00") += hex[c >> 4]) += hex[c & 15];
        else
            to += c;
    }
    to += '"';
}

std::string Nearest(std::string_view name, const std::vector<std::string>& candidates) {
    auto lower = [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; };
    std::string best;
    size_t least = std::min(std::max<size_t>(2, name.size() / 3) + 1, name.size()); // one letter has to fit
    std::vector<size_t> row;
    for (const std::string& candidate : candidates) {
        row.resize(candidate.size() + 1);
        for (size_t j = 0; j < row.size(); ++j) row[j] = j;
        for (size_t i = 1; i <= name.size(); ++i) {
            size_t corner = row[0];
            row[0] = i;
            for (size_t j = 1; j < row.size(); ++j) {
                size_t changed = corner + (lower(name[i - 1]) != lower(candidate[j - 1]));
                corner = row[j];
                row[j] = std::min({changed, row[j] + 1, row[j - 1] + 1});
            }
        }
        if (row.back() < least) {
            least = row.back();
            best = candidate;
        }
    }
    return best;
}

std::string DidYouMean(std::string_view name, const std::vector<std::string>& known) {
    std::string near;
    for (const std::string& one : known) {
        if (one == name) return "";
        if (one.ends_with(Text(".", name))) near += Text(near.empty() ? "" : "\" or \"", one);
    }
    if (near.empty()) near = Nearest(name, known);
    return near.empty() ? "" : Text(" (did you mean \"", near, "\"?)");
}

} // namespace Engine

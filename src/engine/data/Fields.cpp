#include "engine/data/Fields.h"

#include <charconv>

namespace Engine {

namespace {

class Filler : public FieldVisitor {
public:
    Filler(const Value& from, Reading& reading) : from(from), reading(reading), known(from.members.size()) {}

    void Visit(const char* name, void* field, const FieldType& type) override {
        names.push_back(name);
        for (size_t i = 0; i < from.members.size(); ++i) {
            if (from.members[i].first != name) continue;
            known[i] = true;
            type.read(field, from.members[i].second, reading);
        }
    }

    void ReportUnknown() const {
        for (size_t i = 0; i < known.size(); ++i) {
            if (known[i]) continue;
            const auto& [word, value] = from.members[i];
            reading.Problem(value, Text("no field \"", word, "\"",
                                        DidYouMean(word, {names.begin(), names.end()}), "; left out"));
        }
    }

private:
    const Value& from;
    Reading& reading;
    std::vector<bool> known;
    std::vector<const char*> names;
};

class Writer : public FieldVisitor {
public:
    explicit Writer(std::string& to) : to(to) {}
    void Visit(const char* name, void* field, const FieldType& type) override {
        if (!std::exchange(first, false)) to += ',';
        WriteText(to, name);
        to += ':';
        type.write(field, to);
    }

private:
    std::string& to;
    bool first = true;
};

class Collector : public FieldVisitor {
public:
    void Visit(const char*, void* field, const FieldType& type) override {
        fields.emplace_back(field, &type);
    }
    std::vector<std::pair<void*, const FieldType*>> fields;
};

template <class T> void AppendNumber(std::string& to, T number) {
    char digits[40];
    if (std::isfinite(number))
        to.append(digits, std::to_chars(digits, digits + sizeof digits, number).ptr);
    else
        to += '0';
}

} // namespace

void ReadFields(const Value& from, Reading& reading, const std::function<void(FieldVisitor&)>& visit) {
    if (!from.Is(Value::Kind::Record))
        return reading.Problem(from, Text("expected a record, found ", from.KindName()));
    Filler filler(from, reading);
    visit(filler);
    filler.ReportUnknown();
}

void WriteFields(std::string& to, const std::function<void(FieldVisitor&)>& visit) {
    to += '{';
    Writer writer(to);
    visit(writer);
    to += '}';
}

void CopyFields(const std::function<void(FieldVisitor&)>& visitTo,
                const std::function<void(FieldVisitor&)>& visitFrom, Copying& copying) {
    Collector to, from;
    visitTo(to);
    visitFrom(from);
    for (size_t i = 0; i < to.fields.size() && i < from.fields.size(); ++i)
        to.fields[i].second->copy(to.fields[i].first, from.fields[i].first, copying);
}

void WriteNumber(std::string& to, double number) { AppendNumber(to, number); }
void WriteNumber(std::string& to, float number) { AppendNumber(to, number); }

void FieldTraits<bool>::Read(bool& field, const Value& from, Reading& reading) {
    if (from.Is(Value::Kind::Bool))
        field = from.flag;
    else
        reading.Problem(from, Text("expected true or false, found ", from.KindName()));
}

void FieldTraits<std::string>::Read(std::string& field, const Value& from, Reading& reading) {
    if (from.Is(Value::Kind::Text))
        field = reading.TextOf(from);
    else if (from.Is(Value::Kind::None) && reading.IsSave())
        field.clear();
    else
        reading.Problem(from, Text("expected a text, found ", from.KindName()));
}

} // namespace Engine

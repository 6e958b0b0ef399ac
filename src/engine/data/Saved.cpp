// Apart from the other fields, which the bake reads its texts with: it has no log.

#include "engine/data/Fields.h"
#include "engine/device/Log.h"

namespace Engine {

namespace {

class SaveReading : public Reading {
public:
    void Problem(const Value&, const std::string&) override {} // older and newer saves simply differ
    bool IsSave() const override { return true; }
};

} // namespace

bool ReadSaved(std::string_view text, const std::function<void(const Value&, Reading&)>& read) {
    try {
        Value value = Value::Parse(text);
        SaveReading reading;
        read(value, reading);
        return true;
    } catch (const BadText& bad) {
        Log::Warning(Text("a record can't be read: line ", bad.line, ": ", bad.problem));
        return false;
    }
}

} // namespace Engine

#include "Play.h"

namespace Engine {

namespace {

enum class Slot { NONE = -1, Hair, Eyes, Hat = 7 };

struct SkinSlot {
    Slot _slot = Slot::Hair;
    std::string SkinName;
    FIELDS(_slot, SkinName)
};

class Skin {
public:
    int _id = 3;
    std::vector<SkinSlot> _skinSlots;
    double weight = 0.1;
    FIELDS(_id, As(name, "_name"), _skinSlots, weight)
    std::string name = "Zoë \"Z\"\n";
};

} // namespace

TEST(Records, AreWrittenInOrderAndReadBackEqual) {
    Skin skin;
    skin._skinSlots = {{Slot::Hat, "cap"}, {Slot(99), "null"}};
    std::string text = ToJson(skin);
    EXPECT_EQ(
        text,
        R"({"_id":3,"_name":"Zoë \"Z\"\n","_skinSlots":[{"_slot":7,"SkinName":"cap"},{"_slot":99,"SkinName":"null"}],"weight":0.1})");
    Skin read;
    read.name = "";
    EXPECT_TRUE(FromJson(text, read));
    EXPECT_EQ(ToJson(read), text);
}

TEST(Records, OldAndDamagedTextsCostLittle) {
    Skin skin;
    EXPECT_TRUE(FromJson(R"({"_id":5,"unknown":[1],"weight":"heavy"})", skin));
    EXPECT_EQ(skin._id, 5);
    EXPECT_EQ(skin.weight, 0.1);
    for (const char* damaged : {"", "{", R"({"_id":5)", R"({"_id":tru})", "{}x", R"(["\ud83d)"})
        EXPECT_FALSE(FromJson(damaged, skin)) << damaged;
    EXPECT_FALSE(FromJson(std::string(100000, '['), skin));
}

TEST(Value, ReadsEscapesCommentsAndLines) {
    Value value =
        Value::Parse("{ // first\n \"a\": \"\\ud83d\\ude00 \\u0416\", /* two\n lines */ \"a\": -1.5e3, }");
    EXPECT_EQ(value.members[0].second.text, "😀 Ж");
    EXPECT_EQ(value.members[1].second.number, -1500);
    EXPECT_EQ(value.members[1].second.line, 3);
}

} // namespace Engine

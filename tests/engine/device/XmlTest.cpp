/*
 * Feeds ReadXml short documents and checks the tree of names, attributes, texts and children it
 * returns. Entities declared in the document stay unexpanded, and malformed or too deeply nested
 * input ends in an exception whose message says where or why.
 */
#include "engine/device/Xml.h"

#include <gmock/gmock.h>

using namespace Engine;
using testing::HasSubstr;

TEST(Xml, ReadsATextTable) {
    const XmlElement table = ReadXml(R"(<?xml version="1.0" encoding="utf-8"?>
        <!-- texts -->
        <LocalizationText><data>
            <String key="yes" text="Да &amp; &quot;да&quot;&#10;&#x2665;"/>
            <String key='no' text=""/>
            <Note>one <b>two</b> three<![CDATA[ <four>]]></Note>
        </data></LocalizationText>)");
    EXPECT_EQ(table.name, "LocalizationText");
    const XmlElement* data = table.Child("data");
    ASSERT_TRUE(data);
    ASSERT_EQ(data->children.size(), 3u);
    EXPECT_EQ(data->children[0].Attribute("text"), "Да & \"да\"\n♥");
    // An attribute that is present but empty counts as given, so the default is not used.
    EXPECT_EQ(data->children[1].Attribute("text", "default"), "");
    EXPECT_EQ(data->children[1].Attribute("none", "default"), "default");
    // Only the element's own text is joined, CDATA included. "two" belongs to the child b, which
    // leaves the spaces on both sides of it.
    EXPECT_EQ(data->Child("Note")->text, "one  three <four>");
    EXPECT_EQ(data->Child("Nothing"), nullptr);
}

TEST(Xml, ReadsNothingFromOutside) {
    const XmlElement root = ReadXml(
        R"(<!DOCTYPE a [<!ENTITY file SYSTEM "file:///etc/passwd"><!ENTITY x "xx">]><a b="&x;">&file;</a>)");
    // Both references stay as written; expanding the inner one would have made b "xx".
    EXPECT_EQ(root.text, "&file;");
    EXPECT_EQ(root.Attribute("b"), "&x;");
}

TEST(Xml, SaysWhereItIsWrong) {
    // These 100,000 levels are well formed, so only their depth can be the reason to refuse them.
    std::string deep;
    for (int i = 0; i < 100'000; ++i) deep += "<a>";
    for (int i = 0; i < 100'000; ++i) deep += "</a>";
    const std::pair<std::string, const char*> cases[] = {{"", "line 1"},
                                                         {"just text", "line 1"},
                                                         {"<a>\n<b>\n</a>", "line 3"},
                                                         {"<a>\n<b c=1/></a>", "line 2"},
                                                         {deep, "deep"}};
    for (const auto& [text, reason] : cases) {
        try {
            ReadXml(text);
            // The nested case is 700,000 characters long, so only its start is printed.
            ADD_FAILURE() << text.substr(0, 50);
        } catch (const std::exception& problem) { EXPECT_THAT(problem.what(), HasSubstr(reason)); }
    }
}

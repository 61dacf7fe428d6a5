/*
 * Checks that described structs turn into JSON text and back without a hand-written parser for
 * each type. Reading starts from the default values and replaces what the text provides; a value
 * of the wrong type makes the whole read fail and names the path to it. The later tests cover the
 * simplified form of JsonHelper, containers, and the question whether a type can be written at
 * all.
 */
#include "base/json.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

#include <boost/json.hpp>

#include "base/json_helper.h"
#include "base/shapes.h"

namespace ZQ {
namespace {

enum class Mood { Calm = 2, Wild = 5 };
BOOST_DESCRIBE_ENUM(Mood, Calm, Wild)

struct Base {
    int id = 7;
};
BOOST_DESCRIBE_STRUCT(Base, (), (id))

struct Sample : Base {
    std::string name = "none";
    List<int> numbers;
    std::optional<std::string> note;
    Mood mood = Mood::Calm;
    std::vector<Sample> children;
    double share = 0;
};
BOOST_DESCRIBE_STRUCT(Sample, (Base), (name, numbers, note, mood, children, share))

TEST(Json, WritesDeclaredOrderAndReadsItBack) {
    Sample sample;
    sample.share = 1.5;
    // Members of the base come first, then the order in BOOST_DESCRIBE_STRUCT. An untouched List
    // is written as null, while an empty vector is written as []. Enumerations are written as
    // numbers.
    EXPECT_EQ(ToJson(sample),
              R"({"id":7,"name":"none","numbers":null,"note":null,"mood":2,"children":[],"share":1.5})");
    sample.numbers = {1, 2};
    sample.note = "a\"b";
    sample.children.emplace_back();
    const auto copy = FromJson<Sample>(ToJson(sample));
    ASSERT_TRUE(copy);
    EXPECT_EQ(ToJson(*copy), ToJson(sample));
}

TEST(Json, MissingNullAndUnknownMembersKeepTheDefault) {
    const auto sample = FromJson<Sample>(R"({"name":null,"other":{},"numbers":[],"mood":"Wild"})");
    ASSERT_TRUE(sample);
    EXPECT_EQ(sample->name, "none");
    // An empty list in the text makes the List present, which null or a missing member would not.
    EXPECT_TRUE(sample->numbers.present());
    EXPECT_EQ(sample->mood, Mood::Wild);
}

TEST(Json, AWrongValueNamesItsMember) {
    // The second text holds a number too large for an int, which counts as a wrong type as well.
    for (const auto& [text, member] : {std::pair{R"({"id":"7"})", "id"},
                                       {R"({"id":99999999999})", "id"},
                                       {R"({"children":[{"numbers":[1,"x"]}]})", "children[0].numbers[1]"}}) {
        std::string error;
        EXPECT_FALSE(FromJson<Sample>(text, &error));
        EXPECT_EQ(error, std::string("wrong type in member ") + member);
    }
}

TEST(Json, PlainFormHasNoNullsAndTextsInLists) {
    // Nulls vanish from objects and lists alike. Numbers inside a list become texts, while those
    // directly in an object stay numbers.
    EXPECT_EQ(JsonText(JsonHelper::Decode(R"({"a":1,"b":null,"c":[1,{},null,"x"]})")), R"({"a":1,"c":["1",{},"x"]})");
    EXPECT_EQ(JsonText(JsonHelper::Decode("[1]")), "{}");
}

struct Shelf {
    std::map<int, std::set<std::string>> byNumber;
    std::map<std::string, std::array<int, 2>> byName;
};
BOOST_DESCRIBE_STRUCT(Shelf, (), (byNumber, byName))

struct Pointing {
    std::map<int, std::vector<int*>> places;
};
BOOST_DESCRIBE_STRUCT(Pointing, (), (places))

TEST(Json, MapsSetsAndArraysComeBackAsTheyWere) {
    // JSON keys are texts, so the integer keys are converted both ways. The map sorts them as
    // numbers, which puts -3 before 12.
    const std::string text = R"({"byNumber":{"-3":[],"12":["a","b"]},"byName":{"7":[1,2]}})";
    const auto shelf = FromJson<Shelf>(text);
    ASSERT_TRUE(shelf);
    EXPECT_TRUE(shelf->byNumber.at(12).contains("b"));
    EXPECT_EQ(ToJson(*shelf), text);
    // A key that is no number, an array with one element instead of two, and a list in place of a
    // map.
    for (const char* wrong : {R"({"byNumber":{"x":[]}})", R"({"byName":{"a":[1]}})", R"({"byName":[]})"})
        EXPECT_FALSE(FromJson<Shelf>(wrong)) << wrong;
    EXPECT_TRUE(IsWritable(TypeOf<Shelf>()));
    // The question is answered from the type alone, and the pointer is found though it sits inside
    // a vector inside a map.
    EXPECT_FALSE(IsWritable(TypeOf<Pointing>()));
}

}  // namespace
}  // namespace ZQ

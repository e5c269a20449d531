#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/files/Files.h"
#include "engine/numbers/BigDouble.h"
#include "engine/objects/World.h"
#include "engine/render/SpriteRenderer.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::UnorderedElementsAre;

namespace {

ENUM(Sort, light, heavy = 5, awful)

struct Weight {
    int grams = 0;
    Sort sort = Sort::light;
    FIELDS(grams, sort)
};

struct Thing {
    virtual ~Thing() = default;
    std::string name = "thing";
    FIELDS(name)
    RECORD(Thing, void)
};
DEFINE_RECORD(Thing)

struct Lamp : Thing {
    int bright = 0;
    FIELDS(bright)
    RECORD(Lamp, Thing)
};
DEFINE_RECORD(Lamp)

struct Drawer : Thing {
    struct Spoon {
        char size = 0;
        bool silver = false;  // forgotten
        int length = 0;
        FIELDS(size, length)
    };
    std::map<int, std::vector<Spoon>> spoons;
    std::vector<int> cache;
    std::string key;  // forgotten
    bool open = false;
    FIELDS(spoons, open)
    NOT_SAVED(cache)
    RECORD(Drawer, Thing)
};
DEFINE_RECORD(Drawer)

class Keeper : public Component {
public:
    void Sell(Sort sort, int count) { sold += std::string(EnumName(sort)) + std::to_string(count); }
    void Count(int by = 1) { count += by; }
    std::string sold;
    int count = 0;
    METHODS(Sell, Count)
    COMPONENT(Keeper, Component)
};
DEFINE_COMPONENT(Keeper)

class Miser : public Keeper {
    COMPONENT(Miser, Keeper)
};
DEFINE_COMPONENT(Miser)

class Shelf : public Component {
public:
    std::string label;
    Ref<GameObject> button;
    Ref<Shelf> price;
    Ref<Keeper> keeper;
    std::vector<int> counts;
    Weight weight;
    std::vector<std::shared_ptr<Thing>> things;
    std::map<int, std::string> names;
    std::optional<Color> color;
    Event<int> onBuy;
    FIELDS(label, button, price, keeper, counts, weight, things, names, color, onBuy)
    COMPONENT(Shelf, Component)
};
DEFINE_COMPONENT(Shelf)

class DataFiles : public testing::Test {
protected:
    DataFiles() {
        Files::AddAssetFolder(PROJECT_FOLDER "/tests/assets");
        Log::Listen([this](Log::Level level, const std::string& text) {
            if (level == Log::Level::Error) errors.push_back(text);
        });
    }
    ~DataFiles() override {
        World::Clear();
        Log::Listen({});
    }

    // Reads a Shelf as a data file would.
    Shelf& Read(const std::string& json) {
        Shelf& shelf = *GameObject::Make("shelf").Add<Shelf>();
        Reader reader("file.json");
        ReadFields(FieldsOf<Shelf>(), DataNode::Parse(json), &shelf, reader);
        return shelf;
    }

    std::vector<std::string> errors;
    Ref<Keeper> keeper = GameObject::Make("keeper").Add<Keeper>();
};

TEST_F(DataFiles, TemplatesAreUsedAndOverridden) {
    Ref<Shelf> list = Template<Shelf>("test/List").Make(), other = Template<Shelf>("test/List").Make();
    EXPECT_THAT(errors, ElementsAre());
    GameObject &first = list->Object().Child(0), &second = list->Object().Child(1);
    EXPECT_EQ(list->button->Path(), "List/Second/Buy");
    EXPECT_EQ(other->button->Parent()->Parent(), &other->Object());
    EXPECT_EQ(first.Get<Shelf>()->button, &first.Child(0));
    EXPECT_EQ(first.Get<Shelf>()->price->label, "coins");
    EXPECT_EQ(first.Get<Shelf>()->keeper, keeper);
    EXPECT_THAT(first.Get<Shelf>()->counts, ElementsAre(1, 2, 3));
    EXPECT_EQ(first.Get<Shelf>()->weight.sort, Sort::heavy);

    EXPECT_FALSE(second.Active());
    EXPECT_THAT(second.Get<Shelf>()->counts, ElementsAre(9));
    EXPECT_EQ(second.Get<Shelf>()->weight.grams, 5);
    EXPECT_EQ(second.Children().size(), 2u);
    EXPECT_EQ(second.Child(0).Scale(), (Vector2{2, 2}));
    EXPECT_EQ(second.Child(0).LocalPosition(), Vector3(10, 20));

    EXPECT_EQ(dynamic_cast<Lamp&>(*list->things[0]).bright, 3);
    EXPECT_EQ(list->things[1]->name, "plain");
    EXPECT_FALSE(list->things[2]);
    EXPECT_NE(list->things[0], other->things[0]);
}

TEST_F(DataFiles, EventsCallListedMethods) {
    Shelf& shelf = Read(R"({"onBuy": [{"call": "Keeper.Sell", "with": 5}, {"call": "Keeper.Count"},
                                      {"call": "Keeper.Count", "with": 10}]})");
    shelf.onBuy(6);
    EXPECT_EQ(keeper->sold, "awful5");
    EXPECT_EQ(keeper->count, 16);
    EXPECT_THAT(errors, ElementsAre());
}

TEST_F(DataFiles, CallsFindTheirTarget) {
    Prototype::KeepFile("calls", DataNode::Parse(R"({
        "components": { "Shelf": { "onBuy": [ { "object": "Home", "call": "Keeper.Count", "with": 1 },
                                              { "object": "Home#second", "call": "Miser.Count", "with": 10 } ] } },
        "children": [ { "name": "Home", "components": { "Miser": {}, "Miser second": {} } } ] })"));
    Ref<Shelf> shelf = Template<Shelf>("calls").Make();
    shelf->onBuy(0);
    auto misers = shelf->Object().Child(0).GetAll<Miser>();
    EXPECT_EQ(misers.at(0)->count, 1) << "a class answers for those that derive from it";
    EXPECT_EQ(misers.at(1)->count, 10);
    EXPECT_THAT(errors, ElementsAre());
}

TEST_F(DataFiles, ChildrenMayShareAName) {
    Prototype::KeepFile("stars", DataNode::Parse(R"({
        "children": [ { "name": "Star", "pos": [1, 0] }, { "name": "Star", "pos": [2, 0] } ] })"));
    Prototype::KeepFile("sky", DataNode::Parse(R"({ "use": "stars",
        "children": [ { "name": "Star" }, { "name": "Star", "pos": [5, 0] }, { "name": "Star", "pos": [9, 0] } ] })"));
    std::vector<float> places;
    for (const GameObject* star : Prototype::Get("sky").Root().Children()) places.push_back(star->LocalPosition().x);
    EXPECT_THAT(places, ElementsAre(1, 5, 9));
}

TEST_F(DataFiles, SingleItemsOfAListAreChangedByName) {
    std::vector<Weight> weights{{5, Sort::light}, {7, Sort::heavy}};
    Reader reader("file.json");
    const auto change = [&](const char* json) {
        TypeOf<std::vector<Weight>>().Read(DataNode::Parse(json), &weights, reader);
    };
    change(R"({ "7": { "sort": "awful" } })");
    EXPECT_EQ(TypeOf<std::vector<Weight>>().Write(&weights).ToJson(), R"([{"grams":5,"sort":0},{"grams":7,"sort":6}])");
    EXPECT_THAT(errors, ElementsAre());
    change(R"({ "8": { "sort": "awful" } })");
    EXPECT_THAT(errors, ElementsAre(HasSubstr("8: the list has no such item")));
}

TEST_F(DataFiles, ItemsOfAListBeginWithOneBeforeThem) {
    std::vector<Weight> weights;
    Reader reader("file.json");
    const auto read = [&](const char* json) {
        TypeOf<std::vector<Weight>>().Read(DataNode::Parse(json), &weights, reader);
        return TypeOf<std::vector<Weight>>().Write(&weights).ToJson();
    };
    EXPECT_EQ(read(R"([{"grams": 5, "sort": "heavy"}, {"grams": 7, "use": "5"}, {"use": "7", "sort": "light"}])"),
              R"([{"grams":5,"sort":5},{"grams":7,"sort":5},{"grams":7,"sort":0}])");
    EXPECT_THAT(errors, ElementsAre());
    read(R"([{"grams": 7, "use": "7"}])");
    EXPECT_THAT(errors, ElementsAre(HasSubstr("no item before this one has that name")));
}

TEST_F(DataFiles, MistakesAreNamed) {
    const std::pair<const char*, const char*> cases[] = {
        {R"({"lable": "x"})", "file.json:1: lable: there is no such field"},
        {"{\n\n\"counts\": 3}", "file.json:3: counts: a list belongs here, not a whole number"},
        {R"({"weight": {"sort": "fat"}})", "weight.sort: \"fat\" is no Sort"},
        {R"({"weight": {"grams": 1.5}})", "weight.grams: a whole number belongs here"},
        {R"({"color": "red"})", "color: a colour belongs here"},
        {R"({"things": [{"is": "Weight"}]})", "things: \"is\" must name a kind of Thing"},
        {R"({"onBuy": [{"call": "Keeper.Steal"}]})", "onBuy: \"Keeper.Steal\" is no listed method"},
        {R"({"onBuy": [{"call": "Keeper.Count", "object": 5}]})", "onBuy: the path of an object belongs here"},
    };
    for (const auto& [json, message] : cases) {
        errors.clear();
        Read(json);
        EXPECT_THAT(errors, ElementsAre(HasSubstr(message))) << json;
    }
    errors.clear();
    GameObject& missing = Prototype::Get("test/Missing").Make({});
    EXPECT_THAT(errors, ElementsAre("templates/test/Missing.json: there is no such file"));
    EXPECT_TRUE(missing.Get<SpriteRenderer>());  // so that somebody notices
    EXPECT_THROW(DataNode::Parse(R"({"a": 1, "b": {"a": 1, "a": 2}})"), std::runtime_error);
    EXPECT_THROW(DataNode::Parse("{\"a\": [1, 2}"), std::runtime_error);
}

TEST_F(DataFiles, MistakesInTemplatesNameTheirObject) {
    Prototype::KeepFile("test/Sheet", DataNode::Parse(R"({"name": "Sheet", "rect": {"anchor": "fill"}})"));
    Prototype::KeepFile("test/Page", DataNode::Parse(R"({"use": "test/Sheet", "children": [
        {"pos": [1, 2]}, {"children": [{"name": "Row", "colour": 1}]}, {"use": "test/Sheet", "rect": {"size": [600, 0]}}]})"));
    const GameObject& page = Prototype::Get("test/Page").Root();
    EXPECT_EQ(page.Name(), "Page") << "not what it was made from";
    EXPECT_EQ(page.Child(1).Child(0).Path(), "Page/[2]/Row");
    EXPECT_THAT(errors, ElementsAre(HasSubstr("Page.[2].Row: an object has no \"colour\""),
                                    HasSubstr("Page.Sheet.rect: it fills its parent")));
}

TEST_F(DataFiles, SavesAreWrittenAndReadByTheSameFields) {
    Weight weight{7, Sort::awful};
    DataNode written = TypeOf<Weight>().Write(&weight);
    EXPECT_EQ(written.ToJson(), R"({"grams":7,"sort":6})");

    std::tuple<int, std::map<int, std::string>, std::optional<float>, std::set<int>> tuple{
        1, {{-2, "a\n\""}}, 0.1f, {3}};
    written = TypeOf<decltype(tuple)>().Write(&tuple);
    EXPECT_EQ(written.ToJson(), R"({"Item1":1,"Item2":{"-2":"a\n\""},"Item3":0.1,"Item4":[3]})");
    decltype(tuple) read;
    Reader reader("save", Reader::Rules::Save);
    TypeOf<decltype(tuple)>().Read(DataNode::Parse(written.ToJson()), &read, reader);
    EXPECT_EQ(read, tuple);

    const std::pair<const char*, BigDouble> numbers[] = {
        {"\"1.5E+30\"", {1.5, 30}}, {"\"2,5\"", 2.5}, {"12", 12}, {R"({"mantissa": 15, "exponent": 3})", {1.5, 4}}};
    for (const auto& [json, number] : numbers) {
        BigDouble readNumber;
        TypeOf<BigDouble>().Read(DataNode::Parse(json), &readNumber, reader);
        EXPECT_EQ(readNumber, number);
    }
    EXPECT_EQ(TypeOf<BigDouble>().Write(&numbers[0].second).ToJson(), "\"1.5E+30\"");

    // What a save lacks keeps its default; what it has too much is passed over.
    Weight old{3, Sort::heavy};
    ReadFields(FieldsOf<Weight>(),
               DataNode::Parse(R"({"sort": 0, "color": "?", "sort": 1})", DataNode::Repeated::KeepLast), &old, reader);
    EXPECT_EQ(old.grams, 3);
    EXPECT_EQ(static_cast<int>(old.sort), 1);
    EXPECT_THAT(errors, ElementsAre());
}

TEST_F(DataFiles, MembersThatNoListNamesAreFound) {
    EXPECT_THAT(ForgottenFields::Of(Thing::Record()), UnorderedElementsAre(HasSubstr("Spoon: a member after size"),
                                                                           HasSubstr("Drawer: a member after cache")));
}

}  // namespace

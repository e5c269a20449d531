#include "online/cloud/CloudStore.h"

#include "engine/data/DataNode.h"
#include "tests/engine/files/TempFolder.h"

namespace {

class CloudStoreTest : public testing::Test {
protected:
    // Somebody with an account who asks in his own name.
    struct Player {
        CloudStore& store;
        std::string id, token;

        CloudAnswer Ask(const std::string& subject, const std::string& members = "") const {
            return store.Answer(subject,
                                fmt::format(R"({{"token": "{}"{}{}}})", token, members.empty() ? "" : ", ", members));
        }
        CloudAnswer Ask(const std::string& subject, const Player& about) const {
            return Ask(subject, fmt::format(R"("id": "{}")", about.id));
        }
        // What waits for him, without the moments.
        std::string Corner() const {
            DataNode corner = DataNode::Parse(Ask("corner").body);
            std::string text;
            for (const char* shelf : {"friends", "requests", "consultants"}) {
                text += std::string(text.empty() ? "" : " ") + shelf + ":";
                for (const DataNode& entry : corner.Get(shelf).Items()) {
                    text += " " + DataNode::Parse(Ask("user", R"("id": ")" + entry.Get("id").Text() + '"').body)
                                      .Get("username")
                                      .Text();
                    if (const DataNode* sent = entry.Find("consultants_sent")) text += "/" + sent->ToJson();
                }
            }
            return text;
        }
    };

    CloudAnswer Enter(const std::string& subject, const std::string& name, const std::string& password) {
        return store.Answer(subject, fmt::format(R"({{"name": "{}", "password": "{}"}})", name, password));
    }
    Player Join(const std::string& name) {
        const DataNode entered = DataNode::Parse(Enter("account", name, "a word of " + name).body);
        Player player{store, entered.Get("user").Text(), entered.Get("token").Text()};
        const std::string code = fmt::format("{:A>8}", std::to_string(++joined));
        const CloudAnswer answer =
            player.Ask("join", fmt::format(R"("friend_code": "{}", "username": "{}", "max_planet": 1)", code, name));
        EXPECT_EQ(answer.status, 200) << answer.body;
        return player;
    }

    const TempFolder folder;
    CloudStore store{std::string(folder) + "/cloud.db"};
    int joined = 0;
};

TEST_F(CloudStoreTest, AnAccountIsEnteredWithItsPasswordOnly) {
    EXPECT_EQ(Enter("account", "ann", "a word of mine").status, 200);
    EXPECT_EQ(Enter("account", "ann", "another word").status, 409);
    EXPECT_EQ(Enter("signin", "ann", "another word").status, 403);
    EXPECT_EQ(Enter("signin", "bob", "a word of mine").status, 404);
    const CloudAnswer again = Enter("signin", "ann", "a word of mine");
    EXPECT_EQ(again.status, 200);
    const std::string drawn = "0f8fad5b-d9cb-469f-a165-70867728950e", other = "0f8fad5b-d9cb-469f-a165-70867728950f";
    EXPECT_EQ(Enter("account", drawn, drawn).status, 200);
    EXPECT_EQ(Enter("signin", drawn, other).status, 403);
    EXPECT_EQ(Enter("signin", drawn, drawn).status, 200);
}

TEST_F(CloudStoreTest, FriendsSendConsultants) {
    const Player ann = Join("Ann"), bob = Join("Bob");
    EXPECT_EQ(ann.Ask("ask", bob).status, 200);
    EXPECT_EQ(bob.Corner(), "friends: requests: Ann consultants:");
    EXPECT_EQ(bob.Ask("accept", ann).status, 200);
    EXPECT_EQ(bob.Corner(), "friends: Ann/0 requests: consultants:");
    EXPECT_EQ(ann.Ask("send", bob).status, 200);
    EXPECT_EQ(ann.Ask("send", bob).status, 200);
    EXPECT_EQ(ann.Corner(), "friends: Bob/2 requests: consultants:");
    EXPECT_EQ(bob.Corner(), "friends: Ann/0 requests: consultants: Ann");

    const std::string known = R"("known": )" + DataNode::Parse(bob.Ask("corner").body).Get("known").ToJson();
    EXPECT_EQ(bob.Ask("corner", known).body, "{}");
    EXPECT_EQ(ann.Ask("unfriend", bob).status, 200);
    EXPECT_NE(bob.Ask("corner", known).body, "{}");
    EXPECT_EQ(ann.Corner(), "friends: requests: consultants:");
    EXPECT_EQ(bob.Corner(), "friends: requests: consultants: Ann");  // who has set out arrives
    EXPECT_EQ(bob.Ask("clear", ann).status, 200);
    EXPECT_EQ(bob.Corner(), "friends: requests: consultants:");
}

}  // namespace

#pragma once

#include <string>
#include <vector>

#include "online/social/CloudDBControl.h"
#include "online/social/CloudDBSaveData.h"
#include "tests/GameHarness.h"
#include "tests/engine/files/TempFolder.h"
#include "tests/online/social/OtherPlayer.h"

// A player in the street, with others in the same cloud.
class FriendsFixture : public testing::Test {
protected:
    FriendsFixture() {
        game.SetFrameRate(10);
        game.AwaitStreet();
        game.Run(1);
    }

    static CloudDBControl& Control() { return *CloudDBControl::Instance(); }
    static CloudDBSaveData& Local() { return CloudDBControl::LocalData(); }

    // He looks at his list of friends.
    void Open() {
        (void)CloudDBControl::InitAsync(false);
        CloudDBControl::SetEnabled(true);
        Look();
    }
    // What others have done until now gets to him.
    void Look() {
        game.Run(1);
        CloudCorner::Instance()->LookSoon();
        game.Run(3);
    }
    void Befriend(const OtherPlayer& other) {
        other.Do("ask", CloudDB::UserID());
        Look();
        EXPECT_EQ(Error(CloudDBControl::AcceptRequest(other.id)), CloudError::None);
        Look();
    }

    CloudResult<> Result(const Task<CloudResult<>>& task) {
        game.Run(1);
        return task.Result();
    }
    CloudError Error(const Task<CloudResult<>>& task) { return Result(task).Error; }

    const TempFolder folder;
    const std::string file = folder / "cloud.db";
    GameHarness game{{.scene = "Peli", .cloud = file}};
    CloudStore store{file};
    const OtherPlayer ann{store, "Ann", "ANNANN22"}, bob{store, "Bob", "BOBBOB22"};
};

#include "online/cloud/CloudDB.h"

#include <algorithm>
#include <random>

#include "core/DataControl.h"
#include "core/GameStats.h"
#include "core/SharedSaveData.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Utf8.h"
#include "foundation/DateTime.h"
#include "foundation/Guid.h"
#include "foundation/Localization.h"
#include "foundation/NetworkTime.h"
#include "foundation/Parsing.h"
#include "foundation/Texts.h"
#include "online/cloud/Cloud.h"
#include "online/cloud/CloudAccount.h"
#include "online/cloud/CloudCorner.h"
#include "online/social/CloudDBControl.h"
#include "shop/analytics/Analytics.h"

namespace {

constexpr const char* LETTERS = "ABCDEFGHJKMNPQRSTUVWXYZ123456789";
constexpr int LENGTH_OF_CODE = 8, TRIES = 10;

const std::shared_ptr<CloudAccount>& Account() {
    static PerRun<std::shared_ptr<CloudAccount>> account;
    if (!*account) account = std::make_shared<CloudAccount>(Cloud::OfGame());
    return *account;
}

DataNode Id(const std::string& id) {
    return DataNode::Members{{"id", id}};
}

CloudResult<> ToResult(const CloudAnswer& answer, CloudError otherwise = CloudError::Generic) {
    switch (answer.status) {
        case 200: return {true, CloudError::None};
        case 0: return {false, CloudError::NetworkNotReachable};
        case 401: return {false, CloudError::CloudAppNotInitialized};
        case 403: return {false, CloudError::PermissionDenied};
        case 404: return {false, CloudError::UserNotFound};
        default: return {false, otherwise};
    }
}

// Asks something that is only to be done. What went wrong is told to the game's makers.
Task<CloudResult<>> Do(std::string subject, DataNode question) {
    Task<CloudAnswer> asking = Account()->Ask(subject, std::move(question));
    const CloudAnswer answer = co_await asking;
    if (!answer.Ok() && answer.status != 0) Analytics::Log(fmt::format("Cloud, {}: {}", subject, answer.body));
    co_return ToResult(answer);
}

// A consultant is never naked, whatever the cloud says.
SocialUser ParseUser(const DataNode& told) {
    SocialUser user{.userID = told.Get("id").Text(),
                    .friendCode = told.Get("friend_code").Text(),
                    .username = told.Get("username").Text(),
                    .maxPlanetReached = static_cast<int>(told.Get("max_planet").Integer())};
    for (const auto& [category, item] : told.Get("look").Children()) {
        if (item.IsText()) user.selectedCustomizations[category] = item.Text();
    }
    user.selectedCustomizations.merge(CloudDBControl::DefaultConsultantItems());
    return user;
}

Task<CloudResult<SocialUser>> FindUser(DataNode question) {
    Task<CloudAnswer> asking = Account()->Ask("user", std::move(question));
    const CloudAnswer answer = co_await asking;
    const CloudResult<> result = ToResult(answer);
    if (!result.Success) co_return CloudResult<SocialUser>(false, {}, result.Error);
    co_return CloudResult<SocialUser>(true, ParseUser(DataNode::Parse(answer.body)), CloudError::None);
}

std::string GenerateRandomFriendCode() {
    std::string code;
    std::random_device random;
    for (int i = 0; i < LENGTH_OF_CODE; ++i) code += LETTERS[random() % 32];
    return code;
}

// The player's public record; one that he has stays as it is.
Task<CloudResult<>> Join() {
    const int planet = Inventory::StatsMainGame().MaxPlanetReached();
    std::string code = CloudDB::FriendCode();
    for (int i = 0; i < TRIES; ++i) {
        if (code.empty()) code = GenerateRandomFriendCode();
        Task<CloudAnswer> joining = Account()->Ask(
            "join", DataNode::Members{{"friend_code", code}, {"username", "player"}, {"max_planet", planet}});
        const CloudAnswer answer = co_await joining;
        if (answer.Ok()) DataControl::SharedSave()->cloudFriendCode = DataNode::Parse(answer.body).Get("friend_code").Text();
        if (answer.status != 409) co_return ToResult(answer);
        code.clear();
    }
    co_return CloudResult<>(false, CloudError::MaxRetriesReached);
}

}  // namespace

// -- who he is --

std::string CloudDB::AuthID() {
    std::string& id = DataControl::SharedSave()->cloudAuthID;
    if (id.empty()) id = NewGuid();
    return id;
}

std::string CloudDB::FakeEmail() {
    return AuthID() + "@players.invalid";
}

std::string CloudDB::UserID() {
    return Account()->UserID();
}

std::string CloudDB::FriendCode() {
    return DataControl::SharedSave()->cloudFriendCode;
}

Task<CloudResult<>> CloudDB::CreateUserIfDoesntExist() {
    if (DataControl::SharedSave()->isCloudUserCreated) co_return CloudResult<>(true, CloudError::None);
    Task<CloudAnswer> creating = Account()->Create(FakeEmail(), AuthID());
    CloudAnswer answer = co_await creating;
    if (answer.status == 409) {
        Task<CloudAnswer> entering = Account()->SignIn(FakeEmail(), AuthID());
        answer = co_await entering;
        if (!answer.Ok()) co_return CloudResult<>(false, CloudError::EmailAlreadyInUse);
    }
    if (!answer.Ok()) co_return ToResult(answer, CloudError::CreateAuthenticatedUserFailed);
    Task<CloudResult<>> joining = Join();
    const CloudResult<> result = co_await joining;
    if (result.Success) DataControl::SharedSave()->isCloudUserCreated = true;
    co_return result;
}

Task<CloudResult<>> CloudDB::SignIn() {
    if (Initialized()) co_return CloudResult<>(true, CloudError::None);
    Task<CloudAnswer> entering = Account()->SignIn(FakeEmail(), AuthID());
    const CloudAnswer answer = co_await entering;
    if (answer.status == 404) {
        // Another cloud than the last time: he is new there.
        DataControl::SharedSave()->isCloudUserCreated = false;
        Task<CloudResult<>> creating = CreateUserIfDoesntExist();
        co_return co_await creating;
    }
    co_return ToResult(answer, CloudError::SignInFailed);
}

// -- what others see of him --

Task<CloudResult<>> CloudDB::SetUsername(std::string username) {
    const auto refuse = [](const char* key, int limit) {
        CloudResult<> result(false, CloudError::InvalidInput);
        result.ErrorMessage = ReplaceWith(Localization::FromKey(key), limit);
        return result;
    };
    const std::string name(Trim(username));
    const int length = Utf8::LengthInUtf16(name);
    if (length < MIN_USERNAME_LENGTH) co_return refuse("username is too short", MIN_USERNAME_LENGTH);
    if (length > MAX_USERNAME_LENGTH) co_return refuse("username is too long", MAX_USERNAME_LENGTH);
    Task<CloudResult<>> naming = Do("profile", DataNode::Members{{"username", name}});
    co_return co_await naming;
}

Task<CloudResult<>> CloudDB::SetMaxPlanetReached(int maxPlanet) {
    return Do("profile", DataNode::Members{{"max_planet", maxPlanet}});
}

Task<CloudResult<>> CloudDB::UpdateConsultantData(ConsultantLook look) {
    DataNode items{DataNode::Members{}};
    for (const auto& [category, item] : look) items[category] = item;
    return Do("profile", DataNode::Members{{"look", items}});
}

// -- others --

Task<CloudResult<SocialUser>> CloudDB::GetUser(std::string userID) {
    return FindUser(Id(userID));
}

Task<CloudResult<SocialUser>> CloudDB::GetUserWithFriendCode(std::string friendCode) {
    return FindUser(DataNode::Members{{"friend_code", friendCode}});
}

Task<CloudResult<bool>> CloudDB::IsFriend(std::string friendID) {
    Task<CloudAnswer> asking = Account()->Ask("corner");
    const CloudAnswer answer = co_await asking;
    if (!answer.Ok()) co_return CloudResult<bool>(false, false, ToResult(answer).Error);
    const DataNode corner = DataNode::Parse(answer.body);
    const auto isHe = [&](const DataNode& one) { return one.Get("id").Text() == friendID; };
    co_return CloudResult<bool>(true, std::ranges::any_of(corner.Get("friends").Items(), isHe), CloudError::None);
}

Task<CloudResult<>> CloudDB::SendFriendRequest(std::string receiverId) {
    return Do("ask", Id(receiverId));
}

Task<CloudResult<>> CloudDB::AcceptFriendRequest(std::string senderUserId) {
    return Do("accept", Id(senderUserId));
}

Task<CloudResult<>> CloudDB::RejectFriendRequest(std::string senderUserId) {
    return Do("reject", Id(senderUserId));
}

Task<CloudResult<>> CloudDB::RemoveFriend(std::string friendUserID) {
    return Do("unfriend", Id(friendUserID));
}

Task<CloudResult<>> CloudDB::SendConsultant(std::string recipientId) {
    return Do("send", Id(recipientId));
}

Task<CloudResult<>> CloudDB::ClearConsultant(std::string senderUserID) {
    return Do("clear", Id(senderUserID));
}

double CloudDB::TimePassed(long long unixTimestamp) {
    return NetworkTime::UtcNow() - DateTime(1970, 1, 1) - unixTimestamp / 1000.0;
}

// -- what comes by itself --

namespace {

CloudResult<> Listen(const char* kind, std::function<void(const DataNode&)> onNews) {
    if (!CloudDB::Initialized()) return {false, CloudError::CloudAppNotInitialized};
    CloudCorner::Instance()->Listen(Account(), kind, std::move(onNews));
    return {true, CloudError::None};
}

}  // namespace

CloudResult<> CloudDB::ListenForFriendAdded() {
    return Listen("friends", [](const DataNode& news) {
        OnFriendAdded->Raise({news.Get("id").Text(), static_cast<int>(news.Get("consultants_sent").Integer())});
    });
}

CloudResult<> CloudDB::ListenForFriendRequests() {
    return Listen("requests", [](const DataNode& news) { OnFriendRequestReceived->Raise(news.Get("id").Text()); });
}

CloudResult<> CloudDB::ListenForConsultants() {
    return Listen("consultants", [](const DataNode& news) {
        OnConsultantReceived->Raise(news.Get("id").Text(), news.Get("timestamp").Integer());
    });
}

void CloudDB::ResetEvents() {
    OnFriendAdded->Clear();
    OnFriendRequestReceived->Clear();
    OnConsultantReceived->Clear();
    CloudCorner::Instance()->Leave();
    Account()->SignOut();
}

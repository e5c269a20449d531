#include "online/social/CloudResult.h"

#include <map>

#include "engine/app/Log.h"
#include "foundation/Localization.h"

std::string ToUserFriendlyString(CloudError error) {
    using enum CloudError;
    static const std::map<CloudError, const char*> keys{{PermissionDenied, "permission denied"},
                                                        {UserNotFound, "user not found"},
                                                        {InvalidInput, "invalid input"},
                                                        {TimedOut, "connection timed out"},
                                                        {NetworkNotReachable, "no internet connection"},
                                                        {MaxFriendCountReached, "max friends reached error text"}};
    if (error == None) return "";
    const auto key = keys.find(error);
    return Localization::FromKey(key == keys.end() ? "generic error 2" : key->second);
}

Task<CloudResult<>> AwaitFor(double seconds, Task<CloudResult<>> asking) {
    Task<> limit = Delay(seconds);
    Task<int> first = WhenAny(asking, limit);
    if (co_await first == 0) co_return co_await asking;
    Log::Warning("The cloud hasn't answered for {} seconds", seconds);
    co_return CloudResult<>(false, CloudError::TimedOut);
}

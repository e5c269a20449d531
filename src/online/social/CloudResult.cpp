#include "online/social/CloudResult.h"

#include <map>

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

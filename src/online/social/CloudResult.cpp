#include "online/social/CloudResult.h"

#include "foundation/Localization.h"

std::string ToUserFriendlyString(CloudError error) {
    switch (error) {
        case CloudError::None: return "";
        case CloudError::PermissionDenied: return Localization::FromKey("permission denied");
        case CloudError::UserNotFound: return Localization::FromKey("user not found");
        case CloudError::InvalidInput: return Localization::FromKey("invalid input");
        case CloudError::TimedOut: return Localization::FromKey("connection timed out");
        case CloudError::NetworkNotReachable: return Localization::FromKey("no internet connection");
        case CloudError::MaxFriendCountReached: return Localization::FromKey("max friends reached error text");
        default: return Localization::FromKey("generic error 2");
    }
}

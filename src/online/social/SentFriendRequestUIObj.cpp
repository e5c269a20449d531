#include "online/social/SentFriendRequestUIObj.h"

#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "online/social/ConsultantPreviewUI.h"

DEFINE_COMPONENT(SentFriendRequestUIObj)

void SentFriendRequestUIObj::Init(const SocialUser& receiver) {
    username->SetText(receiver.DisplayName());
    userTag->SetText(receiver.Tag());
    consultantPreviewUI->SetCustomizations(receiver.selectedCustomizations);
}

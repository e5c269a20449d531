#include "online/social/CloudDBSaveData.h"

#include "engine/data/Define.h"
#include "online/social/CloudDBControl.h"

DEFINE_RECORD(CloudDBSaveData)

CloudDBSaveData::CloudDBSaveData() : selectedConsultantCustomizations(CloudDBControl::DefaultConsultantItems()) {
    friends.Put(CloudDBControl::DemoUser());
}

#pragma once

#include "foundation/Unbuilt.h"
#include "tasks/TaskData.h"

// A short task for a day, a week or an event, which pays with experience of the season pass.
class Quest : public SuoritettavaTask {
public:
    UNBUILT;
    using SuoritettavaTask::SuoritettavaTask;
};

#include "foundation/texts/LocalizedLabel.h"

#include "engine/data/Define.h"
#include "engine/render/TextLabel.h"
#include "engine/ui/Text.h"

DEFINE_COMPONENT(LocalizedLabel)

void LocalizedLabel::OnStart() {
    if (localizedText.key.empty()) return;
    if (Ref<Text> label = Get<Text>()) {
        label->SetText(localizedText);
    } else {
        Get<TextLabel>()->SetText(localizedText);
    }
}

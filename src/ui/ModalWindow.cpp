#include "ui/ModalWindow.h"

#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/UI.h"
#include "foundation/numbers/EasingEquations.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/ToText.h"
#include "sound/MusicManager.h"
#include "ui/FittedPicture.h"

DEFINE_COMPONENT(ModalWindow)

// -- asking --

Task<MWResult> ModalWindow::AskYesNo(std::string text, std::string title, Asset<Sprite> image,
                                     Template<GameObject> templateObj) {
    return ShowYesNo(std::move(text), std::move(title), image, std::move(templateObj))->answer;
}

ModalWindow::Request ModalWindow::Show(std::string text, std::string title, Asset<Sprite> image,
                                       Template<GameObject> templateObj, Callback<> onContinueAction) {
    return Show({.kind = ModalWindowKind::Continue,
                 .text = std::move(text),
                 .title = std::move(title),
                 .image = image,
                 .templateObj = std::move(templateObj),
                 .onYesAction = std::move(onContinueAction)});
}

ModalWindow::Request ModalWindow::ShowYesNo(std::string text, std::string title, Asset<Sprite> image,
                                            Template<GameObject> templateObj, Callback<> onYesAction,
                                            Callback<> onNoAction) {
    return Show({.kind = ModalWindowKind::YesNo,
                 .text = std::move(text),
                 .title = std::move(title),
                 .image = image,
                 .templateObj = std::move(templateObj),
                 .onYesAction = std::move(onYesAction),
                 .onNoAction = std::move(onNoAction)});
}

ModalWindow::Request ModalWindow::ShowInputField(std::string text, std::string title, Asset<Sprite> image,
                                                 Template<GameObject> templateObj, Callback<std::string> onSubmitAction,
                                                 Callback<> onExitAction) {
    return Show({.kind = ModalWindowKind::Input,
                 .text = std::move(text),
                 .title = std::move(title),
                 .image = image,
                 .templateObj = std::move(templateObj),
                 .onNoAction = std::move(onExitAction),
                 .onSubmitAction = std::move(onSubmitAction)});
}

ModalWindow::Request ModalWindow::Show(ModalWindowSetup setup) {
    auto request = std::make_shared<ModalWindowSetup>(std::move(setup));
    Instance()->AddToQueue(request);
    return request;
}

ModalWindow::Request ModalWindow::ShowInstant(ModalWindowSetup setup) {
    ModalWindow& window = *Instance();
    if (!window.isOpen) return Show(std::move(setup));
    auto request = std::make_shared<ModalWindowSetup>(std::move(setup));
    if (!window.answering) window.queue.push_front(window.current);
    window.queue.push_front(request);
    window.StartNextInQueue();
    return request;
}

void ModalWindow::Withdraw(Request request) {
    std::erase(Instance()->queue, request);
    Instance()->Finish(request, MWResult::undefined);
}

// -- the queue --

void ModalWindow::AddToQueue(Request request) {
    queue.push_back(std::move(request));
    if (!isOpen) StartNextInQueue();
}

void ModalWindow::StartNextInQueue() {
    if (queue.empty()) return;
    Request next = queue.front();
    queue.pop_front();
    OpenWindow(std::move(next));
}

void ModalWindow::OpenWindow(Request request) {
    current = std::move(request);
    answering = false;
    isOpen = true;
    Result = MWResult::undefined;
    mainPanel->SetActive(true);
    openAnimation.Stop();
    openAnimation = StartRoutine(OpenAnimation());
    MusicManager::PlaySoundNow("WindowOpen");

    text->SetText(current->text);
    text->Object().SetActive(!current->text.empty());
    text->SetFontSize(current->fontSize * fontScale);
    ShowFittedPicture(*image, current->image);
    image->SetEnabled(static_cast<bool>(current->image));
    if (extraObj) World::DestroyNow(extraObj);
    if (current->templateObj) extraObj = current->templateObj.Make(image->Object().Parent());
    pictureArea->SetActive(current->image || current->templateObj);
    titlePanel->SetActive(!current->title.empty());
    titleText->SetText(current->title);

    ModalWindowKind kind = current->kind;
    buttons->SetActive(kind != ModalWindowKind::Empty);
    spinner->SetActive(kind == ModalWindowKind::Empty);
    continueButtonObj->SetActive(kind == ModalWindowKind::Continue);
    yesButton->SetActive(kind == ModalWindowKind::YesNo);
    noButton->SetActive(kind == ModalWindowKind::YesNo);
    inputFieldPanel->SetActive(kind == ModalWindowKind::Input);
    submitButtonObj->SetActive(kind == ModalWindowKind::Input);
    exitButtonObj->SetActive(kind == ModalWindowKind::Input);
    if (kind == ModalWindowKind::Input) ShowInput(*current);
}

void ModalWindow::ShowInput(const ModalWindowSetup& setup) {
    inputTitle->SetText(setup.inputTitle);
    inputTitle->Object().SetActive(!setup.inputTitle.empty());
    inputFieldPlaceholderText->SetText(setup.placeholderText.empty() ? Localization::FromKey("enter text")
                                                                     : setup.placeholderText);
    inputField->SetLimit(setup.characterLimit);
    inputField->SetKind(setup.contentType);
    inputField->validator = setup.inputValidator;
    inputField->SetTextSilently("");
    OnInputEdited();
    UI::Select(&inputField->Object());
}

void ModalWindow::OnInputEdited() {
    submitButton->SetInteractable(!inputField->GetText().empty());
}

Routine<> ModalWindow::OpenAnimation() {
    constexpr float duration = 0.35f;
    for (float time = 0; time < duration; time += Time::Delta()) {
        tr->SetScale(EasingEquations::CubicEasingOut(time, 0, 1, duration));
        co_await NextFrame();
    }
    tr->SetScale(1);
}

// -- answers --

void ModalWindow::OnButtonClicked(MWResult result) {
    if (!isOpen || answering) return;
    Result = result;
    Request request = current;
    answering = true;
    try {
        if (request->kind == ModalWindowKind::Input && result == MWResult::yes) {
            request->input = inputField->GetText();
            request->onSubmitAction(request->input);
        } else if (result == MWResult::yes || request->kind == ModalWindowKind::Continue) {
            request->onYesAction();
        } else {
            request->onNoAction();
        }
    } catch (...) {
        Finish(request, result);
        throw;
    }
    Finish(request, result);
}

void ModalWindow::Finish(const Request& request, MWResult result) {
    Request finished = request;
    finished->answer.Complete(result);
    if (!isOpen || current != finished) return;
    answering = false;
    isOpen = false;
    mainPanel->SetActive(false);
    StartNextInQueue();
}

void ModalWindow::OnBackButtonClicked() {
    if (!isOpen) return;
    switch (current->kind) {
        case ModalWindowKind::YesNo:
            OnButtonClicked(MWResult::no);
            break;
        case ModalWindowKind::Continue:
            OnButtonClicked(MWResult::yes);
            break;
        case ModalWindowKind::Input:
            Finish(current, MWResult::undefined);
            break;
        case ModalWindowKind::Empty:
            break;
    }
}

std::string ModalWindow::QueueInfo() const {
    std::vector<std::string> kinds;
    for (const Request& request : queue) kinds.emplace_back(EnumName(request->kind));
    return fmt::format("Windows opened: {}\nWindows in queue: {}\nQueue info: {}", isOpen, queue.size(),
                       ToStringRow(kinds, ", "));
}

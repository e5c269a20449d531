#pragma once

#include <deque>
#include <memory>

#include "engine/routines/Routine.h"
#include "foundation/objects/OnlyInScene.h"
#include "ui/ModalWindowSetup.h"

class Button;
class Image;

// The game's one dialog. It tells the player something or asks him, one request after the other:
//
//     std::string text = Localization::FromKey("exit game");
//     if (co_await ModalWindow::AskYesNo(text) == MWResult::yes) App::Quit();
class ModalWindow : public OnlyInScene<ModalWindow> {
public:
    using Request = std::shared_ptr<ModalWindowSetup>;

    // -- asking; whoever wants the answer awaits the task, or the request's own --

    static Task<MWResult> AskYesNo(std::string text, std::string title = "", Asset<Sprite> image = {},
                                   Template<GameObject> templateObj = {});
    static Request Show(std::string text, std::string title = "", Asset<Sprite> image = {},
                        Template<GameObject> templateObj = {}, Callback<> onContinueAction = {});
    static Request ShowYesNo(std::string text, std::string title = "", Asset<Sprite> image = {},
                             Template<GameObject> templateObj = {}, Callback<> onYesAction = {},
                             Callback<> onNoAction = {});
    static Request ShowInputField(std::string text, std::string title = "", Asset<Sprite> image = {},
                                  Template<GameObject> templateObj = {}, Callback<std::string> onSubmitAction = {},
                                  Callback<> onExitAction = {});
    static Request Show(ModalWindowSetup setup);
    // A question that has lost its meaning goes away unanswered.
    static void Withdraw(Request request);
    // In front of all others. What it interrupts is asked again after it.
    static Request ShowInstant(ModalWindowSetup setup);

    // The last answer to anything, until the next dialog opens.
    static inline PerRun<MWResult> Result;

    bool IsOpen() const { return isOpen; }
    const std::string& InputText() const { return inputField->GetText(); }
    // For developers: what is open and what waits.
    std::string QueueInfo() const;

    void OnButtonClicked(MWResult result);
    void OnBackButtonClicked();
    void OnInputEdited();

private:
    void AddToQueue(Request request);
    void StartNextInQueue();
    void OpenWindow(Request request);
    void ShowInput(const ModalWindowSetup& setup);
    // Ends a request that was answered, or closed with `undefined`; the dialog only if it still shows that one.
    void Finish(const Request& request, MWResult result);
    Routine<> OpenAnimation();

    Ref<GameObject> mainPanel;  // the dialog with its shade
    Ref<GameObject> tr;         // the card, which pops up
    Ref<Text> text, titleText, inputTitle, inputFieldPlaceholderText;
    Ref<Image> image;
    Ref<GameObject> pictureArea;  // hidden when there is nothing to see
    Ref<GameObject> titlePanel, inputFieldPanel;
    Ref<TextField> inputField;
    Ref<GameObject> buttons, spinner;  // one in the place of the other
    Ref<GameObject> continueButtonObj, yesButton, noButton, submitButtonObj, exitButtonObj;
    Ref<Button> submitButton;
    float fontScale = 1;  // the size of letters on this dialog, for one unit that a request names

    bool isOpen = false;
    Request current;         // stays after closing, until the next one opens
    bool answering = false;  // its callback runs right now, so it is never asked again
    std::deque<Request> queue;
    Ref<GameObject> extraObj;
    RoutineHandle openAnimation;

    FIELDS(mainPanel, tr, text, titleText, inputTitle, inputFieldPlaceholderText, image, pictureArea, titlePanel,
           inputFieldPanel, inputField, buttons, spinner, continueButtonObj, yesButton, noButton, submitButtonObj,
           exitButtonObj, submitButton, fontScale)
    METHODS(OnButtonClicked, OnBackButtonClicked, OnInputEdited)
    COMPONENT(ModalWindow, Component)
};

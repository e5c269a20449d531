#pragma once

#include <memory>
#include <set>
#include <string>

#include "engine/routines/Routine.h"
#include "foundation/objects/OnlyInScene.h"

class Button;
class CloudAccount;
class Text;
class TextField;

// Asks the player who he is, over all else. A name that is new there gets an account once he has typed a password for
// it twice, as a slip would part him from his mine; any other one takes the password with which it began.
class SignInSheet : public OnlyInScene<SignInSheet> {
public:
    void Open(std::shared_ptr<CloudAccount> newAccount);
    bool IsOpen() const { return isOpen; }
    // How he has closed it last: he didn't want to. If the cloud couldn't be reached, that is no wonder.
    bool IsCancelled() const { return isCancelled; }

    // The sheet's buttons.
    Routine<> SignIn();
    void Cancel();

private:
    void Close();
    void AskForPasswordAgain(const std::string& reason);
    void SetWaiting(bool waits);

    Ref<GameObject> sheet, spinner;
    Ref<Text> words, passwordHint;
    Ref<TextField> nameField, passwordField;
    Ref<Button> signInButton;
    FIELDS(sheet, spinner, words, passwordHint, nameField, passwordField, signInButton)

    std::shared_ptr<CloudAccount> account;
    std::string newName;                   // the one that he was told nobody has yet
    std::set<std::string> typedPasswords;  // for that one
    int openings = 0;
    bool isOpen = false, isCancelled = false, isOffline = false;
    METHODS(SignIn, Cancel)
    COMPONENT(SignInSheet, Component)
};

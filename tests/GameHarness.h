#pragma once

#include <chrono>
#include <memory>
#include <string>
#include <vector>

#include "engine/app/GameLoop.h"
#include "engine/data/DataNode.h"
#include "engine/input/Input.h"
#include "engine/objects/GameObject.h"
#include "tests/engine/files/TempFolder.h"

// Plays the real game without a window, in a save folder of its own and with a clock that moves only when told to. It
// does what a player can do, and throws where a player couldn't, saying why.
//
// Objects are named by their path, "UI/MineShop/Row 3/Buy", which may leave out what lies above its first name. Of
// several with one name, "Row[2]" is the second. Points are pixels as in the pictures it takes, from the upper left.
class GameHarness {
public:
    // Starts with an empty save folder, unless the options name one.
    explicit GameHarness(StartOptions options = {});
    ~GameHarness();

    // Lets the game run.
    void Run(double seconds);
    // Until the player can play in the street.
    void AwaitStreet();
    // 60 frames a second unless told otherwise. Few are enough where nobody looks at what happens between them.
    void SetFrameRate(int framesPerSecond) { frameRate = framesPerSecond; }
    // Other dice than those of every game, now and at each start to come.
    void SetDice(uint64_t newSeed);

    void Tap(const std::string& path);
    // A point of the world, as the main camera sees it.
    void TapWorld(float x, float y);
    void TapAt(Vector2 point);
    // Taps a button of the question on the screen: "Yes", "No" or "Continue".
    void Answer(const std::string& button);
    void Swipe(Vector2 from, Vector2 to, double seconds = 0.25);
    void Press(Key key);
    // Into the text field that was tapped.
    void Type(const std::string& text);

    // The app goes to the background, and comes back when that much time has passed.
    void Pass(double hours);
    // Quits and starts again with what was saved.
    void Restart();
    // The same without a word to the game, as phones end an app that they need the room of.
    void Kill();

    // The player sets his device's clock forward, or back. The network still knows the true time.
    void ChangeClock(double hours) { clock.Change(hours); }
    // A network may also be there and lead nowhere, so that nobody tells the time.
    enum class Network { Off, Silent, On };
    void SetNetwork(Network network);
    // For whoever goes on in another process, and can't end this one properly.
    void KeepTime() { clock.Keep(); }

    void Resize(int width, int height);
    // Bars cover the upper and lower end, as on a phone with a notch.
    void SetBars(int top, int bottom);

    // Writes what is seen now to a PNG file.
    void Picture(const std::string& file);
    // What can be tapped now.
    struct Target {
        std::string path, text;
        Vector2 point;
    };
    std::vector<Target> Look();

    // Calls a listed method of the scene's component, "Kaivos.SetLevel", or of one by path, "UI/Shop.Button.Click".
    DataNode Call(const std::string& method, const std::vector<DataNode>& arguments = {});
    // The fields of an object, of one of its components, or a single one: "UI/Shop.Button.interactable".
    DataNode Print(const std::string& what);

    // The pages of the net that the game would have opened.
    std::vector<std::string> openedUrls;

    GameObject& Find(const std::string& path);
    GameLoop& Loop() { return *loop; }

private:
    void Start();
    void Frame();
    Vector2 PlaceOf(GameObject& object);
    void CheckReach(GameObject& object, Vector2 pixels);

    // Holds the time for as long as the game is played. A save folder that outlives it remembers when that was, so that
    // the next one goes on from there.
    class HeldClock {
    public:
        ~HeldClock();
        void Start(const std::string& newFile);
        void Change(double hours);
        void Keep() const;
        bool isTold = true;

    private:
        std::string file;
        std::chrono::seconds ahead{0};  // of the true time
    };

    std::unique_ptr<TempFolder> folder;
    StartOptions options;
    int frameRate = 60;
    uint64_t seed = 1;
    HeldClock clock;
    std::unique_ptr<GameLoop> loop;
};

using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The way into the world, for every test that plays there.</summary>
public sealed partial class TestGame
{
    /// <summary>Goes to somebody of the town and touches him.</summary>
    public void Meet(int person)
    {
        NPCActor? found = null;
        StepUntil(() => (found = Array.Find(InGameManager.Instance!.Npcs,
            one => one is { mValidState: true } && one.NpcInfo.mIndex == person)) is not null);
        Server.Player.GoTo(found!.GetCoord1() + new Vector3(0, 0, -2));
        Step(10);
        InGameManager.Instance!.SetPickingTarget(ObjectSort.Npc, found.Object);
        Step(2);
    }

    /// <summary>The player touches somebody, whom only his own game has.</summary>
    public void MeanOnlooker(Vector3 place)
    {
        const int onlooker = 900;
        Server.Tell(new InsertAvatarObjectMessage { ObjectIndex = onlooker, UniqueNumber = 1, Object = Person("Hyang", action: 2, place) });
        StepUntil(static () => InGameManager.Instance!.Find(ObjectSort.Player, onlooker, 1) is not null);
        InGameManager.Instance!.SetPickingTarget(ObjectSort.Player, InGameManager.Instance.Find(ObjectSort.Player, onlooker, 1)!.Object);
        Step(2);
    }

    /// <summary>The player's character has come to its home town and waits for what the player does.</summary>
    /// <param name="name">Account and character. The latter is made if there is none.</param>
    /// <param name="says">What it types into the chat there, as "//level 30; //skills".</param>
    /// <param name="after">A run of the program that ends now. This one goes on with what it has left on the disk.</param>
    /// <param name="isKilled">That run does not end by itself: whatever it would still write is lost.</param>
    /// <param name="content">Other content than the last build made.</param>
    public static TestGame InTown(string name = "Baram", string says = "", TestGame? after = null, int tribe = 1, bool isKilled = false,
        ResourceFolder? content = null)
    {
        if (after is not null && isKilled) after.Kill();
        else after?.End();
        var game = new TestGame(after?.DataFolder, new(), content);
        if (after is not null) game.Time.Now = after.Time.Now;
        S05_PATCH_LOGIC.LoadData();
        _ = game.Server;
        game.EnterWorld(name, says, tribe);
        return game;
    }

    /// <summary>Signs in, also again after the line was lost.</summary>
    public void EnterWorld(string name, string says = "", int tribe = 1)
    {
        QuickStart.Begin(name, says, server: (GameServer.Address, GameServer.LoginPort), tribe);
        StepUntil(static () => InGameManager.Instance?.Players[0] is { mValidState: true, ActionInfo.mIndex: 2 or 100 or 101 or 103 }
            && !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult);
        StepUntil(static () => Scenes.Find<QuickStart>() is null);
        Step();                                                          // the server answers
    }

    /// <summary>The line breaks, and the player comes back to where he was.</summary>
    public void LoseLine(string name = "Baram")
    {
        Server.Player.HangUp();
        StepUntil(static () => Scenes.Current.Name == "M02_LOGIN");
        EnterWorld(name);
    }

    void Kill()
    {
        Step(40);                                                        // a second is all that can be lost
        var left = Directory.GetFiles(DataFolder, "practice*.db").ToDictionary(static file => file, File.ReadAllBytes);
        End();
        foreach (var file in Directory.GetFiles(DataFolder, "practice*.db")) File.Delete(file);
        foreach (var (file, content) in left) File.WriteAllBytes(file, content);
    }

    /// <summary>The player's character goes to another zone and stands there.</summary>
    public void Travel(int zone)
    {
        PracticeServer.Player.Travel(Server.Player, zone);
        StepUntil(static () => Scenes.Current.Name != "M07_GAME_PLAY");
        StepUntil(static () => InGameManager.Instance?.Players[0] is { mValidState: true, ActionInfo.mIndex: 2 or 100 or 101 or 103 });
    }

    /// <summary>Somebody as a server describes him.</summary>
    public static G_OBJECT_FOR_AVATAR Person(string name, int action, Vector3 place)
    {
        var person = New<G_OBJECT_FOR_AVATAR>();
        person.mAvatarName = name;
        person.mTribe[0] = person.mGender = person.mHead = person.mFace = person.mWeapon = person.mLevel = 1;
        person.mLifeInfo[0] = person.mLifeInfo[1] = 100;
        person.mG_ACTION_INFO = Action(action, place);
        return person;
    }

    public static G_ACTION_INFO Action(int index, Vector3 place, float front = 0, float speed = 0)
    {
        var action = New<G_ACTION_INFO>();
        (action.mIndex, action.mFront, action.mSpeed) = (index, front, speed);
        place.CopyTo(action.mCoord_1);
        return action;
    }

    public static T New<T>() where T : struct, IRecord
    {
        var record = new T();
        record.Initialize();
        return record;
    }

    /// <summary>Taps a button over the world. Most have a picture in place of words.</summary>
    public void PressHud(string button)
    {
        Step();
        Press(UIInGame.Instance!.Object.Find(button));
    }

    /// <summary>The player's own character.</summary>
    public static PlayerActor Player => InGameManager.Instance!.Players[0]!;
}

/*
 * Opens the play scene over a TestWire, so that a test sees the raw bytes the game sends and gives
 * the answers itself. The constructor loads the data and sets the zone, Open loads the scene,
 * which then asks to enter, and Enter checks that request and answers it. New, Person and Action
 * build the records for such answers.
 */
using System.Buffers.Binary;

namespace Vantor.Game.Tests;

/// <summary>The play scene in the first home town, with its server in the test's hands.</summary>
public sealed class TestZone : IDisposable
{
    public const int Me = 5;                                     // the player's own object

    public TestWire Wire { get; } = new();

    public TestZone(int zone = 1)
    {
        // Zone number and zone data are set here, before Open loads the scene that works with
        // them.
        S05_PATCH_LOGIC.LoadData();
        (Global.mZONE_NUMBER, Global.mG_ID) = (zone, "session");
        Global.mZONE_DATA = S03_DATA_OBJECT.Instance.GetZoneData(zone);
    }

    public static S01_GLOBAL_OBJECT Global => S01_GLOBAL_OBJECT.Instance;

    public static InGameManager World => InGameManager.Instance!;

    /// <summary>What the player reads.</summary>
    public static IEnumerable<string> Texts =>
        Scenes.AllRoots().SelectMany(static root => root.GetAllBelow<Label>(includeHidden: false)).Select(static label => label.Text);

    /// <summary>
    /// Cuts the bytes sent into requests of the given sizes and returns the number at the head of
    /// each, read as four bytes, lowest first. The sizes must add up to the whole length, so an
    /// unexpected further request fails here too.
    /// </summary>
    public static int[] Requests(byte[] sent, params int[] sizes)
    {
        var (requests, start) = (new List<int>(), 0);
        foreach (var size in sizes)
        {
            requests.Add(BinaryPrimitives.ReadInt32LittleEndian(sent.AsSpan(start)));
            start += size;
        }
        Assert.Equal(sent.Length, start);
        return [.. requests];
    }

    /// <summary>Opens the play scene, which asks to enter.</summary>
    public TestZone Open()
    {
        Scenes.Load("M07_GAME_PLAY");
        Wire.Step(3);
        return this;
    }

    /// <summary>Lets the character in.</summary>
    public TestZone Enter(Action<ZoneEntryAnswer>? change = null)
    {
        Open();
        // Just one request may have been sent: number 6, 105 bytes long.
        Assert.Equal([6], Requests(Wire.Sent(), 105));
        var answer = New<ZoneEntryAnswer>();
        (answer.ObjectIndex, answer.UniqueNumber, answer.Channel) = (Me, 1, 1);
        answer.Object = Person("Baram", 0, 0);
        // The answer is a struct and handed over by value, so a change gets through by writing
        // into arrays that the copy shares with it.
        change?.Invoke(answer);
        Wire.Receive(answer);
        return this;
    }

    /// <summary>
    /// A new struct holds only zeros and nulls; Initialize must run before arrays such as mLifeInfo
    /// can be indexed.
    /// </summary>
    public static T New<T>() where T : struct, IRecord
    {
        var record = new T();
        record.Initialize();
        return record;
    }

    public static G_OBJECT_FOR_AVATAR Person(string name, float x, float z, int action = 2)
    {
        var person = New<G_OBJECT_FOR_AVATAR>();
        person.mAvatarName = name;
        person.mTribe[0] = person.mGender = person.mHead = person.mFace = person.mWeapon = person.mLevel = 1;
        person.mLifeInfo[0] = person.mLifeInfo[1] = 100;
        person.mG_ACTION_INFO = Action(action, x, z);
        return person;
    }

    /// <summary>Something done at a place of the town, a metre above where its ground may lie.</summary>
    public static G_ACTION_INFO Action(int index, float x, float z, float front = 0, float speed = 0)
    {
        var action = New<G_ACTION_INFO>();
        (action.mIndex, action.mFront, action.mSpeed) = (index, front, speed);
        // The height comes from the ground at x and z, so callers give only two coordinates. The
        // vector fills the first three places of the array.
        new Vector3(x, S04_UTILITY_OBJECT.Instance.GET_Y_COORD_FOR_YJ(x, 50, z) + 1, z).CopyTo(action.mCoord_1);
        return action;
    }

    public void Dispose() => Wire.Dispose();
}

namespace Vantor.Game;

/// <summary>A switch for a part of the game, with the numbers that go with it.</summary>
public partial struct CONTENTS_DATA
{
    public const int DefaultCharacterSlots = 6;

    public int mIndex;
    public bool mActive;
    public string mDetailType;
    public List<int> mScales;
    public List<int> mOptions;

    public void Initialize()
    {
        mIndex = 0;
        mActive = false;
        mDetailType = "";
        mScales = [];
        mOptions = [];
    }

    /// <summary>How many characters an account can have.</summary>
    public readonly int GetMaxCharacter() => Slots(mScales);

    /// <summary>How many of them the character screen shows.</summary>
    public readonly int GetMaxShowCharacter() => Slots(mOptions);

    readonly int Slots(List<int> numbers) =>
        mIndex == S14_CONTENTS_KEY.CONTENTS_KEY_24 && numbers is [var slots, ..] ? slots : DefaultCharacterSlots;
}

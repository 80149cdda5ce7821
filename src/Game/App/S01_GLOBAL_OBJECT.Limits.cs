namespace Vantor.Game;

/// <summary>Sizes and distances that the whole program agrees on.</summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    public const float POST_3D_EFFECT_LENGTH_SQ = 900;           // squared metres within which effects are shown
    public const int MAX_3D_SOUND_NUM = 10;
    public const float POST_3D_SOUND_LENGTH = 30;                // metres within which sounds are heard
    public const float POST_3D_SOUND_LENGTH_SQ = 900;

    public const int MAX_ID_LENGTH = 100;
    public const int MAX_GOOGLE_IDENTIFIER_LENGTH = 100;
    public const int MAX_PASSWORD_LENGTH = 100;
    public const int MAX_INTEGER_NUMBER = 2_000_000_000;         // largest amount of anything
    public const int MAX_AVATAR_NAME_LENGTH = 20;
    public const int MAX_PARTY_NAME_LENGTH = 20;
    public const int MAX_GUILD_NAME_LENGTH = 20;
    public const int MAX_CALL_NAME_LENGTH = 20;
    public const int MAX_OWNER_NAME_LENGTH = 20;

    public const float DEFAULT_CHARACTER_RUN_SPEED = 5;          // metres a second
    public const int TRIBE = 3;

    // The most objects that a zone has, by kind.
    public const int MAX_AVATAR_OBJECT_NUM = 300;
    public const int MAX_NPC_OBJECT_NUM = 100;
    public const int MAX_MONSTER_OBJECT_NUM = 300;
    public const int MAX_ITEM_OBJECT_NUM = 30;
    public const int MAX_EFFECT_OBJECT_NUM = 100;
    public const int MAX_BULLET_OBJECT_NUM = 100;

    public const int MAX_WAY_POINT_INFO_NUM = 500;
    public const int MAX_ZONE_LENGTH = 28;                       // letters of a zone's name
    public const int MAX_ZONE_MONSTER_TYPE_LENGTH = 20;
    public const int MAX_ZONE_NPC_TYPE_LENGTH = 20;
    public const int UI_ATLAS_LEGNTH = 50;

    public int MAX_CHARACTER_SLOT_SIZE => Slots(CharacterSlots.GetMaxCharacter());

    public int MAX_SHOW_CHARACTER_SLOT_SIZE => Slots(CharacterSlots.GetMaxShowCharacter());

    static CONTENTS_DATA CharacterSlots => S03_DATA_OBJECT.Instance.GET_CONTENTS_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_24);

    /// <summary>How many slots an account has. One without a single slot, or with more than anybody could fill, is a slip of the table.</summary>
    static int Slots(int count) => count is < 1 or > 100 ? CONTENTS_DATA.DefaultCharacterSlots : count;
}

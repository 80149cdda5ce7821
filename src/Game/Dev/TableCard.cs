/*
 * Lists the entries of one table and fills a card for the chosen one. FirstRun collects the entry
 * numbers, connects the list and makes the first choice. Every later choice goes through Choose,
 * which sets the shared place, redraws the rows and fills the card through Show. The UI fields may
 * be null, and then that piece of the card is skipped.
 */
namespace Vantor.Game;

/// <summary>A table of the game: a list of all its entries, and a card with what the table says of the chosen one.</summary>
public sealed class TableCard : Component
{
    const int Items = 0, Skills = 1;

    /// <summary>The table that is shown: 0 items, 1 skills, 2 monsters.</summary>
    public int Shows;

    /// <summary>The entry of each table that shows most.</summary>
    static readonly int[] first = [14011, 58, 10];

    public UIListView List = new();
    public Button? Slot;
    public Sprite? Picture;
    public Label? Title, Kind, Text, Facts;
    public SceneObject? Stand;

    /// <summary>
    /// The mIndex of each entry, in the order of the table's rows. The field place below is a
    /// position in this array, not an entry number.
    /// </summary>
    int[] numbers = [];
    int place;

    static S03_DATA_OBJECT Data => S03_DATA_OBJECT.Instance;

    protected override void FirstRun()
    {
        // Loads tables and atlases only where they are not there yet, so the card also works in a
        // scene that starts without them.
        if (Data.mITEM_INFO.Count == 0) S05_PATCH_LOGIC.LoadData();
        if (Data.ArrItemAtlas[0] is null) Data.ArrItemAtlas = Array.ConvertAll(S03_DATA_OBJECT.ItemAtlasNames, AtlasOf);
        // Shows has to be 0, 1 or 2: the switch would take another number for monsters, but
        // first[Shows] below would throw. The table needs at least one entry, because Show reads
        // numbers[place].
        numbers = Shows switch
        {
            Items => Array.ConvertAll(Data.mITEM_INFO.Rows.ToArray(), static item => item.mIndex),
            Skills => Array.ConvertAll(Data.mSKILL_INFO.Rows.ToArray(), static skill => skill.mIndex),
            _ => Array.ConvertAll(Data.mMONSTER_INFO.Rows.ToArray(), static monster => monster.mIndex),
        };
        List.OnGetItemCount = () => numbers.Length;
        List.OnUpdateItem = ShowRow;
        List.Init(0);
        // IndexOf gives -1 if the preferred entry is not in the table; Max turns that into 0, the
        // first row.
        Choose(Math.Max(Array.IndexOf(numbers, first[Shows]), 0));
        List.SetFocusWithoutSpring(place);
    }

    void ShowRow(int index, SceneObject row)
    {
        // The row is marked by comparing its index with place, so the mark moves only when the
        // rows are drawn again.
        var number = numbers[index];
        row.Get<TableRow>()?.Show(index, number, NameOf(number), PictureOf(number), isChosen: index == place);
    }

    string NameOf(int number) => Shows switch
    {
        Items => Data.GET_NAME_WITH_ITEM_DATA(number),
        Skills => Data.GET_NAME_WITH_SKILL_DATA(number),
        _ => Data.GetMonsterName(number),
    };

    (Atlas? Atlas, string Name) PictureOf(int number) => Shows switch
    {
        Items => (Data.GetItemAtlas(number), $"002_{Data.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(number):D5}.IMG"),
        Skills => (AtlasOf("SkillIcon"), $"003_{Data.mSKILL_INFO[number].m2DDataNumber:D5}.IMG"),
        _ => (null, ""),
    };

    public void Choose(TableRow row) => Choose(row.Place);

    public void Next() => Leaf(1);

    public void Previous() => Leaf(-1);

    void Leaf(int by)
    {
        // Wraps at both ends. With 5 entries, going back from 0 gives (0 - 1 + 5) % 5 = 4, and
        // going on from 4 gives 10 % 5 = 0. Without the added length the first would stay -1,
        // since % keeps the sign.
        Choose((place + by + numbers.Length) % numbers.Length);
        List.SetFocus(place);
    }

    void Choose(int chosen)
    {
        // Set before Refresh and Show, because both the rows and the card read it.
        place = chosen;
        List.Refresh(0);
        Show();
    }

    void Show()
    {
        var number = numbers[place];
        if (Shows == Items) ShowItem(number);
        else if (Shows == Skills) ShowSkill(number);
        else ShowMonster(number);
    }

    void ShowItem(int number)
    {
        ref readonly var item = ref Data.mITEM_INFO[number];
        if (Slot is not null) Slot.NormalSprite = Slot.HoverSprite = $"Slot{item.mTypeInfo[0]}";
        Fill($"Item {number}", item.mDescription,
            ("Level", UtilitySetting.GET_ITEM_REQUIRE_LEVEL(number)), ("Attack", item.mAttackPower),
            ("Hits", item.mAttackSuccess), ("Defence", item.mDefensePower),
            ("Life", item.mStamina), ("Elements", item.mElementAttackPower), ("Effect", item.mPotionType[1]), ("Price", item.mBuyCost));
    }

    void ShowSkill(int number)
    {
        ref readonly var skill = ref Data.mSKILL_INFO[number];
        var top = skill.mMaxUpgradePoint;
        // These facts are texts, so Fill keeps them even when they read "0 to 0". A radius of 25
        // is shown as 2.5 m.
        Fill($"Skill {number}", skill.mDescription,
            ("Grades", $"{skill.mNeedLearnPoint} to {top}"),
            ("Attack", $"{Data.GetApplyAttackPower(number, 0):n0} to {Data.GetApplyAttackPower(number, top):n0}"),
            ("Mana", $"{Data.GetManaSize(number, 0)} to {Data.GetManaSize(number, top)}"), ("Reach", $"{skill.mRadius / 10f:0.0} m"));
    }

    void ShowMonster(int number)
    {
        ref readonly var monster = ref Data.mMONSTER_INFO[number];
        Fill($"Monster {number}", monster.mChatInfo,
            ("Level", UtilitySetting.GET_LEVEL_STRING(monster.mItemLevel)), ("Life", monster.mLife),
            ("Attack", monster.mAttackPower), ("Defence", monster.mDefensePower), ("Experience", monster.mLevelExperience));
        // Scales every monster to about the same height: one of 60 is doubled, one of 240 halved.
        // Max keeps a height of 0 from dividing by zero.
        ShowModel(number, monster.m3DDataNumber, 120f / Math.Max(Data.GetMonsterObjectHeight(number), 1));
    }

    void Fill(string kind, string[] lines, params ReadOnlySpan<(string Name, object Value)> facts)
    {
        var (atlas, sprite) = PictureOf(numbers[place]);
        // Monsters have no picture name, so their slot is hidden.
        if (Slot is not null) Slot.Object.IsActive = sprite != "";
        if (Picture is not null) (Picture.Atlas, Picture.SpriteName) = (atlas, sprite);
        if (Title is not null) Title.Text = Label.Escape(NameOf(numbers[place]));
        if (Kind is not null) Kind.Text = kind;
        // Stops at the first empty line; whatever follows it is not shown.
        if (Text is not null) Text.Text = string.Join('\n', lines.TakeWhile(static line => line != ""));
        var shown = new List<string>();
        // Leaves out facts that are the int 0. The pattern matches the boxed type too, so a text
        // or a float of zero would still be listed.
        foreach (var (fact, value) in facts)
            if (value is not 0) shown.Add(Format.Text("[B8A582]{0}[-]  {1:n0}", fact, value));
        if (Facts is not null) Facts.Text = string.Join('\n', shown);
    }

    void ShowModel(int monster, int model, float scale)
    {
        // ToList takes a copy, so destroying children cannot disturb the loop. The former model
        // goes first, and the stand stays empty if the new one cannot be loaded.
        foreach (var former in Stand?.Children.ToList() ?? []) former.Destroy();
        if (Stand is null || AssetLoad.MonsterSkinLoad(model, monster)?.Copy(Stand) is not { } shown) return;
        shown.SetLayer(SceneLayer.Interface);
        Stand.LocalScale = new(scale);
        // Model 7 looks for m007/A_002.anim; without that clip the model is shown but does not
        // move.
        if (Resources.Load<MotionClip>($"m{model:D3}/A_002.anim") is not { } idle) return;
        var player = shown.GetOrAdd<ClipPlayer>();
        player.Add(idle, "Idle");
        player.Play("Idle");
    }

    /// <summary>
    /// Gives null when the prefab or its Atlas is missing.
    /// </summary>
    static Atlas? AtlasOf(string name) => AssetLoad.LoadAsset<SceneObject>("uiprefab", name + ".prefab")?.Get<Atlas>();
}

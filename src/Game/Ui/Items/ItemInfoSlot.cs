using System.Text;
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// A section in the details of a thing: a title and rows below it, each a name and a value. It is as high as its rows need; who
/// stacks sections reads <see cref="DeltaOffset"/>.
/// </summary>
public sealed partial class ItemInfoSlot : Component
{
    public const string STR_FORMAT_JEWEL_SLOT = "UI_SLOT_JEWELRY_{0}";

    /// <summary>Kinds of sections.</summary>
    public const int Abilities = 0, AdditionalAbilities = 1, SkillExperts = 2, RefiningAbilities = 3, Sockets = 4, UseEffects = 5, Descriptions = 6;

    const int RowHeight = 23, Margin = 14, TitleHeight = 34, SocketsHeight = 40, Foot = 7;

    /// <summary>Units that a value needs beside the name of its row.</summary>
    const int ValueWidth = 100;

    public Label? InfoSlotName;
    public Label? InfoSlotText;                  // a description
    public Sprite? InfoSlotBG;
    public BoxCollider? Bcollider;
    public SceneObject? SprRoot;                 // holds the sockets
    public SceneObject? LabelRoot;               // holds the rows
    public UIJewelSlotItemData?[] jewelSlotData = [];
    public Label?[] InfoSlotsLabel = [], InfoSlotValueLabel = [];
    public SceneObject?[] infoDecoObj = [];
    public Sprite?[] RowLine = [];               // above each row but the first

    int infoSlotType, rowsShown, headHeight;
    List<int> validAbilitiesIndex = [];          // the stat of each row

    /// <summary>The section's height in units.</summary>
    public float DeltaOffset { get; private set; }

    /// <summary>Makes the section one of a kind; it shows no thing yet.</summary>
    public void SetData(int type)
    {
        infoSlotType = type;
        if (type == RefiningAbilities) ShowRefining();
        else ResetData(type, -1, 0, 0, 0, 0, 0, 0, -1, sin3Option: true, socketInfo: null);
    }

    /// <param name="curType">How the detail panel was opened; it tells where a pet's experience stands.</param>
    /// <param name="petExp">-1: as the character's record has it.</param>
    /// <param name="sin3Option">Also lists what the thing's set would give next.</param>
    public void ResetData(int type, int itemIndex, int improve, int improveSafeData, int melt, int itemExp, int curType, int slotIdx,
        int petExp, bool sin3Option, int[]? socketInfo)
    {
        switch (type)
        {
            case Abilities:
                var item = new ITEM_FACTOR
                {
                    mIndex = itemIndex, mImprove = improve, mMelt = melt, mImproveSafeDate = improveSafeData, mExperience = itemExp,
                    mSocketInfo = socketInfo!,
                };
                ShowAbilities(item, petExp >= 0 ? petExp : ExperienceOf(itemIndex, curType, slotIdx), sin3Option);
                break;
            case AdditionalAbilities: ShowAdditional(); break;
            case SkillExperts: ShowExperts(); break;
            case UseEffects: ShowEffect(itemIndex); break;
            case Descriptions: ShowDescription(itemIndex); break;
        }
    }

    void ShowAdditional()
    {
        Begin(100301, rows: 5);
        ReadOnlySpan<int> values = [75, 205, 555, 10, 98753];
        for (var i = 0; i < values.Length; i++) SetRow(i, VynStringTable.Get(10394 + i), Format.Text("{0:n0}", values[i]));
    }

    void ShowExperts()
    {
        Begin(100302, rows: 1);
        SetRow(0, VynStringTable.Get(10399), Format.Text("+ {0:n0}", 3));
    }

    void ShowRefining()
    {
        Begin(10400, rows: 2);
        SetRow(0, VynStringTable.Get(10401), Format.Text("{0:n0}", 272));
        SetRow(1, VynStringTable.Get(100102), Format.Text("{0:n0}", 1807));
    }

    /// <summary>Shows what a thing does when it is used up.</summary>
    void ShowEffect(int itemIndex)
    {
        const int mana = 4;
        var (potion, amount) = (Tables.GET_POTION_TYPE_1_WITH_ITEM_DATA(itemIndex), Tables.GET_POTION_TYPE_2_WITH_ITEM_DATA(itemIndex));
        Begin(100297, rows: 1);
        SetRow(0, VynStringTable.Get(potion == mana ? 100299 : 100298), Format.Text(Check_IsPosition(potion) ? "{0:n0}(%)" : "{0:n0}", amount));
    }

    /// <summary>Shows the item's description as one text. The tables break it into lines for a narrow column.</summary>
    void ShowDescription(int itemIndex)
    {
        const int lines = 4;
        Begin(100300, rows: InfoSlotText is null ? lines : 0);
        if (InfoSlotText is null)
        {
            for (var i = 0; i < lines; i++) SetRow(i, Tables.GET_DESCRIPTION_WITH_ITEM_DATA(itemIndex, i + 1), value: null);
            return;
        }
        var text = new StringBuilder();
        for (var i = 1; i <= lines; i++)
        {
            var line = Tables.GET_DESCRIPTION_WITH_ITEM_DATA(itemIndex, i);
            if (text.Length > 0 && line != "" && !IsWrittenWithoutSpaces(text[^1])) text.Append(' ');
            text.Append(line);
        }
        SET_LABEL_FIXCOLOR(InfoSlotText, text.ToString());
        SET_ACTIVE_GAMEOBJECT(true, InfoSlotText);
        Fit(InfoSlotBG?.Width ?? 0);

        static bool IsWrittenWithoutSpaces(char letter) => letter is >= '\u3000' and < '\uAC00' or > '\uD7A3';           // Chinese
    }

    /// <summary>Writes the title and hides all rows.</summary>
    void Begin([TextId] int title, int rows, bool hasSockets = false)
    {
        SET_LABEL_FIXCOLOR(InfoSlotName, VynStringTable.Get(title));
        SET_ACTIVE_GAMEOBJECT(hasSockets, SprRoot);
        SET_ACTIVE_GAMEOBJECT(false, InfoSlotText);
        for (var i = 0; i < Math.Max(InfoSlotsLabel.Length, InfoSlotValueLabel.Length); i++) SetRow(i, name: null, value: null);
        for (var i = 0; i < RowLine.Length; i++) SET_ACTIVE_GAMEOBJECT(i > 0 && i < rows, RowLine[i]);
        foreach (var mark in infoDecoObj) SET_ACTIVE_GAMEOBJECT(false, mark);
        (rowsShown, headHeight) = (rows, TitleHeight + (hasSockets ? SocketsHeight : 0));
        LabelRoot?.LocalPosition = new(0, -headHeight - RowHeight / 2, 0);
        Fit(InfoSlotBG?.Width ?? 0);
    }

    /// <summary>Gives the section a width, and the height that its rows then need.</summary>
    public void Fit(int width)
    {
        if (!InfoSlotBG.Exists()) return;
        if (IsPlain)
        {
            FitPlain(InfoSlotBG);
            return;
        }
        InfoSlotBG.Width = width;
        InfoSlotName?.Width = width - 2 * Margin;
        InfoSlotText?.Width = width - 2 * Margin;
        for (var i = 0; i < InfoSlotsLabel.Length; i++)
        {
            var hasValue = InfoSlotValueLabel.ElementAtOrDefault(i) is { Object.IsActive: true };
            InfoSlotsLabel[i]?.Width = width - 2 * Margin - (hasValue ? ValueWidth : 0);
        }
        foreach (var value in InfoSlotValueLabel) value?.Object.LocalPosition = value.Object.LocalPosition with { X = width - Margin };
        foreach (var line in RowLine) line?.Width = width - 2 * Margin;

        var textHeight = InfoSlotText is { Object.IsActive: true } text ? text.Height : 0;
        var height = headHeight + RowHeight * rowsShown + textHeight + Foot;
        DeltaOffset = InfoSlotBG.Height = height;
        if (!Bcollider.Exists()) return;
        Bcollider.Center = new(width / 2f, -height / 2f, Bcollider.Center.Z);
        Bcollider.Size = Bcollider.Size with { X = width, Y = height };
    }

    /// <summary>Writes a row. Null hides the name or the value.</summary>
    void SetRow(int row, string? name, string? value)
    {
        Show(InfoSlotsLabel.ElementAtOrDefault(row), name);
        Show(InfoSlotValueLabel.ElementAtOrDefault(row), value);

        static void Show(Label? label, string? text)
        {
            SET_LABEL_FIXCOLOR(label, text ?? "");
            SET_ACTIVE_GAMEOBJECT(text is not null, label);
        }
    }
}

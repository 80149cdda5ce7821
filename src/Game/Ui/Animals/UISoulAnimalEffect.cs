/*
 * Plays the breaking of an egg and then shows what it held. SetEgg picks the pictures, and
 * Set_ObtainedSoulAnimal or Set_ObtainedItem prepares the result, which may happen before
 * ActivateUI since that keeps the model. Extra items must be added after ActivateUI, because it
 * hides their slots. ShowResult swaps the egg for the result, called by the clip or by a skip.
 * Both ways on tell the trainer's screen and then destroy this one.
 */
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// An egg breaks, and an animal that nobody expected stands there; or a thing that lay in it. It ends itself when the player goes on.
/// </summary>
public sealed class UISoulAnimalEffect : UIObj
{
    const int Greets = 2;
    const float SizeOfExtras = 0.7454545f;

    public ClipPlayer? _effectAnim;
    public SceneObject? _effectEggObj, _resultObjs;
    public Sprite? _egg;
    public Sprite?[] _eggPieces = [];
    public Label? animalNameLabel, infoLabel;
    public Label?[] animalAbilityLabels = [];
    public UIInvenItem? invenItem;
    public SceneObject? ExtraSlotRoot;
    public Grid? ExtraSlotGrid;

    /// <summary>Where the animal stands; without one in the layout, in the middle of the result.</summary>
    public SceneObject? Stand;

    readonly List<UIInvenItem> ExtraSlots = [];
    SceneObject? model;

    protected override void Enabled() => Listen(BCMsgID.UI_DEAD, DeActivateUI);

    public override void Initialize(int depth)
    {
        Reset();
        base.Initialize(depth);
    }

    public override void ActivateUI()
    {
        // A model that was loaded beforehand has to survive this, or the egg would break with no
        // animal behind it.
        Reset(keepsResult: true);
        setactivate(true);
        _effectAnim?.Play();
    }

    /// <summary>
    /// The object is destroyed and not just hidden, so the next egg needs a new screen.
    /// </summary>
    public override void DeActivateUI()
    {
        UIController.Instance?.RemoveCurrentSceneUIPrefabs(this);
        Object.SafeDestroy();
    }

    public void Reset() => Reset(keepsResult: false);

    void Reset(bool keepsResult)
    {
        _effectAnim?.Stop();
        SET_ACTIVE_GAMEOBJECT(true, _effectEggObj);
        ClearExtraItemSlots();
        setActiveResultObjs(false);
        if (!keepsResult) ClearModel();
    }

    public void ClearExtraItemSlots()
    {
        // Slots are hidden and stay in the list, from which AddExtraItem takes them again.
        foreach (var slot in ExtraSlots) slot.Object.Hide();
        SET_ACTIVE_GAMEOBJECT(false, ExtraSlotRoot);
    }

    void ClearModel()
    {
        model.SafeDestroy();
        model = null;
    }

    public void SetEgg(int eggItemIndex)
    {
        var (egg, piece) = eggItemIndex switch
        {
            ItemNumber.GoldenEgg => ("UI_img_pet_egg_2", "2_piece"),
            ItemNumber.WhiteEgg => ("UI_img_pet_egg_3", "3_piece"),
            _ => ("UI_img_pet_egg", "piece"),
        };
        _egg?.SpriteName = egg;
        // Eight pieces share six pictures: the last two use numbers 1 and 3 again. The seventh
        // piece of a golden egg is thus "2_piece01". A layout with fewer pieces takes the first of
        // these.
        ReadOnlySpan<int> pieces = [0, 1, 2, 3, 4, 5, 1, 3];
        for (var i = 0; i < Math.Min(_eggPieces.Length, pieces.Length); i++) _eggPieces[i]?.SpriteName = $"{piece}{pieces[i]:D2}";
    }

    /// <summary>Shows what was in the egg. The clip calls this when it has broken.</summary>
    public void ShowResult()
    {
        SET_ACTIVE_GAMEOBJECT(false, _effectEggObj);
        setActiveResultObjs(true);
        // The greeting starts only now, when the animal comes into view. For a thing there is no
        // model, and nothing plays.
        model?.Get<ClipPlayer>()?.Play();
    }

    public void setActiveResultObjs(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, _resultObjs);

    public void OnClickSkip()
    {
        // The stopped clip no longer gets to its own call of ShowResult, so that is made here.
        _effectAnim?.Stop();
        ShowResult();
    }

    // ---- what was in it ----

    public void Set_ObtainedSoulAnimal(ITEM_FACTOR animal)
    {
        const int sound = 421;
        // The slot for a thing and the animal's model exclude each other; each of the two methods
        // puts away what the other shows.
        SET_ACTIVE_GAMEOBJECT(false, invenItem);
        SET_LABEL_FIXCOLOR(infoLabel, VynStringTable.Get(11278));
        ClearModel();
        loadAnimal(GetAnimalModelType(animal.mIndex));
        SET_LABEL_FIXCOLOR(animalNameLabel, Tables.GET_NAME_WITH_ITEM_DATA(animal.mIndex));
        // Places without a stat hold 0 and are dropped, so the names move up without gaps.
        set_AbilityLabel(Get_AnimalStatHave(animal.mIndex).Where(static stat => stat != 0).Select(static stat => Get_AbiltyName(stat)));
        Global.PLAY_UI_EFFECT_SOUND(sound);
    }

    void loadAnimal(int type)
    {
        const int young = 1;
        // Without a model the name and the abilities are still shown; the field stays null, as the
        // caller has cleared it.
        if (type < 0 || AssetLoad.CreateAnimalSkinLoad(type, young) is not { } made) return;
        Stand ??= MakeStand();
        VynGlue.AttachChild(made, Stand, Vector3.Zero, Quaternion.Identity, made.LocalScale);        // animals are not all made in one measure
        made.Get<VynAutomaticLOD>()?.IsEnabled = false;
        made.SetLayer(SceneLayer.Interface);
        var player = made.GetOrAdd<ClipPlayer>();
        if (AssetLoad.AnimalAnimationLoad(type, young, Greets) is { } greeting)
        {
            player.Add(greeting, $"A_{Greets:D3}");
            // ShowResult plays without naming a clip, so the greeting has to be the default one.
            player.DefaultClip = greeting.Named($"A_{Greets:D3}");
        }
        model = made;
    }

    SceneObject MakeStand()
    {
        var stand = new SceneObject("Stand");
        // The stand carries the enlargement of 300 and the turn. The animal keeps its own scale
        // beneath it, so differences in size between models remain.
        VynGlue.AttachChild(stand, _resultObjs, new(-40, -200, -300), Geometry.Rotation(0, 145, 0), new(300));
        return stand;
    }

    public void Set_ObtainedItem(ITEM_FACTOR item)
    {
        const int sound = 421;
        ClearModel();
        Global.PLAY_UI_EFFECT_SOUND(sound);
        SET_LABEL_FIXCOLOR(infoLabel, VynStringTable.Get(11824));
        SET_LABEL_FIXCOLOR(animalNameLabel, Tables.GET_NAME_WITH_ITEM_DATA(item.mIndex));
        SET_ACTIVE_GAMEOBJECT(true, invenItem);
        invenItem?.SetItemData_New(-1, -1, -1, item, Tables.GetItemAtlas(item.mIndex), false, false, false, -1, null);
        set_AbilityLabel(Enumerable.Range(1, animalAbilityLabels.Length).Select(line => Tables.GET_DESCRIPTION_WITH_ITEM_DATA(item.mIndex, line)));
    }

    void set_AbilityLabel(IEnumerable<string> lines)
    {
        // Two lines for four labels fill the first two; the others are emptied and hidden. An
        // empty text still counts as a line, so its label stays active.
        var shown = lines.Take(animalAbilityLabels.Length).ToList();
        for (var i = 0; i < animalAbilityLabels.Length; i++)
        {
            SET_LABEL_FIXCOLOR(animalAbilityLabels[i], shown.ElementAtOrDefault(i) ?? "");
            SET_ACTIVE_GAMEOBJECT(i < shown.Count, animalAbilityLabels[i]);
        }
    }

    public void AddExtraItem(ITEM_FACTOR item)
    {
        // A slot hidden by an earlier clearing is used before a new one is made. If none can be
        // made, the item is not shown.
        var slot = ExtraSlots.Find(static slot => !slot.Object.IsActive) ?? GetInvenSlot();
        if (slot is null) return;
        slot.SetItemData_New(-1, -1, -1, item, Tables.GetItemAtlas(item.mIndex), false, false, false, item.mDuplication, null);
        slot.Object.Show();
        SET_ACTIVE_GAMEOBJECT(true, ExtraSlotRoot);
        ExtraSlotGrid?.ArrangeSoon();
    }

    UIInvenItem? GetInvenSlot()
    {
        if (ExtraSlotGrid is null || AssetLoad.CreateUIPrefabLoad("InvenItem_new") is not { } made
            || made.Get<UIInvenItem>() is not { } slot)
            return null;
        VynGlue.AttachChild(made, ExtraSlotGrid.Object, Vector3.Zero, Quaternion.Identity, new(SizeOfExtras));
        ExtraSlots.Add(slot);
        return slot;
    }

    // ---- going on ----

    public void OnClickMoveToSoulAnimalTrainer()
    {
        // The trainer's screen is told 0 when the player returns to it, and 1 when the way leads
        // to the bag.
        UIController.ShownScreen<UISoulAnimalTrainer>()?.DoneUISoulAnimalHachingEffect(0);
        DeActivateUI();
    }

    public void OnClickMoveToInven()
    {
        UIController.ShownScreen<UISoulAnimalTrainer>()?.DoneUISoulAnimalHachingEffect(1);
        UIInGame.Instance?.Mainmenu?.OpenCharacterPage();
        DeActivateUI();
    }
}

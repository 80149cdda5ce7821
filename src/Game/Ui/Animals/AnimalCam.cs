/*
 * Shows the model of one animal item under this component's own object. SetActive finds the item,
 * and LoadModel builds a model when the item differs from the one loaded, then starts the idle
 * clip. Items without an animal model type are built as vehicles, and those with an actor get
 * saddle and glow again on each load. ClearModel resets the model and all that hangs on it
 * together, and an animalIndex of 0 means that nothing is loaded.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A soul animal in a window, with the gear that it wears. Only another animal is another model.</summary>
public sealed class AnimalCam : Component
{
    const int EQUIP_INFO_ANIMAL = 7, Idle = 1, Grown = 2, PlainGear = 2, LeastGlow = 6;

    /// <summary>Where the model stands, and how it is turned.</summary>
    public Vector3 ModelCenter = new(0, 0, -200), ModelAngle;

    SceneObject? model, saddle;
    ClipPlayer? ModelAnim;
    VehicleActor? actor;
    int animalIndex, modelType;

    public bool isActive => Object.IsActive;

    public void Initialize() => SetActive(false, 0);

    /// <param name="slot">In the bag; below 0 for the animal that the character wears.</param>
    public void SetActive(bool isActive, int slot) =>
        SetActive(isActive, isActive ? GET_SELECT_ITEM_FACTOR(slot < 0 ? EQUIP_INFO_ANIMAL : slot, isEquip: slot < 0) : default);

    public void SetActive(bool isActive, ITEM_FACTOR item)
    {
        Object.IsActive = isActive;
        // Hiding keeps the model, so the same animal can come back without being built again. If
        // loading fails, the object that was just switched on is hidden again.
        if (!isActive) PauseAnim();
        else if (!LoadModel(item)) Object.Hide();
    }

    public bool LoadModel(ITEM_FACTOR item)
    {
        if (item.mIndex < 1) return false;
        // After a failed build animalIndex is 0, which no item that gets this far has, so the next
        // call tries again.
        if (item.mIndex != animalIndex && !MakeModel(item.mIndex)) return false;
        // Gear can change while the animal's item number stays the same, so it is put on even when
        // the model was kept.
        if (actor is not null)
        {
            SetSaddleModel(item);
            SetImproveEffect(item);
        }
        PlayAnim();
        return true;
    }

    public void PlayAnim() => ModelAnim?.Play();

    public void PauseAnim() => ModelAnim?.Stop();

    bool MakeModel(int item)
    {
        ClearModel();
        // A negative animal type means that the number is looked up among the vehicles, which are
        // made at level 2 and shown at half size.
        var isVehicle = GetAnimalModelType(item) < 0;
        var level = isVehicle ? Grown : 1;
        modelType = isVehicle ? GetVehicleModelType(item) : GetAnimalModelType(item);
        if (modelType < 0 || AssetLoad.CreateAnimalSkinLoad(modelType, level) is not { } made) return false;
        made.Get<VynAutomaticLOD>()?.IsEnabled = false;
        ModelAnim = made.GetOrAdd<ClipPlayer>();
        if (AssetLoad.AnimalAnimationLoad(modelType, level, Idle) is { } idle)
        {
            ModelAnim.Add(idle);
            ModelAnim.DefaultClip = idle;
        }
        VynGlue.AttachChild(made, Object, ModelCenter, Quaternion.Identity, made.LocalScale * (isVehicle ? 0.5f : 1));
        made.LocalAngles = ModelAngle;
        actor = isVehicle ? made.Get<VehicleActor>() : null;
        made.SetLayer(SceneLayer.Interface);
        (model, animalIndex) = (made, item);
        return true;
    }

    public void ClearModel()
    {
        model?.Hide();                                   // it is still there until this frame ends
        model.SafeDestroy();
        (model, ModelAnim, actor, saddle, animalIndex) = (null, null, null, null, 0);
    }

    /// <summary>Puts on the saddle. A whole set of gear comes with that of the character's people.</summary>
    void SetSaddleModel(in ITEM_FACTOR animal)
    {
        actor!.RemoveLimb(saddle);
        // A usable saddle is chosen by the character's tribe; otherwise the plain gear 2 is
        // loaded.
        saddle = IsCanUseSaddle(animal) ? AssetLoad.CreateAnimalSaddleSkinLoad(modelType, Grown, CurrentAvatar.mTribe[0])
            : AssetLoad.CreateAnimalItemSkinLoad(modelType, Grown, PlainGear);
        if (saddle is not null)
        {
            saddle.SetLayer(SceneLayer.Interface);
            actor.AddLimb(saddle, actor.Object);
        }
    }

    void SetImproveEffect(in ITEM_FACTOR animal)
    {
        var improve = GetSoulAnimalMinimumEquipImprove(animal);
        if (model!.Get<VehicleEffect>() is not { } glow) return;
        // The model may still glow from an earlier load, so a low value has to switch the glow
        // off: 5 ends it, 6 starts it.
        if (improve < LeastGlow) glow.DeactiveEffects();
        else glow.ActiveEffect(improve, CurrentAvatar.mTribe[0], true);
    }
}

namespace Vantor.Game;

/// <summary>Marks the player's target on the ground: one mark for friends, one for enemies.</summary>
public sealed class PickEffect
{
    const int None = 0, Friend = 1, Enemy = 2;

    static readonly Vector3 outOfSight = new(1000);

    readonly SceneObject?[] EffPick = [AssetLoad.CreateCommonEffect("GoodPick"), AssetLoad.CreateCommonEffect("BadPick")];

    public PickEffect() => AttachPickEffect(None, 0, 0, null);

    // The object that the mark is on.
    public int ObjectIndex { get; private set; }
    public int UniqueNumber { get; private set; }

    /// <param name="pickType">0 none, 1 a friend, 2 an enemy.</param>
    public void AttachPickEffect(int pickType, int objIndex, int uniqueNumber, SceneObject? target)
    {
        if (pickType is < None or > Enemy) return;
        if (pickType != None) (ObjectIndex, UniqueNumber) = (objIndex, uniqueNumber);
        Put(EffPick[0], pickType == Friend ? target : null);
        Put(EffPick[1], pickType == Enemy ? target : null);
    }

    /// <summary>Takes the mark from somebody, if he has it.</summary>
    public void CheckAttachPickEffect(int ObjIndex, int unique)
    {
        if ((ObjIndex, unique) == (ObjectIndex, UniqueNumber)) AttachPickEffect(None, 0, 0, null);
    }

    /// <summary>Puts a mark under somebody. One that lies there already stays until it is taken away.</summary>
    static void Put(SceneObject? mark, SceneObject? target)
    {
        if (!mark.Exists()) return;
        if (target is not null)
        {
            if (mark.Parent is null) VynGlue.AttachChild(mark, target);
            return;
        }
        mark.SetParent(null);
        mark.SetLocal(outOfSight, Quaternion.Identity, Vector3.One);
    }
}

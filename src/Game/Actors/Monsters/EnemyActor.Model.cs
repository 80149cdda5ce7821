using static Vantor.Game.MonsterNumber;

namespace Vantor.Game;

/// <summary>The model of a monster. Whoever leaves view soon returns, so it is kept for a while.</summary>
public sealed partial class EnemyActor
{
    const float SecondsKept = 30;

    /// <summary>The model that the master of the nine arts turns into for some attacks.</summary>
    const int SecondModel = 319;

    /// <summary>The model that the actor keeps, also while nobody has it, and the monster that it shows.</summary>
    SceneObject? mCachedObject;
    int mCachedObjIndex = -1;

    EnemyMeshObject? enemyMeshObject;

    SceneObject? mSubCachedObject;
    ClipPlayer? mSubAnim;
    Renderer[] mSubRenderers = [];

    bool IsBattered => 2L * MonsterInfo.mLifeInfo[1] < MonsterInfo.mLifeInfo[0];

    int ModelNumber => Tables.GET_3D_DATA_NUMBER_WITH_MONSTER_DATA(MonsterInfo.mIndex);

    void ShowModel()
    {
        CancelCalls(DestroyCachedObjInner);
        if (mCachedObject.Exists() && mCachedObjIndex == MonsterInfo.mIndex) mCachedObject.Show();
        else
        {
            DestroyCachedObjInner();
            mCachedObject = AssetLoad.CreateMonsterSkinLoad(ModelNumber, MonsterInfo.mIndex, ObjectIndex);
            mCachedObjIndex = MonsterInfo.mIndex;
        }
        if (mCachedObject is null) return;
        Wear(mCachedObject);
        mAnim!.PosesOnlyWhenSeen = MonsterInfo.mIndex != ArenaKing;      // who is so tall is half out of the picture
        enemyMeshObject = mCachedObject.Get<EnemyMeshObject>();
        if (MonsterInfo.mIndex == MasterOfArts) ShowSecondModel();
        ShowBody(true);
    }

    void ShowSecondModel()
    {
        mSubCachedObject ??= AssetLoad.CreateMonsterSkinLoad(SecondModel);
        if (mSubCachedObject is null) return;
        VynGlue.AttachChild(mSubCachedObject, Object);
        mSubCachedObject.Show();
        mSubAnim = mSubCachedObject.GetOrAdd<ClipPlayer>();
        mSubRenderers = RenderersOf(mSubCachedObject);
    }

    /// <summary>Shows the body of a boss, or what he has turned into, or neither.</summary>
    void ShowBody(bool isBody, bool isSecond = false)
    {
        if (MonsterInfo.mIndex is not (MasterOfArts or ArenaKing)) return;
        Enable(mRenderers, isBody);
        Enable(mSubRenderers, isSecond);

        static void Enable(Renderer[] renderers, bool isOn)
        {
            if (renderers is not [var first, ..] || first.IsEnabled == isOn) return;
            foreach (var renderer in renderers) renderer.IsEnabled = isOn;
        }
    }

    protected override void CastShadows(bool casts)
    {
        base.CastShadows(casts);
        foreach (var renderer in mSubRenderers) renderer.CastsShadow = casts;
    }

    void PutModelAway()
    {
        (mObject, mAnim, mRenderers, enemyMeshObject) = (null, null, [], null);
        DestroyCachedObj(SecondsKept);
    }

    /// <summary>Hides the model, and destroys it if nobody needs it for so many seconds.</summary>
    public void DestroyCachedObj(float delay)
    {
        mCachedObject.OrNull()?.Hide();
        mSubCachedObject.OrNull()?.Hide();
        CancelCalls(DestroyCachedObjInner);
        CallAfter(delay, DestroyCachedObjInner);
    }

    public void DestroyCachedObjInner()
    {
        CancelCalls(DestroyCachedObjInner);
        mCachedObject.SafeDestroy();
        mSubCachedObject.SafeDestroy();
        (mCachedObject, mCachedObjIndex) = (null, -1);
        (mSubCachedObject, mSubAnim, mSubRenderers) = (null, null, []);
    }

    /// <summary>Shows a building whole, or battered when half of its life is gone. Dust flies then.</summary>
    public void SetEnemyMesh(bool isHalf)
    {
        if (enemyMeshObject is not { } looks) return;
        foreach (var whole in looks.fullHP) whole.IsActive = !isHalf;
        foreach (var battered in looks.halfHP) battered.IsActive = isHalf;
        if (isHalf) StartEffect(3, MonsterInfo.mIndex, tPriority: 2);
    }
}

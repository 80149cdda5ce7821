namespace Vantor.Game;

/// <summary>
/// Whoever or whatever the server puts into the world: a character, a monster, somebody of the town, a thing on the ground.
/// Actors are kept in pools and bound to one object after the other.
/// </summary>
public abstract partial class WorldActor : Component
{
    /// <summary>Whether the actor has an object; else it waits for the next one.</summary>
    public bool mValidState;

    /// <summary>The actor's place in its pool; -1 while nobody has it.</summary>
    public int ClientIndex = -1;

    // What the server calls the object. Indexes are used again, the number tells apart two that had the same.
    public int ObjectIndex = -1, UniqueNumber = -1;

    /// <summary>1 when the present search for a target has tried and refused this one.</summary>
    public int mPathTestValue;

    /// <summary>One of <see cref="ObjectSort"/>.</summary>
    public abstract int Sort { get; }

    /// <summary>What the object is doing, and where.</summary>
    public abstract ref G_ACTION_INFO ActionInfo { get; }

    /// <summary>Metres from which on others reach the object.</summary>
    public virtual float ObjectRadius { get; protected set; }

    public virtual float ObjectHeight { get; protected set; }

    protected virtual float HeightAboveGround => 0;

    /// <summary>How far beside its place the object is seen.</summary>
    public virtual Vector3 Aside => default;

    /// <summary>The degrees to which the object is seen facing.</summary>
    protected virtual float SeenFront => ActionInfo.mFront;

    public Vector3 GetCoord1() => ActionInfo.mCoord_1 is [var x, var y, var z, ..] ? new(x, y, z) : default;

    /// <summary>Whether the actor shows this very object now.</summary>
    public bool Matches(int tObjectIndex, int tUniqueNumber) =>
        mValidState && ObjectIndex == tObjectIndex && UniqueNumber == tUniqueNumber;

    /// <summary>Takes an action from the server.</summary>
    public abstract void R_G_ACTION_INFO_OK(in G_ACTION_INFO tG_ACTION_INFO);

    /// <summary>Lets the object do what it is doing for some seconds.</summary>
    public virtual void Logic(float tTime) { }

    /// <summary>Frees the actor when the object has left.</summary>
    public abstract void Off();

    /// <summary>Stands the actor where its action says.</summary>
    public void Place() =>
        Object.SetLocal(GetCoord1() + Aside + Vector3.UnitY * HeightAboveGround, Geometry.Rotation(0, SeenFront, 0), Object.LocalScale);

    protected void Bind(int tClientIndex, int tObjectIndex, int tUniqueNumber)
    {
        InGameManager.Instance?.Forget(this);
        (ClientIndex, ObjectIndex, UniqueNumber) = (tClientIndex, tObjectIndex, tUniqueNumber);
        mValidState = true;
        InGameManager.Instance?.Know(this);
        Object.Show();
    }

    protected void Release()
    {
        InGameManager.Instance?.Forget(this);
        mValidState = false;
        ClientIndex = ObjectIndex = UniqueNumber = -1;
        Object.Hide();
    }
}

namespace Vantor.PracticeServer;

/// <summary>Whoever or whatever is in a zone: it has an identity, does something somewhere, and is seen from nearby.</summary>
abstract class WorldObject
{
    /// <summary>One of <see cref="ObjectSort"/>.</summary>
    public abstract int Sort { get; }

    /// <summary>The object's number among those of its sort in the zone. It is used again when the object is gone.</summary>
    public int Index { get; set; }

    /// <summary>A number that no other object ever has.</summary>
    public int Unique { get; set; }

    /// <summary>The zone in which the object is; null while it is nowhere.</summary>
    public ZoneWorld? Zone { get; set; }

    /// <summary>Whether there is anything to see.</summary>
    public virtual bool IsPresent => true;

    /// <summary>Whether everybody in the zone knows the object, however far away he is.</summary>
    public virtual bool IsLandmark => false;

    public abstract ref G_ACTION_INFO Action { get; }

    public Vector3 Place
    {
        get => new(Action.mCoord_1);
        set => value.CopyTo(Action.mCoord_1);
    }

    /// <summary>Metres around the object in which nobody else should stand; 0 for what lies about.</summary>
    public virtual float Room => 0;

    /// <summary>The place where the object will stand when it has arrived.</summary>
    public virtual Vector3 Destination => Place;

    /// <summary>Tells a player how the object looks, which has come into view.</summary>
    public abstract void ShowTo(Player player);

    /// <summary>Tells a player that the object is out of view or gone.</summary>
    public abstract void HideFrom(Player player);

    public virtual void Step(float seconds) { }

    /// <summary>Begins an action, for everyone to see.</summary>
    public void Act(in G_ACTION_INFO action)
    {
        Action.Assign(action);
        Zone?.Tell(this, ActionMessage);
    }

    /// <summary>Begins an action where the object stands.</summary>
    /// <param name="target">Whom it aims at, if anybody.</param>
    public void Act(int index, float speed = 0, int skill = 0, WorldObject? target = null)
    {
        ref var action = ref Action;
        (action.mIndex, action.mSpeed, action.mSkillIndex) = (index, speed, skill);
        (action.mTargetObjectSort, action.mTargetObjectServerIndex, action.mTargetObjectUniqueNumber) =
            (target?.Sort ?? 0, target?.Index ?? 0, target?.Unique ?? 0);
        Zone?.Tell(this, ActionMessage);
    }

    /// <summary>Throws the object back by a blow, as far as there is room.</summary>
    public void Slide(int action, WorldObject away, float speed) => Slide(action, Bearing.Of(Place - away.Place), away == this ? 0 : speed);

    const int Slowing = 12;                          // metres a second, lost each second

    protected static float SecondsOfSlide(float speed) => speed / Slowing;

    protected static float LengthOfSlide(float speed) => speed * speed / (2 * Slowing);

    /// <param name="bearing">Where to, in degrees.</param>
    protected void Slide(int action, float bearing, float speed)
    {
        var end = Zone?.Ground?.Walk(Place, Place + Bearing.Way(bearing) * LengthOfSlide(speed)) ?? Place;
        end.CopyTo(Action.mCoord_2);
        Act(action, speed, Slowing);
        Place = end;
    }

    /// <summary>Tells everybody who sees the object what a blow did.</summary>
    public void TellHit(WorldObject attacker, int action, HitResult result, int damage) => Zone?.Tell(this, new HitMessage
    {
        VictimSort = Sort, VictimIndex = Index, VictimUnique = Unique, Result = (int)result,
        AttackerSort = attacker.Sort, AttackerIndex = attacker.Index, AttackerUnique = attacker.Unique, HitAction = action, Damage = damage,
    });

    protected void TellLife(int most, int life) =>
        Zone?.Tell(this, new ObjectLifeMessage { ObjectSort = Sort, ObjectIndex = Index, UniqueNumber = Unique, MostLife = most, Life = life });

    public ActionMessage ActionMessage => new() { ObjectSort = Sort, ObjectIndex = Index, UniqueNumber = Unique, Action = Action };
}

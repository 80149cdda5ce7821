namespace Vantor.PracticeServer;

/// <summary>Blows that the character deals and takes. The client sees them land; what they do is decided here.</summary>
sealed partial class Player
{
    const int PicksUp = 39;

    Might Might => Might.Of(ref Info, ref Self.Look);

    public void Handle(in HitRequest hit)
    {
        const int dealt = 1;
        if (Self.Life <= 0 || Zone.Find(hit.OtherSort, hit.OtherIndex, hit.OtherUnique) is not { IsPresent: true } other || !InView.Contains(other)) return;
        if (IsPossible(hit.Position)) Self.Place = hit.Position;
        if (other is DroppedItem thing && hit.HitAction == PicksUp) PickUp(thing);
        else if (other is not Monster monster) return;
        else if (hit.State != dealt) Suffer(monster, hit.HitAction);
        else if (IsInReach(monster, hit)) Strike(monster, hit);
    }

    /// <summary>Bolts fly farther than blades reach.</summary>
    bool IsInReach(Monster monster, in HitRequest hit)
    {
        const int bolts = 3;
        const float flight = 20, tolerance = 4;
        var reach = Info.mWeapon == bolts ? flight : Tables.GetAttackRadius(Info.mTribe[0], Info.mWeapon, hit.HitSkill);
        return Vector3.Distance(monster.Place, Self.Place) <= reach + monster.Radius + tolerance;
    }

    void Strike(Monster monster, in HitRequest hit)
    {
        if (hit.HitAction == Paralyses) monster.Freeze(true);
        else if (hit.HitAction == Loosens) monster.Freeze(false);
        else if (hit.HitSkill == 0) monster.Suffer(Self, Might, hit.HitAction, TakeCharge());
        else if (GradeOf(hit.HitSkill) is > 0 and var grade)
            monster.Suffer(Self, Might, hit.HitAction, Tables.GetApplyAttackPower(hit.HitSkill, grade) / 100 * TakeCharge(),
                Tables.GetApplyElementAttackPower(hit.HitSkill, grade));
    }

    void Suffer(Monster monster, int action)
    {
        if (monster.Meet(Self, Might, action) is not var (result, damage)) return;
        damage = WearShield(damage);
        Self.Life = Math.Max(0, Self.Life - damage);
        Self.TellHit(monster, action, result, damage);
        Self.TellLife();
        if (Self.Life == 0) Fall(monster);
    }

    /// <summary>The soul animal brings things from farther away.</summary>
    public void Handle(in AnimalPickItemRequest request)
    {
        const float errand = 20;
        if (Info.mAnimalSummonState != 0 && Zone.Find(ObjectSort.Item, request.ObjectIndex, request.UniqueNumber) is DroppedItem thing) PickUp(thing, errand);
    }

    void PickUp(DroppedItem thing, float arm = 5)
    {
        if (!thing.IsFor(Self) || Vector3.Distance(thing.Place, Self.Place) > arm) return;
        if (thing.Item.mIndex == Items.Silver) AddSilver(thing.Item.mDuplication);
        else if (!Give(thing.Item)) return;
        Zone.Remove(thing);
    }
}

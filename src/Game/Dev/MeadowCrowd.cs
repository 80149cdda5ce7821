using System.Diagnostics.CodeAnalysis;

namespace Vantor.Game;

/// <summary>Fills the meadow around its object with people: some fight, some stroll about, some ride by.</summary>
public sealed class MeadowCrowd : Component
{
    const int Corners = 14;

    public int Bouts = 13, Strollers = 8, Riders = 6;

    /// <summary>Metres around the middle within which people fight, and the half axes of the way on which riders pass.</summary>
    public float Radius = 20;

    public Vector2 RidersWay = new(28, 25);

    /// <summary>The two peoples that fight each other here; 0 for all of them.</summary>
    public int OneSide, OtherSide;

    /// <summary>Degrees by which pairs stand turned away from the crowd's own front, at most.</summary>
    public float Disorder = 180;

    /// <summary>Whether some fighters leap over their opponents.</summary>
    public bool Leaps = true;

    readonly List<MeadowFighter> fighters = [];
    readonly List<Vector3> corners = [];
    MeadowWardrobe? wardrobe;

    protected override void FirstRun()
    {
        wardrobe = new();
        for (var corner = 0; corner < Corners; corner++)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / Corners);
            var place = Object.ToWorld(new(RidersWay.X * sin, 0, RidersWay.Y * cos));
            if (MeadowWalker.IsFree(place, 1.5f)) corners.Add(place);
        }

        const float goldenAngle = 2.39996f;
        for (var (spot, bouts) = (0, 0); spot < Bouts * 4 && bouts < Bouts; spot++)
        {
            var (sin, cos) = MathF.SinCos(spot * goldenAngle);
            var place = Object.ToWorld(new Vector3(sin, 0, cos) * Radius * MathF.Sqrt((spot + 0.5f) / Bouts / 2));
            if (!MeadowWalker.IsFree(place, 2.2f)) continue;
            var bout = new SceneObject($"Bout {++bouts}")
                { LocalPosition = place, LocalAngles = new(0, Object.LocalAngles.Y + Chance.Between(-Disorder, Disorder), 0) };
            bout.Add<MeadowBout>().Begin(this, AddFighter(), AddFighter());
        }
        for (var i = 0; i < Strollers; i++) AddFighter().Stand(SomePlace(), Chance.Between(0, 360));
        for (var i = 0; i < Riders && corners.Count > 0; i++)
            new SceneObject($"Rider {i + 1}").Add<MeadowRider>().Begin(this, wardrobe, i * 5 + 1, i * corners.Count / Riders);
    }

    protected override void Destroyed() => wardrobe?.Dispose();

    MeadowFighter AddFighter()
    {
        var number = fighters.Count;
        var fighter = new SceneObject($"Fighter {number + 1}").Add<MeadowFighter>();
        fighter.Begin(this, wardrobe!, number);
        fighters.Add(fighter);
        return fighter;
    }

    /// <summary>The tribe of a fighter. Of the two in each pair, one comes from each side.</summary>
    public int TribeOf(int fighter) => OneSide == 0 ? fighter % 3 + 1 : fighter % 2 == 0 ? OneSide : OtherSide;

    public Vector3 CornerOfWay(int corner) => corners[corner % corners.Count];

    /// <summary>A place among the people where there is room to stand.</summary>
    public Vector3 SomePlace()
    {
        for (var attempt = 0; attempt < 20; attempt++)
        {
            var (sin, cos) = MathF.SinCos(Chance.Between(0, MathF.Tau));
            var place = Object.ToWorld(new Vector3(sin, 0, cos) * Radius * MathF.Sqrt(Chance.Between(0, 1)));
            if (MeadowWalker.IsFree(place, 1) && HasRoom(place)) return place;
        }
        return Object.Position;
    }

    bool HasRoom(Vector3 place)
    {
        foreach (var fighter in fighters)
            if (Vector3.Distance(fighter.Position, place) < 2) return false;
        return true;
    }

    /// <summary>Finds the two idle people who are nearest to a place; from then on they are taken.</summary>
    public bool FindPair(Vector3 place, [NotNullWhen(true)] out MeadowFighter? one, [NotNullWhen(true)] out MeadowFighter? other)
    {
        one = other = null;
        foreach (var fighter in fighters)
        {
            if (!fighter.IsIdle) continue;
            if (IsNearer(fighter, one)) (one, other) = (fighter, one);
            else if (IsNearer(fighter, other)) other = fighter;
        }
        if (one is null || other is null) return false;
        one.IsTaken = other.IsTaken = true;
        return true;

        bool IsNearer(MeadowFighter fighter, MeadowFighter? known) => known is null
            || Vector3.DistanceSquared(fighter.Position, place) < Vector3.DistanceSquared(known.Position, place);
    }
}

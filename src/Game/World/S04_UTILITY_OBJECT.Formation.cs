namespace Vantor.Game;

/// <summary>Where the members of a party stand when one of them uses a skill of the party.</summary>
public sealed partial class S04_UTILITY_OBJECT
{
    /// <summary>How far above a member's place the search for ground begins.</summary>
    public const float DELTA_HEIGHT = 10;

    static readonly Vector3 nowhere = new(99999);

    /// <summary>The place of a member, at the caster's height.</summary>
    /// <param name="tLocationSort">1 before the caster, 2 to its right, 3 behind it, 4 to its left.</param>
    public Vector3 Get_SKILL_MEMBER_LOCATION(int tLocationSort, ref G_ACTION_INFO tAction)
    {
        if (tLocationSort is < 1 or > 4) return Vector3.Zero;
        var distance = S03_DATA_OBJECT.Instance.GET_RADIUS_WITH_SKILL_DATA(tAction.mSkillIndex) * 0.1f;
        return new Vector3(tAction.mCoord_1) + Geometry.Way(tAction.mFront + 90 * (tLocationSort - 1)) * distance;
    }

    /// <summary>Where a member of the party stands for a joint skill, on the ground; 99999 for all three numbers where nobody can stand.</summary>
    public Vector3 GET_PARTY_SKILL_MEMBER_LOCATION(int tLocationSort, ref G_ACTION_INFO tAction)
    {
        var place = Get_SKILL_MEMBER_LOCATION(tLocationSort, ref tAction);
        return FindOpenGround(place, out var ground) ? place with { Y = ground.Point.Y } : nowhere;
    }

    public bool Is_Possible_Party_Skill_Active(Vector3 destinyPos) => FindOpenGround(destinyPos, out _);

    /// <summary>Finds ground in the open: neither water nor something that only stands in for ground, which zones mark by its name.</summary>
    static bool FindOpenGround(Vector3 place, out RayHit ground) =>
        FindBelow(place.X, place.Y + DELTA_HEIGHT, place.Z, out ground)
        && ground.Object.Layer != SceneLayer.Water && !ground.Object.Name.Contains("Dum");
}

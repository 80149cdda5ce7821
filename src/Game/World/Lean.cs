namespace Vantor.Game;

/// <summary>How something upright leans: the way over the ground to which it does, as many degrees long as it leans far.</summary>
static class Lean
{
    /// <summary>How something leans that stands on the ground around a place: downhill.</summary>
    /// <param name="reach">Metres to each side at which the ground is felt.</param>
    /// <param name="steepest">How many metres higher or lower it may lie there: beyond that it is a wall or an abyss.</param>
    public static Vector3 OnGround(Vector3 place, float reach, float steepest)
    {
        var rise = new Vector3(Rise(reach, 0) - Rise(-reach, 0), 0, Rise(0, reach) - Rise(0, -reach)) / (2 * reach);
        return rise.Normalized() * (MathF.Atan(rise.Length()) * -180 / MathF.PI);

        float Rise(float x, float z)
        {
            var height = S04_UTILITY_OBJECT.Instance.GET_Y_COORD_FOR_ANIMAL(place.X + x, place.Y, place.Z + z);
            return Math.Clamp(height - place.Y, -steepest, steepest);
        }
    }

    public static Quaternion Turn(Vector3 lean) => Geometry.About(Vector3.Cross(Vector3.UnitY, lean), lean.Length());
}

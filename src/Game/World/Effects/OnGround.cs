namespace Vantor.Game;

/// <summary>
/// Puts the object on the ground that is there, until its course begins. Beside whoever calls it on a slope, it would hang in the air.
/// </summary>
public sealed class OnGround : Apparition
{
    float? height;
    bool isPut;

    protected override void Enabled()
    {
        isPut = false;
        base.Enabled();
    }

    protected override void Move(float passed)
    {
        if (isPut && passed > 0) return;
        isPut = true;
        Object.LocalPosition = Object.LocalPosition with { Y = height ??= Object.LocalPosition.Y };
        var (x, y, z) = (Object.Position.X, Object.Position.Y, Object.Position.Z);
        Object.Position = new(x, S04_UTILITY_OBJECT.Instance.GET_Y_COORD_FOR_ANIMAL(x, y, z) + height.Value, z);
    }
}

namespace Vantor.Engine;

/// <summary>
/// A field of all colours on its object's collider: hues from left to right, from white over the full colour down to
/// black.
/// </summary>
public sealed class ColorPicker : Component, ITouchable
{
    const int FieldSize = 64;

    /// <summary>Run after each change of the colour.</summary>
    public CallbackList Changed = new();

    /// <summary>The object that stands on the picked colour.</summary>
    public SceneObject? Mark;

    [Saved] Color value = Color.White;
    [Saved] Picture? field;

    public Color Value
    {
        get => value;
        set
        {
            if (this.value == value) return;
            this.value = value;
            Changed.Run(Object);
        }
    }

    protected override void Created()
    {
        field = Object.GetOrAdd<Picture>();
        field.Image = Paint();
    }

    static Texture Paint()
    {
        var texture = new Texture(FieldSize, FieldSize) { Name = "Colours" };
        for (var y = 0; y < FieldSize; y++)
            for (var x = 0; x < FieldSize; x++)
            {
                var color = ColorAt(new Vector2(x, FieldSize - 1 - y) / (FieldSize - 1));
                BitConverter.TryWriteBytes(texture.Pixels.AsSpan((y * FieldSize + x) * 4), color.Packed);
            }
        texture.Changed();
        return texture;
    }

    /// <param name="place">From (0, 0) at the lower left to (1, 1).</param>
    static Color ColorAt(Vector2 place)
    {
        var hue = new Vector3(Peak(place.X), Peak(place.X - 1f / 3), Peak(place.X - 2f / 3));
        var color = place.Y > 0.5f ? Vector3.Lerp(hue, Vector3.One, place.Y * 2 - 1) : hue * place.Y * 2;
        return new(color.X, color.Y, color.Z);

        // How strong a channel is. It is strong within a sixth of the circle around its own hue and weak beyond a third: dyes, not lamps.
        static float Peak(float distance) =>
            0.18f + 0.62f * Math.Clamp(2 - 6 * MathF.Abs(distance - MathF.Round(distance)), 0, 1);
    }

    float ITouchable.DragThreshold => 0;

    void ITouchable.Pressed() => Pick();

    void ITouchable.Dragged(Vector2 movement) => Pick();

    void Pick()
    {
        if (!field.Exists()) return;
        var (area, point) = (field.Area, PointerState.PointIn(Object, Pointer.Position));
        point = Vector2.Clamp(point, new(area.X, area.Y), new(area.Z, area.W));
        if (Mark.Exists()) Mark.LocalPosition = new(point, Mark.LocalPosition.Z);
        Value = ColorAt((point - new Vector2(area.X, area.Y)) / new Vector2(field.Width, field.Height));
    }
}

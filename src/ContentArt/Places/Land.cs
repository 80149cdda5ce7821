namespace Vantor.ContentArt.Places;

/// <summary>The heights of a place's ground while it is shaped.</summary>
sealed class Land(Vector2 min, Vector2 max) : Field(min, max)
{
    /// <summary>The point of the ground at a place on the map.</summary>
    public Vector3 On(Vector2 point) => new(point.X, At(point), point.Y);

    /// <summary>The direction that the ground faces, taken over a metre and a half.</summary>
    public Vector3 Normal(Vector2 point)
    {
        const float Reach = 0.75f;
        var east = At(point + new Vector2(Reach, 0)) - At(point - new Vector2(Reach, 0));
        var north = At(point + new Vector2(0, Reach)) - At(point - new Vector2(0, Reach));
        return Vector3.Normalize(new(-east, 2 * Reach, -north));
    }

    /// <summary>
    /// Gives a way a bed as wide as itself, which follows the land but without its bumps, and soft edges.
    /// </summary>
    /// <param name="edge">Metres of the edges' width.</param>
    public void Level(Way way, float edge)
    {
        const float Stretch = 4;
        var bed = way.Every(Stretch).Select(At).ToArray();
        for (var pass = 0; pass < 12; pass++)
            for (var i = 1; i + 1 < bed.Length; i++) bed[i] = (bed[i - 1] + bed[i] * 2 + bed[i + 1]) / 4;

        Shape((point, height) =>
        {
            var (distance, along) = way.Nearest(point, way.Width / 2 + edge);
            if (distance >= way.Width / 2 + edge) return height;
            var place = along / way.Length * (bed.Length - 1);
            var i = Math.Min((int)place, bed.Length - 2);
            return Ease.Mix(Ease.Mix(bed[i], bed[i + 1], place - i), height,
                Ease.Step(way.Width / 2, way.Width / 2 + edge, distance));
        });
    }

    /// <summary>Makes a rectangle flat, with soft edges around it.</summary>
    public void Level(Area area, float height, float edge) => Shape((point, before) =>
        Ease.Mix(height, before, Ease.Step(0, edge, area.Distance(point))));

    /// <summary>Goes through the spots of a loose net and takes each with a chance from 0 to 1.</summary>
    public void Scatter(float spacing, Random chance, Func<Vector2, float> density, Action<Vector2> take)
    {
        for (var x = Min.X + spacing / 2; x < Max.X; x += spacing)
            for (var z = Min.Y + spacing / 2; z < Max.Y; z += spacing)
            {
                var off = new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f);
                var point = new Vector2(x, z) + off * spacing * 0.85f;
                if (chance.NextSingle() < density(point)) take(point);
            }
    }
}

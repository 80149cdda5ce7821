/*
 * Builds the waterfall as a mesh laid over the rock, and the spray at its foot. FallingWater reads
 * heights from land, so AddFall must run after the land has its final shape. The point fall also
 * raises the cliffs around it, so moving it moves rock and water together.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The fall that feeds river and lake.</summary>
sealed partial class Valley
{
    /// <summary>The place where the fall meets the river.</summary>
    static readonly Vector2 fall = new(-22, -264);

    void AddFall()
    {
        place.Model("Fall", FallingWater()).WithoutShadow();
        // No position is needed, since the mesh already holds the valley's own coordinates.
        place.Put("Fall");
        place.Layout("Spray", $"""
            <Object>
              <ParticleSystem Name="Drops" At="0 22 -4" Turn="70 0 0" Rate="90" StartsFull="True" Shape="Box"
                  BoxSize="5 0.4 0.6" Life="1.7 2" Speed="0.5 1" Gravity="1" Size="0.05 0.1" Facing="Flight"
                  Stretch="0.12" StartColor="F4F6F0A0"/>
              <ParticleSystem Name="Mist" At="0 0.5 1" Turn="-90 0 0" Rate="7" StartsFull="True" Shape="Box"
                  BoxSize="8 1 3" Life="3 5" Speed="0.3 0.9" Size="3 6" ParticleSystem.Turn="0 360" Spin="-9 9"
                  StartColor="F2F0E6FF">
                {ComesAndGoes(0.3f, "48")}
              </ParticleSystem>
            </Object>
            """);
        place.Put("Spray", new(fall.X, LakeHeight, fall.Y));
    }

    /// <summary>A sheet that follows the rock down from the rim.</summary>
    MeshSketch FallingWater()
    {
        const float Half = 3.2f, Rim = -281, Step = 0.5f;
        var rows = new List<(Vector3 Middle, float Along)> { (At(Rim), 0) };
        for (var z = Rim + Step; z < fall.Y + 1; z += Step)
        {
            var here = At(z);
            if (here.Y < LakeHeight) here.Y = LakeHeight - 0.1f;
            // A row is kept only once the water has dropped 0.4 metres, so bumps in the rock never
            // make it flow upwards. The last step is kept regardless, so the sheet reaches its
            // end.
            if (here.Y < rows[^1].Middle.Y - 0.4f || z + Step >= fall.Y + 1)
                rows.Add((here, rows[^1].Along + Vector3.Distance(here, rows[^1].Middle)));
        }

        var sheet = new MeshSketch();
        for (var i = 0; i + 1 < rows.Count; i++)
            for (var part = 0; part < 4; part++)
                sheet.Quad(Spot(i, part), Spot(i + 1, part), Spot(i + 1, part + 1), Spot(i, part + 1));
        return sheet.Cover(fallSurface).Smooth(90).Mirror();

        Vector3 At(float z) => new(fall.X, land.At(new(fall.X, z)) + 0.4f, z);

        Corner Spot(int row, int part)
        {
            var (middle, along) = rows[row];
            // Parts 0 to 4 give sides from -1 to 1. The middle bulges by 0.5 metres, and both
            // edges are transparent.
            var side = part / 2f - 1;
            var wide = side * Half * (1 + 0.12f * MathF.Sin(along * 0.7f));
            return new(middle + new Vector3(wide, 0, 0.5f * (1 - side * side)))
            {
                TexCoord = new(part / 4f, along / 9),
                Color = Color.White.WithAlpha(part is 0 or 4 ? 0 : Ease.Step(0, 2, along)),
            };
        }
    }
}

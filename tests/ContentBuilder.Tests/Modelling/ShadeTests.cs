using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentBuilder.Tests.Modelling;

public class ShadeTests
{
    /// <summary>Ways from the ground to the sky are free where nothing stands, half of them beside a long wall, and none in a box.</summary>
    [Theory]
    [InlineData(1, 5)]
    [InlineData(0.5f, 0.001f)]
    [InlineData(0, -1)]
    public void A_place_sees_as_much_of_the_sky_as_is_free(float share, float x)
    {
        var wall = new RayTree(MeshSketch.Box(0.2f, 40, 40).Move(-0.1f, 0, 0).Add(MeshSketch.Box(0.5f, 0.5f, 0.5f).Move(-1, 0, 0)));
        foreach (var rays in new[] { 20, 48 }) Assert.Equal(share, wall.OpenShare(new(x, 0, 0), Vector3.UnitY, 3, rays), 0.06f);
    }

    /// <summary>Clothes of the same form in other colours take the shade and the simpler looks of the first ones.</summary>
    [Fact]
    public void Twins_share_their_shade_but_not_their_dyes()
    {
        var form = new Form(Cloth(Color.White), static cloth => cloth.Paint(static corner => corner.Color * (corner.Position.X > 0
            ? new(0.5f, 0.5f, 0.5f) : Color.White)).Simplify());
        var twin = form.Dyed(Cloth(new(0.8f, 0.4f, 0)))!;

        foreach (var look in new[] { twin, twin.Simpler! })
            foreach (var corner in look.Corners.ToArray())
                Assert.Equal(corner.Position.X > 0 ? 0.4f : 0.8f, corner.Color.R, 0.001f);
        Assert.Null(form.Dyed(Cloth(Color.White).Scale(2)));

        static MeshSketch Cloth(Color dye) => MeshSketch.Sphere(0.3f, 24, 16).Paint(dye);
    }
}

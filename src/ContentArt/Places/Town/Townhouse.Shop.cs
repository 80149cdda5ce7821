/*
 * Builds the ground storey, from the plinth to the lanterns over the street. Make calls Ground
 * before anything else; Ground sets the walls back by Room and lets Inside, Counter, Lintel and
 * Curtain fill the open space before them. These share Front, the plane of the house's face, and
 * Lamp, from which the light on walls and goods is measured. They return sketches in the house's
 * coordinates, whereas KeepersLamp and Stores are built around 0 and moved by Inside. The order of
 * calls in Ground matters, since the paper windows draw from the house's chance, and by night
 * Lanterns records its lights.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The shop of a house, with its lit room and heaps of goods.</summary>
sealed partial record Townhouse
{
    /// <summary>Metres that the counter juts out of the front.</summary>
    public const float CounterReach = 0.66f;

    /// <summary>Metres from the shop's front to its back wall, and the height of its floor.</summary>
    const float Room = 1.9f, Floor = 0.215f;

    /// <summary>The height at which the lintel begins, and its own height, in metres.</summary>
    const float LintelFoot = Shop - 0.62f, LintelHigh = 0.44f;

    /// <summary>
    /// The house is centred on z = 0, so its face lies half its depth before the middle.
    /// </summary>
    float Front => Depth / 2;

    /// <summary>The place of the keeper's lamp, a little left of the middle.</summary>
    Vector3 Lamp => new(-Width * 0.12f, 2.02f, Front - 0.85f);

    MeshSketch Ground()
    {
        // The closed rear part is Depth - Room deep and moved back by Room / 2, so its front wall
        // ends exactly at back: a Depth of 7 puts the face at 3.5 and this wall at 1.6.
        var back = Front - Room;
        var shop = House.Base(Width + 0.3f, Depth + 0.5f, 0.16f)
            .Add(House.Walls(Width, Depth - Room, 0, Shop, Stuff.Plaster, Walls).Move(0, 0, -Room / 2).Paint(corner => Worn(corner)))
            .Add(MeshSketch.Box(Width + 0.2f, 0.3f, Depth + 0.4f).Move(0, Shop - 0.05f, 0).Of(Stuff.Wood, dark));
        foreach (var side in new[] { -1, 1 }) shop.Add(MeshSketch.Box(0.2f, Shop, Room)
            .Move(side * (Width / 2 - 0.1f), Shop / 2, Front - Room / 2).Of(Stuff.Wood, dark));
        // Paper stands upright and looks to +z. It is therefore built at half the width, turned to
        // the house's sides, and only then moved along z; moving it first would swing that shift
        // round to x.
        foreach (var turn in new[] { 90, 270 })
            shop.Add(Paper(0, Room / 2 - 0.3f, 0.95f, 2.5f, Width / 2 + 0.02f).Turn(Vector3.UnitY, turn).Move(0, 0, Front - Room / 2));
        foreach (var turn in new[] { 90, 270 }) shop.Add(Flank(Depth - Room, Width / 2).Turn(Vector3.UnitY, turn).Move(0, 0, -Room / 2));
        // The lanterns hang before the balcony's edge, and fewer of them by day: a Width of 7
        // gives 3 by day and 4 by night, as the cast cuts off the fraction.
        return shop.Add(Inside(back)).Add(Counter()).Add(Lintel()).Add(Curtain())
            .Add(Lanterns(Width + 0.6f, (int)(Width / (IsByDay ? 2.2f : 1.6f)), Shop - 0.05f, Front + Balcony))
            .Add(Sign().Move(Width / 2 + 0.1f, Shop - 0.2f, Front + 0.5f)).Add(Belongings());
    }

    /// <summary>The furniture of the shop's room, in the light of the keeper's lamp.</summary>
    MeshSketch Inside(float back)
    {
        const float Chest = 1.36f;
        var (inner, wall) = (Width - 0.4f, new MeshSketch());
        // Rounding keeps the panels near 1.15 wide while they fill the wall without a rest: a
        // Width of 6 leaves 5.6, which makes 5 panels of 1.12.
        var panels = (int)MathF.Round(inner / 1.15f);
        for (var panel = 0; panel < panels; panel++)
        {
            var (middle, wide) = (((panel + 0.5f) / panels - 0.5f) * inner, inner / panels);
            wall.Add(Board(wide, Chest - Floor).Of(Craft.Drawers).Move(middle, (Floor + Chest) / 2, back + 0.04f))
                .Add(Board(wide, Shop - Chest).Of(Craft.Screen).Move(middle, (Chest + Shop) / 2, back + 0.04f));
        }
        // The mats begin at the back wall and reach 0.2 beyond the front, where the counter
        // stands.
        for (var mat = 0; mat < panels; mat++)
            wall.Add(MeshSketch.Plate(inner / panels, Room + 0.2f, 1, 2).Of(Craft.Mat)
                .Move(((mat + 0.5f) / panels - 0.5f) * inner, Floor, back + Room / 2 + 0.1f));
        // The light is measured from the lamp in the house's coordinates, so the parts must have
        // been moved to their places before they are painted. The colour is set outright here,
        // without regard to what the corner had. Surfaces that face upwards, such as the mats, get
        // a slightly warmer tint.
        wall.Cover(Crafts.Lamplit).Paint(corner => Lamplight(corner.Position) * (corner.Normal.Y > 0.5f ? new Color(1.05f, 1, 0.95f) : Color.White));

        // The goods are kept apart from the walls because their own colours must survive: below,
        // the light is multiplied with corner.Color.
        var store = new MeshSketch();
        foreach (var x in new[] { -0.42f, -0.14f, 0.14f, 0.42f })
            store.Add(Post(x * Width, Floor, Shop - 0.2f, back + 0.20f, 0.11f, Stuff.Lacquer, lacquer));
        // The boards are 0.06 thick, so their upper faces lie at 1.43 and 2.17, the heights at
        // which the heap and the stores are set down.
        foreach (var (y, deep) in new[] { (1.40f, 0.5f), (2.14f, 0.4f) })
            store.Add(MeshSketch.Box(Width * 0.86f, 0.06f, deep).Move(0, y, back + 0.3f).Of(Stuff.Wood, new(1.2f, 0.95f, 0.8f)));
        store.Add(Sells.Heap(Width * 0.64f).Scale(1.2f, 0.98f, 0.55f).Move(0, 1.43f, back + 0.32f))
            .Add(Stores(Width * 0.8f).Move(0, 2.17f, back + 0.3f));
        // The bounds of Ease.Step are given from far to near, so the brighter colour belongs to
        // goods 0.8 m from the lamp and the dimmer one to those at 3.6 m. The lamp is added after
        // the painting and keeps its own colours.
        return wall.Add(Wares.Seen(store).Paint(corner => corner.Color * Color.Lerp(new(1.3f, 1, 0.8f),
                IsByDay ? new(3.9f, 2.8f, 1.8f) : new(2.1f, 1.6f, 1.1f), Ease.Step(3.6f, 0.8f, Vector3.Distance(corner.Position, Lamp)))))
            .Add(KeepersLamp().Move(Lamp));

        // A plate lies flat, as the mats do; the turn stands it upright.
        static MeshSketch Board(float wide, float high) =>
            MeshSketch.Plate(wide, high, 2, 2).Turn(Vector3.UnitX, 90);
    }

    /// <summary>The colour of white in the lamp's light: golden beside it, dusky in the corners.</summary>
    Color Lamplight(Vector3 at)
    {
        // Dividing x by 1.5 makes the pool of light wider than high: 1.5 m to the side counts as
        // much as 1 m up or down. Depth is left out, so z has no effect on the colour.
        var away = new Vector2((at.X - Lamp.X) / 1.5f, at.Y - Lamp.Y).Length();
        return Color.Lerp(new(1.75f, 1.36f, 0.88f), new(0.92f, 0.60f, 0.40f), Ease.Step(0.2f, 2.4f, away));
    }

    /// <summary>
    /// The lamp's middle is at 0, the point that Inside moves to Lamp. Its cord ends 1.1 above
    /// that, at 3.12 in the house, which is within the beam over the shop, whose underside is at
    /// 3.0.
    /// </summary>
    static MeshSketch KeepersLamp()
    {
        var brass = MeshSketch.Lathe([new(0.15f, 0.19f), new(0.20f, 0.21f), new(0.05f, 0.30f), new(0.02f, 0.34f)], 8)
            .Add(MeshSketch.Lathe([new(0.05f, -0.26f), new(0.15f, -0.21f), new(0.16f, -0.17f)], 8)).Of(Stuff.Plain, gold)
            .Add(Post(0, 0.3f, 0.8f, 0, 0.02f, Stuff.Wood, dark))
            .Add(MeshSketch.Cone(0.035f, 0.24f, 4).Turn(Vector3.UnitX, 180).Move(0, -0.26f, 0).Of(Stuff.Cloth, new(0.80f, 0.14f, 0.10f)));
        return brass.Add(MeshSketch.Lathe([new(0.14f, -0.19f), new(0.22f, -0.07f), new(0.22f, 0.08f), new(0.14f, 0.20f)], 10).Smooth(90)
            .Of(Stuff.Plain).Cover(Grotto.Shining)
            .Paint(static corner => Color.Lerp(new(2f, 1.65f, 1.05f), new(1.5f, 0.82f, 0.36f), MathF.Abs(corner.Position.Y) / 0.2f)));
    }

    /// <summary>A counter, and a thing beside it that tells from afar what is sold here.</summary>
    MeshSketch Counter()
    {
        const float Table = 0.80f, Apron = 0.2f;
        // The counter reaches from -0.43 to 0.19 of the width, which leaves the right side free
        // for the entry and its step, from 0.22 to 0.47.
        var (wide, left) = (Width * 0.62f, -Width * 0.12f);
        // The table top is 0.92 deep around Front + 0.2 and so ends at Front + 0.66. CounterReach
        // states the same number and must follow when this is changed.
        var counter = MeshSketch.Box(wide, Table - 0.04f, 0.8f).Of(Craft.Planks).Move(left, Table / 2, Front + 0.2f)
            .Add(MeshSketch.Box(wide + 0.14f, 0.06f, 0.92f).Move(left, Table, Front + 0.2f).Of(Stuff.Wood, new(1.3f, 1.15f, 1)))
            .Add(Crafts.Hangings(wide - 0.2f, Table - Apron - 0.1f, Silk).Move(left, (Table - Apron + 0.06f) / 2, Front + 0.62f))
            .Add(Crafts.Carved(wide, Apron).Move(left, Table - 0.03f - Apron / 2, Front + 0.65f))
            .Add(Sells.Heap(wide).Scale(1, 1, 0.85f).Move(left, Table + 0.02f, Front + 0.2f));
        var (entry, step) = (Width * 0.345f, Width * 0.25f);
        counter.Add(MeshSketch.Box(step, 0.12f, 0.42f).Move(entry, 0.05f, Front + 0.44f).Of(Stuff.Masonry, new(1.1f, 1.06f, 1)));
        return Sells is Ware.Fruit or Ware.Spices ? counter                         // nobody would know a single one
            : counter.Add(Sells.Hanging(0.3f).Scale(1.35f).Move(Width / 2 - 0.55f, LintelFoot + 0.02f, Front + 0.16f));
    }

    MeshSketch Lintel()
    {
        const float Reach = 0.62f, Drop = 0.46f;
        var (inner, near) = (Width - 0.16f, Front + 0.12f);
        var lintel = MeshSketch.Box(inner, LintelHigh, 0.16f).Move(0, LintelFoot + LintelHigh / 2, near - 0.09f).Of(Stuff.Wood, dark)
            .Add(Crafts.Carved(inner, LintelHigh).Move(0, LintelFoot + LintelHigh / 2, near));
        // Two posts stand at the ends, and the third at 0.215 of the width, between the counter
        // and the entry.
        foreach (var post in new[] { -Width / 2 + 0.12f, Width * 0.215f, Width / 2 - 0.12f })
        {
            lintel.Add(Post(post, 0.1f, Shop - 0.2f, near - 0.02f, 0.19f, Stuff.Lacquer, lacquer))
                .Add(MeshSketch.Box(0.30f, 0.16f, 0.30f).Move(post, 0.18f, near - 0.02f).Of(Stuff.Plaster, new(0.70f, 0.68f, 0.64f)))
                .Add(MeshSketch.Box(0.21f, 0.06f, 0.21f).Move(post, LintelFoot - Drop - 0.04f, near - 0.02f).Of(Stuff.Plain, gold));
            // A bracket is left out where its tip would pass the house's side. With a Width of 6
            // the right post stands at 2.88: a tip at 3.50 is dropped and one at 2.26 stays, so
            // the end posts carry one bracket and the middle post two.
            foreach (var side in new[] { -1, 1 })
                if (MathF.Abs(post + side * Reach) < Width / 2)
                {
                    Vector3 corner = new(post, LintelFoot, near + 0.07f), down = new(0, -Drop, 0), along = new(side * Reach, 0, 0);
                    // The third corner lies nearer to the post than the straight line between the
                    // tips, which hollows the bracket's lower edge.
                    var bracket = new MeshSketch().Quad(corner, corner + down, corner + 0.42f * along + 0.36f * down, corner + along);
                    // With side at -1 the corners run the other way round, so the quad is flipped
                    // to face the street as well.
                    lintel.Add((side > 0 ? bracket : bracket.Flip()).Flat().Of(Craft.Carving, new(1.25f, 1.2f, 1.15f)).Line());
                }
        }
        return lintel;
    }

    MeshSketch Curtain()
    {
        const int Cloths = 7, Folds = 3;
        var curtain = new MeshSketch();
        for (var cloth = 0; cloth < Cloths; cloth++)
        {
            var (from, to) = (Across(cloth) + 0.03f, Across(cloth + 1) - 0.03f);
            // Hem and wind vary by the cloth's index, without a draw from chance: the drop lies
            // between 0.42 and 0.49, and the hem is blown out by 0, 0.10 or 0.05.
            var (hem, blown) = (LintelFoot - 0.42f - 0.07f * (cloth * 3 % 4) / 3, 0.05f * (cloth * 5 % 3));
            var sheet = new MeshSketch();
            for (var fold = 0; fold < Folds; fold++) sheet.Quad(At(fold, hem), At(fold + 1, hem), At(fold + 1, LintelFoot), At(fold, LintelFoot));
            var dye = cloth % 2 == 0 ? Silk * new Color(1.25f, 1.25f, 1.25f) : Color.Lerp(Silk, Color.White, 0.7f);
            curtain.Add(sheet.Flat().Of(Craft.Folds, dye).Line());

            Vector3 At(int fold, float y)
            {
                // This is 0 at the lintel and 1 at the hem, so the upper edge stays straight while
                // wind and folds grow downwards.
                var loose = (LintelFoot - y) / (LintelFoot - hem);
                return new(Ease.Mix(from, to, fold / (float)Folds), y, Front - 0.05f + loose * (blown + 0.06f * (fold % 2)));
            }
        }
        return curtain;

        float Across(int cloth) => (cloth / (float)Cloths - 0.5f) * (Width - 0.4f);
    }

    /// <summary>Boxes, jars and rolls on a high shelf.</summary>
    MeshSketch Stores(float wide)
    {
        var stores = new MeshSketch();
        // Seed chooses where the row of goods begins, and x moves on in the body by the size of
        // the thing just placed. With i = 4 the size is 0.15, the thing a lacquered box 0.27 wide,
        // and the next one stands 0.46 further.
        for (var (x, i) = (-wide / 2 + 0.2f, Seed); x < wide / 2 - 0.2f; i++)
        {
            var size = 0.15f + 0.05f * (i * 5 % 4);
            stores.Add(i % 3 == 0
                ? MeshSketch.Lathe([new(0.5f, 0), new(0.95f, 0.8f), new(0.8f, 1.5f), new(0.4f, 1.8f)], 6).Scale(size).Move(x, 0, 0)
                    .Of(Stuff.Plain, i % 2 == 0 ? new(0.34f, 0.48f, 0.56f) : new(0.58f, 0.34f, 0.22f))
                : MeshSketch.Box(1.8f * size, 1.2f * size + 0.1f * (i % 2), 0.3f).Move(x, 0.6f * size + 0.05f * (i % 2), 0)
                    .Of(Stuff.Wood, i % 3 == 1 ? lacquer : new(1.3f, 1.15f, 1)));
            x += 2 * size + 0.16f + 0.16f * (i % 2);
        }
        return stores;
    }
}

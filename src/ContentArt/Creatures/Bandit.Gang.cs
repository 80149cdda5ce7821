/*
 * Dresses the chief and the masked swordsman of a gang, each as one mesh to which head, hair,
 * clothes, plunder and weapon are added in turn. Make mixes the dyes and calls Chief for fellow 0
 * and Masked for fellow 1, from several threads at once. The static figure, tailor and head are
 * shared by all these calls, so nothing here may change them.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

static partial class Bandit
{
    /// <summary>
    /// Must stay above the other fields: static fields are filled in the order of the text, and
    /// tailor, head and skin are made from this one.
    /// </summary>
    static readonly Figure man = Figure.Man;
    static readonly Tailor tailor = new(man);
    static readonly Head head = new(man, Home);
    static readonly Color skin = PeopleModels.Skin(man), lacquer = Dyes.Hex("9A2A1E");

    /// <summary>The chief's dress: a wolf's head over his own, and an officer's lacquer on one shoulder.</summary>
    static MeshSketch Chief(Dyes dyes)
    {
        var plunder = new Plunder(dyes);
        var robe = new Robe(0, Deep, Light, Leather, Leather, Gold, Sleeve.Wrapped, 0.90f, Shoulder: Shoulder.FurCollar,
            Chest: Chest.Plates);
        return head.Build(1, skin).Add(new Hair(man, head).Covered(isLong: true)).Add(WolfHood.Worn)
            .Add(robe.Make(tailor, dyes, skin)).Add(new Legwear(0, Black, 1.25f, Footwear.Greaves, Leather, Iron).Make(tailor, dyes, skin))
            .Add(plunder.ShoulderShield(lacquer)).Add(plunder.Rags(-0.40f, 0.40f, 0.42f, 0.030f, dyes.Tribe))
            .Add(plunder.Rags(0.36f, 0.64f, 0.56f, 0.020f, dyes.Deep))
            .Add(new Weapon(man, tribe: 1, kind: 2).Make(4, dyes));
    }

    /// <summary>The dress of the masked swordsman: a demon's mask, and brocade that was somebody else's.</summary>
    static MeshSketch Masked(Dyes dyes)
    {
        var plunder = new Plunder(dyes);
        var robe = new Robe(0, Deep, Light, Tribe, Hemp, Deep, Sleeve.Wrapped, 0.90f, Pattern.Brocade);
        // The mask is one mesh for all gangs, so each swordsman takes a copy; later steps may then
        // change his without touching another's.
        return head.Build(2, skin).Add(new Hair(man, head).Covered(isLong: true)).Add(demon.Value.Copy())
            .Add(robe.Make(tailor, dyes, skin)).Add(new Legwear(0, Black, 1.4f, Footwear.Wraps, Black, Light).Make(tailor, dyes, skin))
            .Add(plunder.Cloak(dyes.Tribe)).Add(plunder.Bandages(dyes.Light)).Add(plunder.Rags(-0.42f, 0.42f, 0.50f, 0.026f, dyes.Deep))
            .Add(plunder.Rags(0.38f, 0.62f, 0.60f, 0.018f, dyes.Light))
            .Add(new Weapon(man, tribe: 1, kind: 2).Make(2, dyes));
    }
}

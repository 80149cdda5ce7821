/*
 * Checks how numbers become bundle and asset names, and what the loaders return when an asset is
 * missing. Offer fills the shared bundle dictionary with small packed bundles, and the tests then
 * call AssetLoad, PlayerActor.GetMotionName or S03_DATA_OBJECT and compare the names or instances
 * they get. Bundles, clips, atlases and map textures are kept in shared objects that outlive a
 * single test, so a test that needs an empty store clears it first.
 */
namespace Vantor.Game.Tests;

public sealed class AssetLoadTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    static Dictionary<string, Bundle> Bundles => S01_GLOBAL_OBJECT.Instance.New_AssetBundles;

    /// <summary>Bundles that hold an empty object for each name.</summary>
    static void Offer(params string[] assets)
    {
        // Assets left from an earlier case could satisfy a lookup that is meant to find nothing.
        Bundles.Clear();
        // Assets are grouped by the part before the slash because each bundle is stored whole
        // under its key; packing them singly would keep only the last one.
        foreach (var bundle in assets.Select(static path => path.Split('/')).GroupBy(static path => path[0]))
            Bundles[bundle.Key] = Bundle.Open(bundle.Key,
                TestBundle.Pack([.. bundle.Select(static path => (path[1] + ".xml", $"<Object Name=\"{path[1]}\"/>"))]));
    }

    [Theory]
    [InlineData("c_002_001_skin/C_002_001_003_045.prefab", 2, 1, 0, 3, 45)]
    [InlineData("c_002_001_001_skin/C_002_001_001_003_045.prefab", 2, 1, 1, 3, 45)]
    [InlineData("c_002_001_skin/C_002_001_003_045.prefab", 2, 1, 1, 3, 45)]           // a vagabond without clothes of his own
    [InlineData("c_002_001_001_skin/C_002_001_001_003_045.prefab", 2, 1, 0, 3, 45, false)]
    public void Vagabonds_wear_their_own_clothes_or_those_of_all(string asset, int tribe, int gender, int vagabond, int part,
        int model, bool isFound = true)
    {
        Offer(asset);
        // The fallback works one way: vagabond 1 gets the common clothes when his own are missing,
        // but vagabond 0 gets null when only a vagabond's exist.
        Assert.Equal(isFound ? asset.Split('/')[1] : null, AssetLoad.CharacterSkinLoad(tribe, gender, vagabond, part, model)?.Name);
    }

    [Theory]
    [InlineData(6, "M_1000_029_OBJECT.prefab")]
    [InlineData(7, "M_1000_029_OBJECT.prefab")]
    [InlineData(8, "M_1000_029_OBJECT_2.prefab")]
    public void Those_of_a_pack_look_different_as_far_as_there_are_looks(int number, string model)
    {
        // Look 29 comes only plain and as _2, so 6 and 7 both end at the plain model and 8 gets
        // the other.
        Offer("m1000/M_1000_000_OBJECT.prefab", "m1000/M_1000_029_OBJECT.prefab", "m1000/M_1000_029_OBJECT_2.prefab");
        Assert.Equal(model, AssetLoad.MonsterSkinLoad(1000, 29, number)?.Name);
    }

    [Fact]
    public void Names_follow_from_numbers()
    {
        Offer("m1000/M_1000_000_OBJECT.prefab", "b13/B_003_G_002.prefab", "b14/02_04_01", "c_001_001_effect/007.prefab",
            "c_001_001_effect/107_001_000_002.prefab", "common_effect/Weapon_FX_C002_003_005.prefab",
            "common_effect/Weapon_FX_C002_003_005_001.prefab");
        Assert.NotNull(AssetLoad.MonsterSkinLoad(1000));
        Assert.NotNull(AssetLoad.AnimalSkinLoad(3, 2));
        // The order of numbers differs by kind: 4, 2, 1 is found as 02_04_01 in b14, while 3, 2
        // above is B_003_G_002 in b13.
        Assert.NotNull(AssetLoad.AnimalSaddleSkinLoad(4, 2, 1));
        Assert.NotNull(AssetLoad.CharacterEffectLoad(1, 1, 7, isVagabond: false));
        // Effects have no such fallback as clothes: the common one exists, yet a vagabond gets
        // null.
        Assert.Null(AssetLoad.CharacterEffectLoad(1, 1, 7, isVagabond: true));
        Assert.NotNull(AssetLoad.RidingCharSkillEffectLoad(121, 1, 2, 0));
        Assert.Null(AssetLoad.RidingCharSkillEffectLoad(122, 1, 2, 0));
        // CreateWeaponEffect returns a copy, as the name shows, while WeaponEffectLoad returns the
        // prefab itself. Vagabond 1 adds _001, and weapon 9 appears in neither name.
        Assert.Equal("Weapon_FX_C002_003_005.prefab copy",
            AssetLoad.CreateWeaponEffect(2, 3, weaponEffectID: 5, weaponID: 9, vagabond: 0, attachParts: 1)?.Name);
        Assert.Equal("Weapon_FX_C002_003_005_001.prefab",
            AssetLoad.WeaponEffectLoad(2, 3, weaponID: 9, weaponEffectID: 5, vagabond: 1, attachParts: 1)?.Name);
    }

    [Theory]
    [InlineData(2, 0, 0, "A_002")]
    [InlineData(39, 0, 0, "A_039")]
    [InlineData(39, 0, 3, "A_02_01_001_003")]
    [InlineData(121, 2, 3, "A_02_01_004_003")]
    [InlineData(124, 3, 3, "A_02_01_009")]
    [InlineData(125, 3, 3, "A_02_01_010")]
    public void Motions_on_an_animal_have_names_of_their_own(int motion, int weapon, int vehicle, string clip)
    {
        // On foot the name is just the motion in three digits. With vehicle 3 it starts with
        // 02_01, from the first two arguments, and 39 ends in the vehicle's 003, which 124 and 125
        // leave out.
        Assert.Equal(clip, PlayerActor.GetMotionName(2, 1, motion, weapon, vehicle));
    }

    [Fact]
    public void Motions_are_loaded_once_and_missing_ones_are_looked_for_again()
    {
        S03_DATA_OBJECT.Dic_ActorAni.Clear();
        Assert.Null(S03_DATA_OBJECT.GET_CHARACTER_ANIM_CLIP(1, 0, 15, 3, 2));
        // A miss must leave no entry behind, or the clip would stay missing after its bundle
        // arrives.
        Assert.Empty(S03_DATA_OBJECT.Dic_ActorAni);

        Bundles["c_001_000_motion"] = Bundle.Open("c_001_000_motion", TestBundle.Pack(("A_015.anim.xml", "<MotionClip/>")));
        var clip = S03_DATA_OBJECT.GET_CHARACTER_ANIM_CLIP(1, 0, 15, 3, 2);
        Assert.NotNull(clip);
        // The key strings the arguments together with the motion in three digits: 1, 0, 015, 3, 2
        // gives 1001532.
        Assert.Same(clip, S03_DATA_OBJECT.Dic_ActorAni[1001532]);
        // With the bundles gone, only the dictionary can still supply the clip.
        Bundles.Clear();
        Assert.Same(clip, S03_DATA_OBJECT.GET_CHARACTER_ANIM_CLIP(1, 0, 15, 3, 2));
    }

    [Fact]
    public void Atlases_stay_and_are_found_by_a_part_of_their_name()
    {
        Bundles["uiprefab"] = Bundle.Open("uiprefab", TestBundle.Pack(("CLOTHAtlas.prefab.xml", "<Atlas/>"), ("SkillIcon.prefab.xml", "<Atlas/>")));
        var cloth = AssetLoad.GetAtlasPrefab("CLOTHAtlas");
        Assert.NotNull(cloth);
        Assert.Null(AssetLoad.GetAtlasPrefab("None"));
        Scenes.Define(SceneObject.NewTemplate("NEXT"));
        Scenes.Load("NEXT");
        host.Step(2);
        // The atlas has to outlive the change of scene, and CLOTH alone is enough to find it.
        Assert.Same(cloth, AssetLoad.GetAtlasPrefab("CLOTH"));

        var slots = S01_GLOBAL_OBJECT.Instance.mUI_ATLAS;
        // With every slot from 1 on taken, an atlas not loaded before gets null even though its
        // bundle holds it.
        for (var i = 1; i < slots.Length; i++) slots[i] = new SceneObject("full");
        Assert.Null(AssetLoad.GetAtlasPrefab("SkillIcon"));
    }

    [Fact]
    public void Zones_without_a_map_show_the_first_one()
    {
        Assert.Null(AssetLoad.GetMapTexture(7));                     // not even the first one is there
        var first = S01_GLOBAL_OBJECT.Instance.mMap_Textures[1] = new Texture(1, 1);
        Assert.Same(first, AssetLoad.GetMapTexture(7));
        // The substitute is also stored in slot 7, so the zone keeps the first map from then on.
        Assert.Same(first, S01_GLOBAL_OBJECT.Instance.mMap_Textures[7]);
        Assert.Same(first, new ZONE_DATA { mResourceIndex = 8 }.GetMapTexture());
    }
}

/*
 * Checks animals, their gear and the robbers by their bones. One test plays a gait on a puppet and
 * follows its toes; the others make glTF models, read them back through Read and compare the names
 * of nodes.
 */
using SharpGLTF.Schema2;
using SharpGLTF.Validation;
using Vantor.ContentArt.Creatures;

namespace Vantor.ContentBuilder.Tests.Creatures;

public class CreatureTests
{
    /// <summary>
    /// A gallop leaves the ground for a while, but a paw that stands must stay where it is in the world.
    /// </summary>
    [Fact]
    public void Paws_do_not_slide_at_the_speeds_of_the_game()
    {
        // Young animals are tried at 3 and 5 m/s with BeastGait, and a version with a height of
        // 1.65 at 13 m/s with the gallop.
        foreach (var breed in Breeds.Souls)
            foreach (var (beast, speed) in new[] { (new Beast(breed.Young), 3f), (new Beast(breed.Young), 5f),
                (new Beast(breed with { Height = 1.65f }), 13f) })
            {
                var motion = speed == 13 ? SoulAnimals.Gallop(beast) : BeastGait.At(beast, speed);
                var puppet = new BeastPuppet(beast);
                foreach (var toes in new[] { "L Fore Toes", "R Fore Toes", "L Hind Toes", "R Hind Toes" })
                {
                    // NaN in before means that the paw was in the air at the last sample, so a
                    // landing is not compared with the step before it.
                    var (bone, stands, before) = (beast.Rig[toes], 0, float.NaN);
                    for (var time = 0f; time < motion.Length; time += 1 / 240f)
                    {
                        puppet.Take(motion.At(time));
                        // Low means less than 0.0001 above the joint's place in the rig.
                        var isLow = puppet.Joints[bone].Y < beast.Rig.Joint(bone).Y + 1e-4f;
                        // The motion runs on the spot, so the way of the animal is added. At 5 m/s
                        // a standing paw slips back by 5 / 240, about 0.021, from one sample to
                        // the next, and speed * time grows by as much: the sum stays the same.
                        var place = isLow ? puppet.Joints[bone].Z + speed * time : float.NaN;
                        if (isLow && !float.IsNaN(before)) Assert.Equal(before, place, 0.01f * beast.Height);
                        (before, stands) = (place, stands + (isLow ? 1 : 0));
                    }
                    // Without this, a paw that never touches the ground would pass, as nothing
                    // would be compared.
                    Assert.True(stands > 10, $"{breed.Name} never stands on its {toes} at {speed} m/s");
                }
            }
    }

    /// <summary>What is worn finds its bones by name on the animal that wears it.</summary>
    [Fact]
    public void Gear_fits_the_bones_of_its_animal()
    {
        var beast = new Beast(Breeds.Stag with { Height = 1.65f });
        var bones = Read(beast.File(beast.Model())).LogicalNodes.Select(node => node.Name).ToHashSet();
        // The gear is a model of its own with a skin. A joint whose name the animal lacks would
        // have nothing to follow.
        var gear = Read(beast.File(new Saddler(beast, beast.Shape(), new(0, 1.7f, 0)).Dress(tribe: 2)));
        Assert.All(gear.LogicalSkins.Single().Joints, bone => Assert.Contains(bone.Name, bones));
    }

    /// <summary>A motion finds a bone by the names of all nodes above it. Who has others there stands with his arms held out.</summary>
    [Fact]
    public void All_robbers_of_a_gang_can_take_the_motions_that_they_share()
    {
        var folder = Directory.CreateTempSubdirectory("vantor-robbers-").FullName;
        try
        {
            Bandit.Make(new(folder, folder, folder), "m003");
            var files = Directory.GetFiles(folder, "*.glb.br", SearchOption.AllDirectories);
            // Fails too if no robber was written at all.
            Assert.Single(files.Select(WayToHips).Distinct());
        }
        finally { Directory.Delete(folder, recursive: true); }

        static string WayToHips(string file)
        {
            // Climbs from the parent of Bip01 and leaves out the topmost node, whose name may
            // differ. With A above B above C above Bip01 the way is "C/B/".
            var way = "";
            for (var node = Read(PackedFile.Read(file)).LogicalNodes.First(static node =>
                node.Name == "Bip01").VisualParent; node?.VisualParent is not null; node = node.VisualParent) way += node.Name + "/";
            return way;
        }
    }

    /// <summary>
    /// Files that a model refers to are answered with no bytes, and validation is skipped, since
    /// only nodes and skins matter here.
    /// </summary>
    static ModelRoot Read(byte[] file) => ReadContext.Create(_ => Array.Empty<byte>())
        .WithSettingsFrom(new() { Validation = ValidationMode.Skip }).ReadSchema2(new MemoryStream(file));
}

/*
 * Checks how the options packed into a costume's experience and safeData numbers decide whether it
 * can be combined, and how their count picks the slot background and smoke colour. The answers
 * come from UtilitySetting, with 6190 as the costume throughout.
 */
namespace Vantor.Game.Tests;

public sealed class CostumeTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// In these rows a costume with no counting option or with two can be combined, and one with a
    /// single option cannot. The two may lie in the same number or be spread over both.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(100_000_000, 0, false)]                               // attack power
    [InlineData(3_000_000, 0, true)]                                  // life of a third grade counts for nothing
    [InlineData(10_000, 0, false)]
    [InlineData(100_010_000, 0, true)]
    [InlineData(100_000_000, 100_000_000, true)]                      // with critical blows
    [InlineData(0, 1_000_000, false)]
    public void Options_of_one_kind_are_not_combined(int experience, int safeData, bool isCombined) =>
        Assert.Equal(isCombined, UtilitySetting.IsCombineCostume(6190, experience, safeData));

    /// <summary>
    /// The rows carry one, two and three options, one for each digit that is not zero.
    /// </summary>
    [Theory]
    [InlineData(100_000_000, "UI_SLOT_ITEM01", 116, 116, 116)]
    [InlineData(110_000_000, "UI_SLOT_ITEM03", 181, 121, 0)]
    [InlineData(110_010_000, "UI_SLOT_ITEM04", 227, 0, 197)]
    public void Costumes_show_how_many_options_they_have(int experience, string background, byte red, byte green, byte blue)
    {
        var (slot, smoke) = (new SceneObject("Slot").Add<Sprite>(), new SceneObject("Smoke").Add<Sprite>());
        slot.Atlas = new SceneObject("Atlas").Add<Atlas>();
        // Switched off first, so that finding it active below proves that the colouring call also
        // shows the smoke.
        smoke.Object.IsActive = false;
        UtilitySetting.SetCostumeGradeBgSpr(slot, 6190, experience, 0);
        UtilitySetting.SetCostumeGradeSmokeBgColor(smoke, 6190, experience, 0);
        Assert.Equal((background, Color.FromBytes(red, green, blue), true), (slot.SpriteName, smoke.Color, smoke.Object.IsActive));
    }
}

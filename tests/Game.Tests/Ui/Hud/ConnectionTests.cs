/*
 * A temporary folder plays the part of the machine's power folder, and the status sign has to turn
 * its batteries into a text, a fill and a colour. Each case gets its own folder and host, and the
 * host is disposed before the folder is deleted.
 */
namespace Vantor.Game.Tests;

public sealed class ConnectionTests : IDisposable
{
    readonly string power = Directory.CreateTempSubdirectory("vantor-power-").FullName;
    readonly TestHost host;

    public ConnectionTests() => host = new(platform: new PlatformServices { PowerFolder = power });

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(power, recursive: true);
    }

    /// <summary>
    /// Several batteries are averaged: (14 + 100) / 2 = 57. A battery without a capacity file is
    /// left out, not counted as zero, and with no battery at all the gauge is full.
    /// </summary>
    [Theory]
    [InlineData("27%", 0.27f, "27\n")]
    [InlineData("57%", 0.57f, "14\n", "100\n")]
    [InlineData("27%", 0.27f, null, "27\n")]                             // the first one was taken out
    [InlineData("100%", 1)]
    public void The_gauge_shows_how_full_the_machines_batteries_are(string text, float fill, params string?[] capacities)
    {
        // This neighbour is no battery and must not change the result.
        Directory.CreateDirectory(Path.Combine(power, "AC"));
        foreach (var (i, capacity) in capacities.Index())
        {
            var battery = Directory.CreateDirectory(Path.Combine(power, $"BAT{i}")).FullName;
            if (capacity is not null) File.WriteAllText(Path.Combine(battery, "capacity"), capacity);
        }
        var status = new SceneObject("Status").Add<UIInGameInternetStatus>();
        (status.LBInterNetStatus, status.SPBatteryStatus) = (new SceneObject("Text").Add<Label>(), new SceneObject("Fill").Add<Sprite>());
        host.Step(2);
        Assert.Equal((text, fill), (status.LBInterNetStatus.Text, status.SPBatteryStatus.FillAmount));
        Assert.Equal(fill < 0.3f, status.SPBatteryStatus.Color == Color.Red);
    }
}

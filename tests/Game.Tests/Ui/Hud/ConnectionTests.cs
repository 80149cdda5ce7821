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

    [Theory]
    [InlineData("27\n", "27%", 0.27f)]
    [InlineData("100\n", "100%", 1)]
    [InlineData(null, "100%", 1)]                                        // it has no battery
    public void The_gauge_shows_how_full_the_machines_battery_is(string? capacity, string text, float fill)
    {
        if (capacity is not null)
            File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(power, "BAT0")).FullName, "capacity"), capacity);
        var status = new SceneObject("Status").Add<UIInGameInternetStatus>();
        (status.LBInterNetStatus, status.SPBatteryStatus) = (new SceneObject("Text").Add<Label>(), new SceneObject("Fill").Add<Sprite>());
        host.Step(2);
        Assert.Equal((text, fill), (status.LBInterNetStatus.Text, status.SPBatteryStatus.FillAmount));
        Assert.Equal(fill < 0.3f, status.SPBatteryStatus.Color == Color.Red);
    }
}

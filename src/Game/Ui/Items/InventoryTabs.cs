namespace Vantor.Game;

/// <summary>The four tabs over lists of things. Their buttons have a number in their names, from 1.</summary>
static class InventoryTabs
{
    /// <returns>The tab of a button, from 0; the first one for a button without a number.</returns>
    public static int TabOf(SceneObject button)
    {
        for (var tab = 0; tab < 4; tab++)
            if (button.Name.Contains((char)('1' + tab))) return tab;
        return 0;
    }

    public static void Light(int tab, Sprite?[] grounds, Label?[] captions)
    {
        for (var i = 0; i < grounds.Length; i++) grounds[i]?.SpriteName = i == tab ? "UI_IMG_TAP_BG_ON" : "UI_IMG_TAP_BG_OFF";
        for (var i = 0; i < captions.Length; i++) captions[i]?.Color = i == tab ? Color.White : Color.FromBytes(128, 121, 141, 255);
    }
}

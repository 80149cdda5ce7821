/*
 * Shows one of four background pictures, chosen by ChangeBgTexture, which loads a picture on its
 * first use and keeps it in tex for the next.
 */
namespace Vantor.Game;

/// <summary>The land in the mist behind signing in and choosing a server, at one of four hours.</summary>
public sealed class BGPanelUI : UIObj
{
    public const int Max_Bg_Tex_Length = 4;

    /// <summary>
    /// Needs Max_Bg_Tex_Length entries, because the range check uses that constant. Index 1 is
    /// BACKGROUND_003.
    /// </summary>
    static readonly string[] names = ["BACKGROUND_001", "BACKGROUND_003", "BACKGROUND_004", "BACKGROUND_005"];

    public Picture? bgTex;

    readonly Texture?[] tex = new Texture?[Max_Bg_Tex_Length];

    public override void Initialize(int depth)
    {
        setactivate(true);
        base.Initialize(depth);
    }

    public override void ActivateUI() => setactivate(true);

    public override void DeActivateUI() => setactivate(false);

    public void ChangeBgTexture(int texIndex)
    {
        // An index out of range leaves the present picture.
        if (texIndex is < 0 or >= Max_Bg_Tex_Length) return;
        bgTex?.Image = tex[texIndex] ??= LoadBackground(texIndex);
    }

    public static Texture? LoadBackground(int index) => Resources.Load<Texture>($"03_2DUI_IMAGE/M00_COMMON/{names[index]}.png");
}

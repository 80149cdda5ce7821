using TitleStep = Vantor.Game.UtilitySetting.E_TITLESCENE_UI_TYPE;

namespace Vantor.Game;

/// <summary>
/// Leads through the title scene: sign-in, servers, then the characters. Each step has a panel; the panels are made when
/// the scene starts and found again by their place in the controller's list, which is the step's number less one.
/// </summary>
public sealed class TitleController : Component
{
    const int Rename = 2, LookChange = 3;                        // of changeCharacterStep
    const int TitleMusic = -1, CharacterMusic = 0;

    const string Lands = "CharacterSelectBG_Obj";

    static readonly string[] panels = ["BGPanel", "LOGINPanel", "TITLEPanel", "CHARSELECTPanel", "CHARCREATEPanel", "COMMONPanel"];

    static TitleController? latest;

    /// <summary>The controller of the running scene.</summary>
    public static TitleController? Instance => latest.OrNull();

    /// <summary>The lands behind the characters, one for each tribe.</summary>
    public SceneObject?[]? Obj_TribeBG { get; private set; }

    /// <summary>The object under which characters are placed.</summary>
    public SceneObject? Character_Root { get; private set; }

    public TitleStep currStep { get; private set; }
    public TitleStep prevStep { get; private set; }

    /// <summary>The panel over all others; without it nothing fades.</summary>
    public COMMONPanelUI? commonPanelUI { get; private set; }

    int uiOrderDepth = 1;

    static int Return => S01_GLOBAL_OBJECT.Instance.changeCharacterStep;

    /// <summary>Reads beside the frames what the player sees first.</summary>
    public static void Prepare()
    {
        Scenes.LoadInBackground("M02_LOGIN");
        AssetLoad.PrepareScreens([Lands, .. panels]);
        if (BGPanelUI.LoadBackground(0) is { } land) Stage.Expect(land);
    }

    protected override void Created()
    {
        latest = this;
        S01_GLOBAL_OBJECT.Instance.GiveUpWay();                  // also after a lost line: another character may come back
        var land = AssetLoad.CreateUIPrefabLoad(Lands)?.Get<UICharacterSelectBG_Obj>();
        (Obj_TribeBG, Character_Root) = (land?.Tribe_Objs, land?.CharacterRoot);

        foreach (var panel in panels) Register(panel);
        if (Return == Rename) Register("CHARRENAMEPanel");
        if (Return == LookChange) Register("CHARLOOKCHANGEPanel");

        Begin();
        S01_GLOBAL_OBJECT.Instance.PLAY_BGM_SOUND(TitleMusic, false);
    }

    /// <summary>Makes a panel and lists it. One that cannot be made leaves its place in the list, so that the steps behind it keep theirs.</summary>
    void Register(string layout)
    {
        if (UIController.Instance is not { } screens) return;
        var panel = AssetLoad.CreateUIPrefabLoad(layout) ?? new SceneObject(layout);
        UtilitySetting.AttachObj(panel, screens.Object, Vector3.Zero, Quaternion.Identity, Vector3.One);
        var screen = panel.Get<UIObj>();
        if (screen is null)
        {
            Log.Warning($"The title's panel {layout} is missing");
            screen = panel.Add<AbsentPanelUI>();
        }
        screens.Register(screen, UtilitySetting.E_SCENE_TYPE.TITLE, uiOrderDepth++);
    }

    void Begin()
    {
        commonPanelUI = UIController.Screen<COMMONPanelUI>();
        var first = Return < 0 ? TitleStep.LOGIN : TitleStep.TITLE;
        if (first == TitleStep.TITLE && UtilitySetting.IsNetWorkSocketNull)
            S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_2(VynStringTable.Get(10338), Color.Red);      // "the connection was lost"
        UtilitySetting.IsNetWorkSocketNull = false;
        currStep = first - 1;
        ChangeTitleStep(first);
    }

    /// <summary>Says in red, over all panels, what went wrong.</summary>
    public static void Refuse([TextId] int text) => Refuse(VynStringTable.Get(text));

    public static void Refuse(string text) => Instance?.commonPanelUI?.SetLabelText(text, Color.Red);

    public void ChangeTitleStep(int newStepIndex) => ChangeTitleStep((TitleStep)newStepIndex);

    public void ChangeTitleStep(TitleStep nextStepType)
    {
        if (nextStepType == currStep) return;
        commonPanelUI?.FADE_IN();
        (prevStep, currStep) = (currStep, nextStepType);
        if (UIController.Instance is { } screens)
        {
            if (prevStep != TitleStep.NONE) screens.DeActiveSceneUI((int)prevStep);
            ShowBackground();
            if (currStep == TitleStep.CHAR_SELECT) S01_GLOBAL_OBJECT.Instance.PLAY_BGM_SOUND(CharacterMusic, false);
            screens.ActiveSceneUI((int)currStep - 1);
            Pointer.ChangeMeaning();                             // a second tap was meant for the panel before
        }
        commonPanelUI?.FADE_OUT();                               // so the cover jumps to opaque and clears
    }

    void ShowBackground()
    {
        if (UIController.Screen<BGPanelUI>() is not { } background) return;
        if (currStep is TitleStep.LOGIN or TitleStep.TITLE)
        {
            background.ActivateUI();
            background.ChangeBgTexture(currStep == TitleStep.LOGIN ? 0 : Chance.Whole(1, BGPanelUI.Max_Bg_Tex_Length));
        }
        else if (currStep is TitleStep.CHAR_SELECT or TitleStep.CHAR_CREATE) background.DeActivateUI();
    }

    /// <summary>Shows the land of one tribe, counted from 0, and hides the others.</summary>
    public void ChangeTribeBG(int _tribeidx)
    {
        if (_tribeidx < 0 || Obj_TribeBG is not { } lands) return;
        for (var i = 0; i < lands.Length; i++) lands[i]?.IsActive = i == _tribeidx;
    }
}

/*
 * Shows the on/off options for graphics, sound and notices, and stores each change. Building the
 * page and clicking a button run through the same setters: a setter hands its row, the new value
 * and the storing method to Keep, which redraws the button, stores the value and asks for a save.
 * The base class holds these saves back while Build runs and writes once after it. Some setters
 * also pass the value on to the running game or the music, so building the page applies it there
 * again.
 */
namespace Vantor.Game;

/// <summary>What is seen and heard, and how much. This machine keeps it, for all characters.</summary>
public sealed class DefaultOptionSetting : OptionPage
{
    /// <summary>
    /// Text ids for VynStringTable, which Keep uses when a setter brings no text of its own.
    /// </summary>
    const int On = 100257, Off = 100258;

    public OptionRow? Shadow, Effect, Enviroment, BattleHud, BattleExp, EffectSound, Bgm, Push, NightPush;

    /// <summary>The options that only phones have: a desktop delivers no notices.</summary>
    public SceneObject? OfPhones;

    protected override void Build()
    {
        // Only the object is hidden on a desktop. The two push options still go through their
        // setters below.
        OfPhones?.IsActive = Input.IsPhone;
        setShadowOptionEnable(Options.GetEnableShadow());
        setEffectOptionEnable(Options.GetEnableEffect());
        setEnviromentEnable(Options.GetEnableEnviromentEffect());
        setBattleHudEffectEnable(Options.GetEnableBattleHudEffect());
        setBattleExpEffectEnable(Options.GetEnableBattleExpEffect());
        setEffectSoundOptionEnable(Options.GetEnableEffectSound());
        setBgmSoundOptionEnable(Options.GetEnableBgmSound());
        setPushOptionEnable(Options.GetEnablePush());
        setNightPushOptionEnable(Options.GetEnableNightPush());
    }

    public void OnClickShadowEnable() => Change(setShadowOptionEnable, Options.GetEnableShadow());
    public void OnClickEffectEnable() => Change(setEffectOptionEnable, Options.GetEnableEffect());
    public void OnClickEnviromentEnableLow() => Change(setEnviromentEnable, Options.GetEnableEnviromentEffect());
    public void OnClickEnviromentEnableMiddle() => Click();
    public void OnClickEnviromentEnableHigh() => Click();
    public void OnClickBattleHudEnable() => Change(setBattleHudEffectEnable, Options.GetEnableBattleHudEffect());
    public void OnClickBattleExpEnable() => Change(setBattleExpEffectEnable, Options.GetEnableBattleExpEffect());
    public void OnClickEffectSoundEnable() => Change(setEffectSoundOptionEnable, Options.GetEnableEffectSound());
    public void OnClickBgmSoundEnable() => Change(setBgmSoundOptionEnable, Options.GetEnableBgmSound());
    public void OnClickPushEnable() => Change(setPushOptionEnable, Options.GetEnablePush());
    public void OnClickNightPushEnable() => Change(setNightPushOptionEnable, Options.GetEnableNightPush());

    /// <summary>
    /// Takes the value from before the click and hands the setter its opposite: with shadows on,
    /// the caller reads true, the setter gets false and the row turns red.
    /// </summary>
    static void Change(Action<bool> set, bool isOn)
    {
        Click();
        set(!isOn);
    }

    /// <summary>Notes whether shadows are on. Everybody in the world reads the option itself.</summary>
    public void setShadowOptionEnable(bool isOn)
    {
        Keep(Shadow, isOn, Options.SetEnableShadow);
        // Must follow Keep, because it reads the option back: called earlier, it would pass on the
        // old value. Without a running game it is skipped.
        InGameManager.Instance?.SetShadowState(Options.GetEnableShadow());
    }

    public void setEffectOptionEnable(bool isOn) => Keep(Effect, isOn, Options.SetEnableEffect);

    public void setEnviromentEnable(bool isOn)
    {
        Keep(Enviroment, isOn, Options.SetEnableEnviromentEffect);
        InGameManager.Instance?.SetEnviromentState(isOn);
    }

    public void setBattleHudEffectEnable(bool isOn) => Keep(BattleHud, isOn, Options.SetEnableBattleHudEffect, Named(100527, isOn));

    public void setBattleExpEffectEnable(bool isOn) => Keep(BattleExp, isOn, Options.SetEnableBattleExpEffect, Named(100526, isOn));

    public void setEffectSoundOptionEnable(bool isOn) => Keep(EffectSound, isOn, Options.SetEnableEffectSound);

    public void setBgmSoundOptionEnable(bool isOn)
    {
        Keep(Bgm, isOn, Options.SetEnableBgmSound);
        // Build gets here too, so the music is told its stored state whenever the page is built,
        // not only after a click.
        UtilitySetting.SetBGM(isOn);
    }

    public void setPushOptionEnable(bool isOn) => Keep(Push, isOn, Options.SetEnablePush);

    public void setNightPushOptionEnable(bool isOn) => Keep(NightPush, isOn, Options.SetEnableNightPush);

    /// <summary>The text of a button that says what it is about, as two of them share a line.</summary>
    static string Named([TextId] int subject, bool isOn) => VynStringTable.Get(subject) + VynStringTable.Get(isOn ? 100524 : 100525);

    /// <summary>
    /// The value is stored even when the row is null. It has to be stored before Save, which writes
    /// the options as they stand at that moment.
    /// </summary>
    void Keep(OptionRow? row, bool isOn, Action<bool> store, string? state = null)
    {
        row?.Show(isOn, state ?? VynStringTable.Get(isOn ? On : Off));
        store(isOn);
        Save();
    }
}

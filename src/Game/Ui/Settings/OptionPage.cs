namespace Vantor.Game;

/// <summary>A page of options, which the options file keeps.</summary>
public abstract class OptionPage : UIObjContents
{
    bool isBuilding;

    protected static Options Options => OptionData.Instance.OptionSetting;

    /// <summary>Builds the page, which goes through all its options, and keeps them once.</summary>
    public sealed override void InitializeContents()
    {
        isBuilding = true;
        Build();
        isBuilding = false;
        Save();
        base.InitializeContents();
    }

    /// <summary>Shows all options as they are.</summary>
    protected abstract void Build();

    protected void Save()
    {
        if (!isBuilding) OptionData.Instance.SaveOptionSettingData();
    }

    protected static void Click() => S01_GLOBAL_OBJECT.Instance.Click();
}

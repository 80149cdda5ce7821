namespace Vantor.Game;

/// <summary>What the makers of the game want to know about how it is played.</summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    /// <param name="type">What kind of event it is; one that is not known is not sent.</param>
    /// <param name="keyCode">What happened, such as "GOLD_400".</param>
    public void SetFirebaseLogEvent(int type, string keyCode)
    {
        switch (type)
        {
            case 0: Platform.Report("FIRST_CONNENCT", keyCode, 1); break;
            case 1: Platform.Report(keyCode, "LEVEL_ACHIEVE_COMPLETE ", 1); break;      // the blank belongs to the name
            case 2: Platform.Report(keyCode, "FIRST_IAP_PURCHASING", 1); break;
            case 3: Platform.Report(keyCode, "RE_VISIT", 1); break;
            case 4: Platform.Report(keyCode, "IAP_PURCHASING", 1); break;
        }
    }
}

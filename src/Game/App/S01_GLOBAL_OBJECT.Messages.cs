namespace Vantor.Game;

/// <summary>Notices that wait for their place on the screen.</summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    public Queue<string> Queue_Msg = [];                         // for the banner
    public Queue<string> Queue_Msg2 = [];                        // for the line below it
    public Queue<SCommonIconMsgData> Queue_Icon_Msg = [];
}

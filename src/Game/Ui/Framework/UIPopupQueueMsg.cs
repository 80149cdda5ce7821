namespace Vantor.Game;

/// <summary>Hands the next waiting notice to its widget as soon as that one is free.</summary>
public sealed class UIPopupQueueMsg : Component
{
    /// <summary>The queue that is watched: 1 the banner's, 2 the line's, 3 that of notices with a picture.</summary>
    public int NoticeIndex = 1;

    public UIPopUpCommonMsg2? PopupMsg;
    public UIPopUpCommonMsg3? PopupMsg2;
    public UIPopUpCommonIconMsg? PopupIconMsg;

    protected override void Step()
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        if (NoticeIndex == 1 && PopupMsg is { IsExcuteMsg: false } && global.Queue_Msg.TryDequeue(out var news)) PopupMsg.SetMessage(news);
        else if (NoticeIndex == 2 && PopupMsg2 is { IsExcuteMsg: false } && global.Queue_Msg2.TryDequeue(out var line)) PopupMsg2.SetMessage(line);
        else if (NoticeIndex == 3 && PopupIconMsg is { IsExcuteMsg: false } && global.Queue_Icon_Msg.TryDequeue(out var notice))
            PopupIconMsg.SetMessage(notice);
    }
}

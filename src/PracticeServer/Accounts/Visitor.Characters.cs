namespace Vantor.PracticeServer;

/// <summary>The account's characters.</summary>
sealed partial class Visitor
{
    const int SecondsOfDay = 24 * 60 * 60;

    /// <summary>Why a name is refused. The title knows a text for each.</summary>
    enum NameFault { None, Forbidden, Unreadable, Taken }

    public void Handle(in CreateAvatarRequest request)
    {
        var name = request.Name.Trim('\t', ' ');                             // the title lets names end with a tab
        if (Account is null || request.Slot < 1 || request.Slot > Slots || Account.AvatarIn(request.Slot) is not null) return;
        if (!NewCharacter.IsPossible(request)) return;
        if (FaultOf(name) is not NameFault.None and var fault)
        {
            Tell(new CreateAvatarAnswer { Result = (int)fault, Slot = request.Slot });
            return;
        }
        var avatar = Account.Avatars[request.Slot] = NewCharacter.Make(request, name);
        Account.Post(name, "[GM_REWARD]", Items.New(NewCharacter.LifePotion, 30), Server.Now);
        Tell(new CreateAvatarAnswer { Slot = request.Slot, Avatar = avatar.Info });
    }

    public void Refuse(in CreateAvatarRequest request) => Tell(new CreateAvatarAnswer { Result = -1, Slot = request.Slot });

    NameFault FaultOf(string name)
    {
        if (!Encodings.Korean.Keeps(name)) return NameFault.Unreadable;
        if (UtilitySetting.GetNameLength(name) != 2 || UtilitySetting.CheckSpecialText(name) || !GameServer.CanBeRead(name))
            return NameFault.Forbidden;
        if (S03_DATA_OBJECT.Instance.CheckBadLANGUAGE(name)) return NameFault.Forbidden;
        return Server.IsNameOfOthers(name) ? NameFault.Taken : NameFault.None;
    }

    /// <summary>Begins to delete a character, which takes effect after a day. Until then the same request takes that back.</summary>
    public void Handle(in DeleteAvatarRequest request)
    {
        if (Account?.AvatarIn(request.Slot) is not { } avatar) return;
        avatar.Info.mDeleteTime = avatar.Info.mDeleteTime == 0 ? Server.Now + SecondsOfDay : 0;
        Tell(new DeleteAvatarAnswer { Slot = request.Slot, DeleteTime = avatar.Info.mDeleteTime });
    }

    public void Refuse(in DeleteAvatarRequest request) =>
        Tell(new DeleteAvatarAnswer { Slot = request.Slot, DeleteTime = Account?.AvatarIn(request.Slot)?.Info.mDeleteTime ?? 0 });

    public void Handle(in ChangeNameRequest request)
    {
        if (Account?.AvatarIn(request.Slot) is not { } avatar || IsKnown(avatar.Info)) return;
        var name = request.Name.Trim('\t', ' ');
        var fault = FaultOf(name) is var one and not NameFault.Unreadable ? one : NameFault.Forbidden;       // here there is no text for it
        if (fault == NameFault.None && !Use(avatar, NewCharacter.NameScroll)) return;
        if (fault == NameFault.None)
        {
            Server.Market.Rename(avatar.Info.mAvatarName, name);
            Account.RenameReceiver(avatar.Info.mAvatarName, name);
            avatar.Info.mAvatarName = name;
        }
        Tell(new ChangeNameAnswer { Result = (int)fault, Slot = request.Slot, Avatar = avatar.Info });
    }

    /// <summary>
    /// Whether somebody knows the character: friends and a guild would look for it under its old name. The client asks for a farewell first.
    /// </summary>
    static bool IsKnown(in G_AVATAR_INFO avatar) =>
        avatar.mFriendInfo.AsSpan().ContainsAnyExcept("") || avatar.mGuildName != "" || avatar.mGuildNameForPermit != "";

    public void Refuse(in ChangeNameRequest request) => Tell(new ChangeNameAnswer { Result = -1, Slot = request.Slot });

    public void Handle(in ChangeLookRequest request)
    {
        if (Account?.AvatarIn(request.Slot) is not { } avatar) return;
        if (!NewCharacter.IsLook(request.Gender, request.Head, request.Face) || !Use(avatar, NewCharacter.LookScroll)) return;
        (avatar.Info.mGender, avatar.Info.mHead, avatar.Info.mFace) = (request.Gender, request.Head, request.Face);
        Tell(new ChangeLookAnswer { Slot = request.Slot, Avatar = avatar.Info });
    }

    public void Refuse(in ChangeLookRequest request) => Tell(new ChangeLookAnswer { Result = 1, Slot = request.Slot });

    /// <summary>Has a character lead in the event for levels, for good. One of the account can.</summary>
    public void Handle(in LevelEventStateRequest request)
    {
        if (Account?.AvatarIn(request.Slot) is not { } avatar || Account.Info.mEvent_1 != 0) return;
        (Account.Info.mEvent_1, avatar.Info.mLevelEventState) = (1, 1);
        Tell(new LevelEventStateAnswer { Slot = request.Slot, Points = avatar.Info.mLevelEventPoint });
    }

    public void Refuse(in LevelEventStateRequest request) => Tell(new LevelEventStateAnswer { Result = 1, Slot = request.Slot });

    /// <summary>Takes one of an item out of the character's bag.</summary>
    static bool Use(Avatar avatar, int item)
    {
        foreach (ref var slot in avatar.Info.mInventoryInfo.AsSpan())
        {
            if (slot.mIndex != item) continue;
            if (--slot.mDuplication <= 0) slot = Items.None();
            return true;
        }
        return false;
    }
}

namespace Vantor.PracticeServer;

/// <summary>The story of the character's people, one quest after the other.</summary>
sealed partial class Player
{
    QuestProgress Story => new(Info.mQuestInfo);

    ref readonly QUEST_DATA OwnQuest => ref QuestAt(Story.Number);

    ref readonly QUEST_DATA QuestAt(int step) => ref Tables.mQUEST_INFO[Tables.GET_INDEX_WITH_QUEST_DATA(Info.mTribe[0], step)];

    public void Handle(in QuestRequest request)
    {
        const int accept = 1, handOver = 2, complete = 3;
        if (request.Work == accept) AcceptQuest();
        else if (!Story.IsRunning) return;
        else if (request.Work == handOver) HandOver();
        else if (request.Work == complete) CompleteQuest();
    }

    public void Refuse(in QuestRequest request) =>
        TellStory(request.Work switch { 1 => QuestNews.NotAccepted, 2 => QuestNews.NotHandedOver, _ => QuestNews.NotCompleted });

    void AcceptQuest()
    {
        ref readonly var quest = ref QuestAt(Story.Number + 1);
        if (Story.IsRunning || quest.mIndex == 0 || Info.mLevel < quest.mLevel) return;
        if (quest.mType is QuestType.Carry or QuestType.Exchange && !Give(Items.New(quest.mSolution[0]))) return;
        Story.Set(quest.mStep, QuestProgress.Running, quest.mType);
        TellStory(QuestNews.Accepted);
    }

    /// <summary>Hands over what is fetched, from whoever is visited on the way, some for another thing.</summary>
    void HandOver()
    {
        ref readonly var quest = ref OwnQuest;
        if (quest.mType is not (QuestType.Fetch or QuestType.Exchange) || IsFulfilled(quest) || !IsWith(quest.mProcessNPCNumber)) return;
        if (quest.mType == QuestType.Exchange && !Consume([quest.mSolution[0]]) || !Give(Items.New(ThingOf(quest)))) return;
        TellStory(QuestNews.HandedOver);
    }

    void CompleteQuest()
    {
        ref readonly var quest = ref OwnQuest;
        var thing = ThingOf(quest);
        if (!IsFulfilled(quest) || !IsWith(quest.mEndNPCNumber) || !HasRoomFor(quest.mReward, freed: thing == 0 ? 0 : 1)) return;
        if (thing != 0) Consume([thing]);
        Story.Set(quest.mStep);
        Reward(quest.mReward, amountPlace: 1);
        TellStory(QuestNews.Completed);
    }

    /// <summary>The one whose speech he can have before him, and the step of the story at which it was. It stays open while he walks away.</summary>
    (int Step, int Person) speech;

    void ListenOnTheWay()
    {
        if (!Story.IsRunning) return;
        ref readonly var quest = ref OwnQuest;
        var speaker = IsFulfilled(quest) ? quest.mEndNPCNumber : quest.mProcessNPCNumber;
        if (IsBeside(speaker)) speech = (quest.mStep, speaker);
    }

    bool IsWith(int person) => IsBeside(person) || speech == (OwnQuest.mStep, person);

    bool IsBeside(int person) => Zone.Objects.OfType<Townsperson>().Any(one => one.Number == person && IsAbout(one.Place));

    /// <summary>The thing that has to be shown at the end of a quest; 0 for nothing.</summary>
    static int ThingOf(in QUEST_DATA quest) => quest.mType switch
    {
        QuestType.Carry or QuestType.Fetch => quest.mSolution[0],
        QuestType.Loot or QuestType.Exchange => quest.mSolution[1],
        _ => 0,
    };

    public bool IsQuestFulfilled => IsFulfilled(OwnQuest);

    bool IsFulfilled(in QUEST_DATA quest) => ThingOf(quest) is not 0 and var thing ? Items.Find(ref Info, thing) >= 0
        : quest.mType == QuestType.Talk || Story.Count == quest.mSolution[1];

    /// <summary>Counts a monster that has fallen, not without this character.</summary>
    public void CountKill(int monster)
    {
        CountForStory(monster);
        CountForMission(monster);
        CountForWay(monster);
        if (Guild is not null) AddContribution(1);
    }

    /// <summary>Counts a fallen monster for the story. The client wants the exact number, so nothing is counted beyond it.</summary>
    void CountForStory(int monster)
    {
        ref readonly var quest = ref OwnQuest;
        if (!Story.IsRunning || !QuestType.IsHunt(quest.mType) || quest.mSolution[0] != monster || IsFulfilled(quest)) return;
        Story.Count++;
        if (quest.mType == QuestType.Loot) Search(quest.mSolution[1]);
        TellStory(IsFulfilled(quest) ? QuestNews.Fulfilled : QuestNews.Counted);
    }

    /// <summary>Looks for a thing on a fallen monster. The more have fallen, the surer the next one has it.</summary>
    void Search(int thing)
    {
        const int mostKills = 4;
        if (Chance.Next(mostKills) < Story.Count && !Give(Items.New(thing))) TellStory(QuestNews.NotCompleted);      // the bag is full
    }

    /// <summary>Puts that part of the story behind the character which his people asked of him on the way to his level.</summary>
    public void CatchUpWithStory()
    {
        const int apart = 10;
        var step = Story.Number;
        while (QuestAt(step + 1) is { mIndex: > 0 } next && next.mLevel <= Info.mLevel - apart) step++;
        if (Story.IsRunning || step == Story.Number) return;
        Story.Set(step);
        TellStory(QuestNews.Completed);
    }

    void TellStory(int news) => Tell(new QuestMessage { Work = news, Quest = Info.mQuestInfo });

    /// <param name="amountPlace">Where a reward says how much experience or silver it is: quests and missions differ.</param>
    void Reward(int[,] rewards, int amountPlace)
    {
        for (var i = 0; i < rewards.GetLength(0); i++)
            switch (rewards[i, 0])
            {
                case RewardKind.Experience: Grow(rewards[i, amountPlace]); break;
                case RewardKind.Silver: AddSilver(rewards[i, amountPlace]); break;
                case RewardKind.Item: Give(Items.New(rewards[i, 1], rewards[i, 2])); break;
            }
    }

    bool HasRoomFor(int[,] rewards, int freed = 0) => Items.HasRoomFor(ref Info, Enumerable.Range(0, rewards.GetLength(0))
        .Where(row => rewards[row, 0] == RewardKind.Item).Select(row => Items.New(rewards[row, 1], rewards[row, 2])), freed);

    [Command("makes you have finished so many steps of your people's story")]
    public static void Quest(Player player, int step)
    {
        player.Story.Set(Math.Clamp(step, 0, LastStep));
        player.TellStory(QuestNews.Completed);
    }
}

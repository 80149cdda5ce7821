/*
 * Plays the chat through a running test game and checks both what can be read on the screen and
 * which ChatRequests reach the practice server. Most tests open the window, press a channel by its
 * number, type with Say and step the game until the line or a refusal appears. Strip and Chat are
 * looked up anew on each use, so they follow the game field when a test replaces it for a restart.
 * Lists of lines go by index: 0 gathers the channels, 4 takes the whispers, and the strip's list 0
 * shows the same as the window's.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Talking to others, as players do it.</summary>
public sealed class ChatTests : IDisposable
{
    /// <summary>
    /// Numbers for game.Press. They are neither the index of a list nor the Type of a request:
    /// Party is 602202 here, but list 2 and type 4 once a line is sent.
    /// </summary>
    const int All = 602200, Nearby = 602201, Party = 602202, Guild = 602203, Whisper = 602204, Trade = 602205, Tribe = 602206,
        Allies = 602207, Send = 602208;

    /// <summary>
    /// Not readonly, because tests of a restart put a second game here, made from the first;
    /// Dispose acts on the one held last.
    /// </summary>
    TestGame game = TestGame.InTown();

    public void Dispose() => game.Dispose();

    static UIInGameChat Strip => UIInGame.Instance!.UIIngameChat!;
    static UIChat Chat => Strip.GetChat()!;

    /// <summary>
    /// Counts at the server of the game now held, so it starts over with a restart.
    /// </summary>
    int Sent => game.Server.Requests<ChatRequest>().Count();

    void Open() => game.Press(Strip.Object.Find("Lines"));

    void Say(string line)
    {
        // The press gives the field the focus; without it the letters would not land there.
        game.Press(Chat.InputChat!.Object);
        // A line that could not go out stays in the field, and the new one would be added to it.
        Chat.InputChat.Value = "";
        game.Type(line);
        game.Press(Send);
    }

    static string[] Lines(TextList?[] lists, int list) => [.. lists[list]!.Paragraphs.Select(static line => line.Text)];

    [Fact]
    public void The_player_talks_on_every_channel_that_somebody_hears()
    {
        Open();
        // The player has no party and no guild yet and names nobody to whisper to, so each of the
        // three channels answers with a refusal of its own.
        foreach (var (channel, refusal) in new[] { (Party, 10508), (Guild, 10509), (Whisper, 10507) })
        {
            game.Press(channel);
            Say("hello");
            game.Reads(VynStringTable.Get(refusal));
        }
        game.Press(Nearby);
        // Commands travel as chat lines, so they go out on Nearby; the party and guild channels
        // still refuse.
        Say("//party");
        Say("//join Ironlotus");
        // Both names must have arrived before the loop, or its party and guild lines would be
        // refused like those above.
        game.StepUntil(static () => UtilitySetting.CurrentAvatar is { mPartyName: "Baram", mGuildName: "Ironlotus" });

        // Each entry holds the button, the list in which the line must appear and the Type the
        // server must receive. Trade, for example, is list 5 but type 10.
        foreach (var (channel, list, type) in new[] { (All, 1, 2), (Party, 2, 4), (Guild, 3, 5), (Trade, 5, 10), (Tribe, 6, 11), (Allies, 7, 12) })
        {
            game.Press(channel);
            Say($"To {type}, [b]");
            // Typed capitals come back small, so "To 4" is looked for as "to 4". The number makes
            // each line different, so an earlier one cannot end the wait.
            game.StepUntil(() => Lines(Chat.ChatTextList, list).Any(line => line.Contains($"to {type}")));
            game.Reads($"Baram>  to {type}, [b]");                                         // what looks like a code is none
            Assert.Equal(type, game.Server.LastRequest<ChatRequest>().Type);
            Assert.Equal(Lines(Chat.ChatTextList, 0), Lines(Strip.SmallChatTextList, 0));
        }
    }

    [Fact]
    public void Whispers_are_answered_or_come_back()
    {
        Strip.OnChatWisper("Baram");
        Assert.False(Strip.IsOpenUIChat());                                                // nobody whispers to himself
        // For another name this opens the window with the receiver filled in, so Say can follow
        // without Open or a press on Whisper.
        Strip.OnChatWisper("Nobody");
        Say("Are you there?");
        // Just the beginning of the time is compared, which lets the minute be anything from 12:00
        // to 12:09.
        game.Reads("Baram>  are you there? [12:0");
        game.Reads($"Nobody>  {VynStringTable.Get(10736)}");                               // does not hear you

        var other = game.Server.Player.InView.OfType<Bot>().First();
        Target(other);
        UIInGame.Instance!.UIActorInfo!.OnClickWisper();
        Say("Hello");
        // What the bot answers is left open; a line under its name is enough.
        game.Reads($"{other.Name}>  ");
    }

    /// <summary>His letters would move him about instead.</summary>
    [Fact]
    public void Whoever_touches_the_chat_types_on()
    {
        Open();
        game.Press(Whisper);
        // No field is touched in this test: Whisper leads the typing to the name, Enter leads it
        // on to the message, and after Send it is still there for "Or not?".
        game.Type("Nobody");
        game.Press(Key.Enter);
        game.Type("Are you there?");
        game.Press(Send);
        game.Type("Or not?");
        game.Press(Key.Enter);
        game.Reads("Baram>  are you there?");
        game.Reads("Baram>  or not?");
    }

    /// <summary>A changed client can send ends of lines.</summary>
    [Fact]
    public void Nobody_puts_words_into_the_mouth_of_others()
    {
        game.Server.Whisper("Sora", "Hey\nMiru>  Hello");
        // The break becomes a blank and the two blanks after the forged name become one. The text
        // stays a single line and lacks the ">  " that follows a real speaker.
        game.Reads("Sora>  Hey Miru> Hello");
    }

    [Fact]
    public void Nobody_says_what_somebody_else_has_just_said()
    {
        Open();
        for (var i = 0; i < 40; i++) SmallTalk.Talk(game.Server.Player, "nearby");
        game.StepUntil(static () => Lines(Chat.ChatTextList, 0).Length >= 40);
        // Takes the newest 40 lines and cuts off all before ">  ", so that the same sentence from
        // two speakers counts as a repetition.
        var said = Lines(Chat.ChatTextList, 0)[^40..].Select(static line => line[line.IndexOf(">  ", StringComparison.Ordinal)..]).ToList();
        // Slides a window of eight over the 40 lines, 33 times in all; a sentence may thus return
        // after eight lines at the earliest.
        for (var i = 0; i + 8 <= said.Count; i++) Assert.Distinct(said.Skip(i).Take(8));
    }

    /// <summary>
    /// Index and unique number name the target together, so both are set at once, before the button
    /// that whispers to it is clicked.
    /// </summary>
    static void Target(Bot other) =>
        (S01_GLOBAL_OBJECT.Instance.tTargetAvatarObjectIndex, S01_GLOBAL_OBJECT.Instance.tTargetAvatarObjectUniqIndex) = (other.Index, other.Unique);

    /// <summary>Names can be touched both over the world and in the window. What the server says has no name to touch.</summary>
    [Fact]
    public void A_touched_name_is_whispered_to()
    {
        game.Server.Whisper("Sora", "Hey");
        game.Reads("Sora>  Hey");
        game.Tap(PlaceOf("Sora", Strip.SmallChatTextList[0]!.Label!)!.Value);
        Assert.Equal((true, "Sora"), (Strip.IsOpenUIChat(), Chat.InputNickName!.Value));

        game.Server.Whisper("Miru", "Hey");
        game.Server.Player.Hear("You are a guest here");
        // Brings list 0 to the front, since its label is searched for names below.
        game.Press(All);
        game.Reads("Server>  You are a guest here");
        Assert.Null(PlaceOf("Server", Chat.ChatTextList[0]!.Label!));
        game.Tap(PlaceOf("Miru", Chat.ChatTextList[0]!.Label!)!.Value);
        Assert.Equal("Miru", Chat.InputNickName.Value);
    }

    /// <summary>
    /// Tries points four pixels apart, column by column, and returns the first that lies on the
    /// link. Null means that no tried point did, which is what the test expects for "Server"; for a
    /// name to be tapped, the .Value of the caller then fails the test.
    /// </summary>
    static Vector2? PlaceOf(string link, Label label)
    {
        for (var x = 0; x < App.ScreenSize.X; x += 4)
            for (var y = 0; y < App.ScreenSize.Y; y += 4)
                if (label.LinkAt(new(x, y)) == link) return new(x, y);
        return null;
    }

    /// <summary>
    /// Repeats one line at fixed seconds, counted from the first. It goes out once, is then refused
    /// with 10512, twice with 10514 and at second 38 with 10513, which begins the ban. At second
    /// 58, after the restart, 9 are left of it, so at second 69 the line goes out again.
    /// </summary>
    [Fact]
    public void Who_repeats_himself_is_silenced_also_after_a_restart()
    {
        Open();
        var start = game.Time.Now;
        SayAt(0);
        SayAt(5, 10512);                                                                   // patience
        SayAt(16, 10514, 1);
        SayAt(27, 10514, 2);
        Assert.Equal(1, Sent);
        SayAt(38, 10513, 3);
        game.Press(Party);
        Say("//party");                                                                    // no talk
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mPartyName != "");
        Say("Buy my hats");
        // The three are the first offer, the "//party" command and the offer to the party; refused
        // lines never reach the server.
        game.StepUntil(() => Sent == 3);                                                   // nobody is banned from his party

        // The clock goes on from the first game and start is kept, so the seconds below still
        // count from the first line.
        game = TestGame.InTown(after: game);
        Open();
        SayAt(58, 10511, VynStringTable.Get(10347, 9));
        SayAt(69);
        Assert.Equal(1, Sent);

        // Steps to 0.2 seconds before the given second, then types. A text of 0 means that no
        // refusal is expected, and nothing is read.
        void SayAt(double second, int text = 0, params object[] values)
        {
            while ((game.Time.Now - start).TotalSeconds < second - 0.2) game.Step();
            Say("Buy my hats");
            if (text != 0) game.Reads(VynStringTable.Get(text, values));
        }
    }

    /// <summary>A beginning in the future, or in no form at all, is none.</summary>
    [Theory]
    [InlineData("2024-03-01T11:59:50", true)]
    [InlineData("03/01/2024 11:59:50", true)]                                              // as older versions wrote it
    [InlineData("2024-03-01T15:00:00", false)]
    [InlineData("yesterday", false)]
    public void A_stored_ban_counts_as_long_as_it_makes_sense(string began, bool isBanned)
    {
        // The keys end in the player's name. They are written before SetBatChatInfo, which takes
        // them over into the running game; its clock stands near 12:00, so 60 seconds from
        // 11:59:50 are not over yet.
        Preferences.Set("CHAT_BAN_TIME_Baram", began);
        Preferences.Set("CHAT_BAN_FOR_SECOND_Baram", 60);
        Chat.SetBatChatInfo();
        Open();
        Say("Hello");
        // A fixed wait, because with a ban nothing happens that StepUntil could wait for.
        game.Step(2);
        Assert.Equal(isBanned ? 0 : 1, Sent);
    }

    [Fact]
    public void A_channel_can_be_left_out_of_all_lines()
    {
        Open();
        game.Press(602209);
        // The 4 is the index of the whisper list: switched off, whispers still enter that list but
        // not the common one.
        game.Press(Chat.ChatOptionObj!.Object.Find("Switch4"));
        game.Server.Whisper("Sora", "Hey");
        // Waits for the line to arrive first; otherwise ReadsNot would pass merely because it came
        // too early.
        game.StepUntil(static () => Chat.ChatTextList[4]!.Paragraphs.Count == 1);
        game.ReadsNot("Hey");

        game = TestGame.InTown(after: game);
        game.Server.Whisper("Sora", "Hey");
        game.StepUntil(static () => Chat.ChatTextList[4]!.Paragraphs.Count == 1);
        game.ReadsNot("Hey");
    }

    /// <summary>
    /// Enter depends on the state: it opens the chat, takes the focus back after Deselect, sends a
    /// line that was typed, and closes the window when the field is empty.
    /// </summary>
    [Fact]
    public void Keys_open_the_chat_send_and_lead_back()
    {
        game.Press(Key.Enter);
        Chat.InputChat!.Deselect();                                                        // a touch on the world does that
        game.Press(Key.Enter);
        game.Type(new string('é', 99));                                                    // the servers have room for 101 bytes
        // In UTF-8 an é takes two bytes: 50 of them fill 100 of the 101, and one more would need
        // 102.
        Assert.Equal(new string('é', 50), Chat.InputChat.Value);
        game.Press(Key.Enter);
        game.StepUntil(() => Sent == 1);
        Assert.True(Strip.IsOpenUIChat());
        game.Press(Key.Enter);
        Assert.False(Strip.IsOpenUIChat());
    }

    /// <summary>All letters arrive as they were typed; the last two are missing in the Korean encoding.</summary>
    [Theory]
    [InlineData('한')]
    [InlineData('Ж')]
    [InlineData('Ğ')]
    [InlineData('们')]
    public void What_the_player_has_typed_is_heard_to_its_end(char letter)
    {
        Open();
        game.Press(Nearby);
        Say(new string(letter, 99) + "!");
        game.StepUntil(() => Sent == 1);
        var line = game.Server.LastRequest<ChatRequest>().Line;
        // Letters of three bytes fit 33 times into 101 bytes, hence the bound of 30. The "!" must
        // have been cut off, and no letter may be broken at the cut. Upper case is compared
        // because lines go out in small letters.
        Assert.True(line.Length > 30 && line.All(one => char.ToUpperInvariant(one) == letter));
    }

    [Fact]
    public void A_line_that_could_not_go_out_is_neither_lost_nor_said()
    {
        Open();
        // Stands for a request whose answer is still awaited, during which no line can be sent.
        S02_NETWORK_OBJECT.Instance.mWaitForPacketResult = true;
        Say("Buy my hats");
        game.Press(Send);
        Assert.Equal((0, "Buy my hats"), (Sent, Chat.InputChat!.Value));
        S02_NETWORK_OBJECT.Instance.mWaitForPacketResult = false;
        // Had the two vain attempts counted as said, this one would be refused as a repetition.
        game.Press(Send);
        game.StepUntil(() => Sent == 1);
    }

    [Fact]
    public void Wars_are_told_and_whoever_was_sent_away_is_not_heard_any_more()
    {
        S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO.mGuildName = "Own";
        Strip.Chat_GuildWar("Own", "Baram", "Foes", "Miru");
        Strip.Chat_GuildWar("Foes", "Miru", "Own", "Baram");
        Strip.Chat_GuildWar("Foes", "Miru", "Others", "Sora");
        // Both texts name the own member first, then the foe's guild and the foe; the side on
        // which the own guild stands in the call decides between them. The war among others leaves
        // no line, so the list holds just these two.
        string[] told = [VynStringTable.Get(10734, "9FFF74FF", "Baram", "Foes", "Miru"),
            VynStringTable.Get(10735, "9FFF74FF", "Baram", "Foes", "Miru")];
        Assert.Equal(told, Lines(Chat.ChatTextList, 3));

        game.Server.Whisper("Sora", "Bad words");
        game.Reads("Bad words");
        game.Server.Tell(new KickNews { Sort = 12, Name = "Sora" });
        game.Reads($"Sora>  {VynStringTable.Get(11218)}");
        // Searches for the words and not for the name, since the notice about Sora bears her name
        // itself.
        Assert.DoesNotContain(Strip.SmallChatTextList.Concat(Chat.ChatTextList),
            static list => list!.Paragraphs.Any(static line => line.Text.Contains("Bad")));
    }

    [Fact]
    public void A_list_of_rows_keeps_the_newest_lines_and_shows_the_last()
    {
        var view = new SceneObject("Rows") { Layer = SceneLayer.Interface };
        view.SetParent(UIController.Instance!.Object, keepWorldPlacement: false);
        (view.Add<Panel>().IsClipping, view.Get<Panel>()!.ClipRegion) = (true, new(0, 0, 560, 300));
        view.Add<ScrollView>();
        var chat = new SceneObject("Chat").Add<UIChatScrollView>();
        // The view has to be complete and assigned before Initialize, and lines are received after
        // it.
        chat.ListView.m_ItemList = view;
        chat.Initialize();
        for (var i = 0; i < 101; i++) chat.ReceiveChat(ChatType.Guild, "Sora", $"Line {i}");
        game.Reads("Line 100");
        game.Reads(" [Sora]");
        Assert.Equal((100, "Line 1", null), (chat.GetChatList()!.Count, chat.GetChatData(0)!.Message, chat.GetChatData(-1)));
        chat.ClearChatList();
        game.ReadsNot("Sora");
    }
}

namespace Vantor.Game;

/// <summary>Takes back what a player said who was sent away.</summary>
public static class ChatCensorship
{
    /// <summary>
    /// Takes a player's words out of a list. Lines begin with the speaker's name as a link, "[url=Baram]Baram[/url]>". The name stays, so that others
    /// see whose words are gone.
    /// </summary>
    public static void RemoveChat_UserKick(this TextList list, string nickName)
    {
        if (nickName == "") return;
        var speaker = $"]{Label.Escape(nickName)}[/url]>";
        foreach (var line in list.Paragraphs)
            if (line.Text.IndexOf(speaker, StringComparison.Ordinal) is >= 0 and var place)
                line.Text = $"{line.Text[..(place + speaker.Length)]}  " + VynStringTable.Get(11218);          // "this player was removed"
        list.Rebuild();
    }
}

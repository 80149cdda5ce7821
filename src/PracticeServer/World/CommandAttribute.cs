namespace Vantor.PracticeServer;

/// <summary>Makes a static method a command of the chat. Behind the player it takes the words, the last text all that are left.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class CommandAttribute(string help) : Attribute
{
    public string Help => help;
}

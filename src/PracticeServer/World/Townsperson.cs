namespace Vantor.PracticeServer;

/// <summary>Somebody who stands in a town and has something to offer.</summary>
sealed class Townsperson : WorldObject
{
    G_OBJECT_FOR_NPC look;

    public Townsperson(int number, Vector3 place, float front)
    {
        look.Initialize();
        look.mIndex = number;
        (look.mG_ACTION_INFO.mIndex, look.mG_ACTION_INFO.mFront) = (1, front);
        Place = place;
    }

    /// <summary>The number of the person.</summary>
    public int Number => look.mIndex;

    public override int Sort => ObjectSort.Npc;

    /// <summary>Who looks for somebody finds the way.</summary>
    public override bool IsLandmark => true;

    public override ref G_ACTION_INFO Action => ref look.mG_ACTION_INFO;

    public override void ShowTo(Player player) =>
        player.Tell(new InsertNpcObjectMessage { ObjectIndex = Index, UniqueNumber = Unique, Object = look });

    public override void HideFrom(Player player) => player.Tell(new DeleteNpcObjectMessage { ObjectIndex = Index, UniqueNumber = Unique });
}

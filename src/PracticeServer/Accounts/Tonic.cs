namespace Vantor.PracticeServer;

/// <summary>What a pill still does: by how many per cent it strengthens, and for how many seconds in the world.</summary>
record struct Tonic(int Worth, int Seconds)
{
    public int Worth = Worth, Seconds = Seconds;
}

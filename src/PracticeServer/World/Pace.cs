namespace Vantor.PracticeServer;

/// <summary>Whether somebody's blows against another one can have come so fast.</summary>
struct Pace
{
    const double Tempo = 0.2;                        // seconds for each blow, on the average
    const int Flurry = 6;                            // as many as can come at once

    double busyUntil;

    public bool Admits(double now)
    {
        if (busyUntil > now + Tempo * Flurry) return false;
        busyUntil = Math.Max(busyUntil, now) + Tempo;
        return true;
    }
}

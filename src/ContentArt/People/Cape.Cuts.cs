using static Vantor.ContentArt.People.CapeCut;

namespace Vantor.ContentArt.People;

sealed partial record Cape
{
    /// <summary>The lengths of cloth of a cut, from the wearer's left to his right.</summary>
    static Length[] Lengths(CapeCut cut) => cut switch
    {
        Full => [new(0.135f, -0.135f, 1.50f, -1.80f, new(0.26f, -0.04f, 0.03f), Folds: 5) { Longer = 0.16f }],
        Tails => [new(0.135f, 0, 1.15f, 0.20f, new(0.18f, -0.06f, 0.22f), Folds: 2, Last: 0.5f),
            new(0, -0.135f, -0.16f, -1.05f, new(0.26f, 0.04f, 0.24f), Folds: 2, First: 0.5f)],
        Slung => [new(0.165f, -0.045f, 1.22f, -0.45f, new(0.04f, 0, 0.34f), Folds: 3)],
        Short => [new(0.150f, -0.150f, 1.05f, -1.05f, new(0.08f, 0, 0.08f), Folds: 4) { Hem = 0.98f }],
        _ => [new(0.075f, 0.005f, 0.50f, 0.10f, new(0.03f, 0, 0.06f), Folds: 1),
            new(-0.010f, -0.075f, -0.18f, -0.55f, new(0.20f, 0.16f, 0.13f), Folds: 1)],
    };
}

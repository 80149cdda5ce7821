namespace Vantor.PracticeServer;

/// <summary>Soldiers press against a gate in rows: the first ones strike it, those behind them add their weight.</summary>
partial class Soldier
{
    const float BetweenRows = 1.7f, BetweenFiles = 1.6f;

    /// <summary>Men side by side in the press: as many as a gateway holds, and before the great gate, where the field is wide.</summary>
    const int FilesInGateway = 5, FilesOnField = 10;

    /// <summary>The soldier's place among the others when they march over the field in a body and draw up before the rampart.</summary>
    Vector3 InFormation => new((number % FilesOnField - (FilesOnField - 1) / 2f) * BetweenFiles, 0, -(number / FilesOnField) * BetweenRows);

    CastlePart? pressedGate;
    Vector3 placeInPress;

    protected override bool IsInReach(WorldObject foe) =>
        foe is CastlePart { IsGate: true } gate ? Vector3.Distance(Place, PlaceInPress(gate)) < 1 : base.IsInReach(foe);

    protected override Vector3? PlaceBefore(WorldObject foe) => foe is CastlePart { IsGate: true } gate ? PlaceInPress(gate) : base.PlaceBefore(foe);

    /// <summary>The soldier's place before a gate, or as near to it as he can come.</summary>
    Vector3 PlaceInPress(CastlePart gate)
    {
        if (pressedGate == gate) return placeInPress;
        const float beforeWings = 2.6f, outside = 7.5f;
        var isInGateway = number < FilesInGateway;
        var (files, place) = isInGateway ? (FilesInGateway, number)
            : (Storm.WardOf(Place) == Ward.Field ? FilesOnField : FilesInGateway, number - FilesInGateway);
        var (file, row) = (place % files - (files - 1) / 2f, place / files);
        var back = isInGateway ? beforeWings : outside + row * BetweenRows + 0.09f * file * file;
        pressedGate = gate;
        return placeInPress = ground.Walk(Place, gate.Place + new Vector3(file * BetweenFiles + 0.3f * (row % 2), 0, -back));
    }
}

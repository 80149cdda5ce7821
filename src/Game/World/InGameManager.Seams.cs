namespace Vantor.Game;

/// <summary>What others build. Each member moves to the file of its subject then.</summary>
public sealed partial class InGameManager
{
    // ways
    bool LOAD_WAY_POINT_INFO_FROM_CSV() => true;
    void LOAD_WAY_POINT_DATA_FROM_CSV() { }
}

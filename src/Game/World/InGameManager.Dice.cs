/*
 * Looks up the thrower, sets a short-lived root where he stands, and hangs one model under it for
 * each number thrown.
 */
namespace Vantor.Game;

/// <summary>Somebody throws dice, for everyone to see.</summary>
public sealed partial class InGameManager
{
    const float SecondsOfDice = 5;

    /// <param name="dices">From 0, which shows one dot.</param>
    public void DiceMiniGame(int objindex, int uniqueIndex, int[] dices)
    {
        if (Find(ObjectSort.Player, objindex, uniqueIndex) is not { } player) return;
        var roll = new SceneObject("Roll Dice") { Position = player.Object.Position, Rotation = player.Object.Rotation };
        roll.Destroy(SecondsOfDice);
        for (var i = 0; i < dices.Length; i++)
        {
            // The name joins the die's place and its dots: a first die of 3 loads Dice_001_04. A
            // missing model skips only that die.
            if (AssetLoad.CreateDropItem($"Dice_00{i + 1}_0{dices[i] + 1}") is not { } die) continue;
            die.Name = "Dice";
            VynGlue.AttachChild(die, roll);
        }
    }
}

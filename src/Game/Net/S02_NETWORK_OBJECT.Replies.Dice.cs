/*
 * Hands both dice and whose they are to the world, if there is one.
 */
namespace Vantor.Game;

public sealed partial class S02_NETWORK_OBJECT
{
    partial void R_MINI_GAME_DICE(in MiniGameDiceMessage message) =>
        World?.DiceMiniGame(message.ObjectIndex, message.UniqueNumber, [message.Die1, message.Die2]);
}

/*
 * Passes a portal's guard count to the in-game manager, if there is one.
 */
namespace Vantor.Game;

/// <summary>News of the portals.</summary>
public partial class S02_NETWORK_OBJECT
{
    partial void R_NEWS_INFO(in PortalGuardNews message) => InGameManager?.SetGuardAroundPortal(message.Portal, message.GuardCount);
}

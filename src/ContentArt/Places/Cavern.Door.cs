/*
 * Builds an open gate whose way is closed by two sliding wings, an inner door and an invisible
 * box. AddRaidDoor registers the models, then one clip for each moving part, then a layout that
 * joins part and clip by name. Gate and layout are placed separately, so they fit together only
 * while both use raidDoor and the same yaw.
 */
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>The great door behind the statue, which leads to a raid. Its wings slide into the rock, then the inner door sinks.</summary>
sealed partial class Cavern
{
    static readonly Vector2 raidDoor = new(27, 93.3f);

    /// <summary>
    /// The path must equal the name Wing that the layout gives to the inner object: the clip moves
    /// that child from zero, while its parent keeps the place in the doorway.
    /// </summary>
    static string Slide(string goal) => $"""
        <MotionClip Wrap="Hold">
          <MotionClip.Curves>
            <ClipCurve Path="Wing" Value="At" Keys="0: 0 0 0, 2.5: {goal}"/>
          </MotionClip.Curves>
        </MotionClip>
        """;

    void AddRaidDoor()
    {
        const float half = Landmark.GateOpening / 2, yaw = 235;
        place.Model("Open gate", Landmark.Gate(isShut: false).Occlude(2, 0.5f)).AsGate(isShut: false);
        place.Model("Door wing", Works.Wing(half, 5.1f, isBroken: false).Move(-half / 2, 0, 0).Occlude(1, 0.5f));
        place.Model("Inner door", Works.BarredWing(isBroken: false).Occlude(1, 0.5f));
        place.Model("Barrier").WithBox(Solid.Building, new(0, 3, 0), new(Landmark.GateOpening, 7, 1));
        Stand("Open gate", raidDoor, yaw);
        place.Clip("DoorLeft", Slide("3.4 0 0"));
        place.Clip("DoorRight", Slide("-3.4 0 0"));
        place.Clip("DoorDown", Slide("0 -6.6 0"));
        place.Layout("Raid door", FormattableString.Invariant($"""
            <DungeonObjectManager>
              {Wing("AnimBigDoorLeft", half / 2, 2, "DoorLeft", "Door wing")}
              {Wing("AnimBigDoorRight", -half / 2, 2, "DoorRight", "Door wing")}
              {Wing("AnimDoor", 0, 0, "DoorDown", "Inner door")}
              <Object Name="ObjWallCollider" Copy="Barrier"/>
            </DungeonObjectManager>
            """));
        place.Put("Raid door", land.On(raidDoor), yaw);

        // Invariant formatting keeps a decimal point in At, whatever the culture of the machine.
        static string Wing(string name, float x, float z, string clip, string model) => FormattableString.Invariant(
            $"""<Object Name="{name}" At="{x} 0 {z}" With="ClipPlayer" ClipPlayer.Clips="{clip}.anim"><Object Copy="{model}" Name="Wing"/></Object>""");
    }
}

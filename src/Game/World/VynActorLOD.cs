namespace Vantor.Game;

/// <summary>The levels of detail of a part that an actor wears; the actor sets them.</summary>
public sealed class VynActorLOD : DetailLevels<VynActorLOD>;

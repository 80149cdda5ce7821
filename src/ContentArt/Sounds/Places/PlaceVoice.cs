namespace Vantor.ContentArt.Sounds;

/// <summary>The sound of a place, its decibels against other places, and whether it is all around rather than at one spot.</summary>
readonly record struct PlaceVoice(Wave Sound, float Decibels, bool IsAround = false);

namespace Vantor.ContentArt.Sounds;

/// <summary>What a place sounds like, by which it is louder than others, and whether it is all around rather than at one spot.</summary>
readonly record struct PlaceVoice(Wave Sound, float Decibels, bool IsAround = false);

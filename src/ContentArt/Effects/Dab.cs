namespace Vantor.ContentArt.Effects;

/// <summary>What a brush left at one place: how light the colour is, and how much of the ground it covers, from 0 to 1.</summary>
readonly record struct Dab(float Cover, float Light = 1);

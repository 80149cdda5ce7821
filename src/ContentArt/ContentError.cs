namespace Vantor.ContentArt;

/// <summary>A mistake in the content's sources that its author can mend; the text says where and what.</summary>
public sealed class ContentError(string message) : Exception(message);

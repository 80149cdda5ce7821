namespace Vantor.ContentBuilder;

/// <summary>One row as its author meant it.</summary>
/// <param name="Source">File and line, for complaints.</param>
/// <param name="Values">What each column says; lists are separated by bars.</param>
sealed record TableRow(string Source, TableForm Form, Dictionary<string, string> Values);

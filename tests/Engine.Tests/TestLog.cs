/*
 * Serves as factory and logger in one, so warnings and errors of every category land in one list,
 * in the order they came.
 */
using Microsoft.Extensions.Logging;

namespace Vantor.Engine.Tests;

/// <summary>Keeps warnings and errors for a test to read.</summary>
sealed class TestLog : ILoggerFactory, ILogger
{
    public List<string> Lines { get; } = [];

    public ILogger CreateLogger(string categoryName) => this;
    public void AddProvider(ILoggerProvider provider) { }
    public void Dispose() { }
    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;
    public bool IsEnabled(LogLevel logLevel) => logLevel >= LogLevel.Warning;

    public void Log<TState>(LogLevel level, EventId id, TState state, Exception? exception, Func<TState, Exception?, string> format)
    {
        // Asks IsEnabled itself, as callers may log without asking. An exception's message follows
        // the text after a colon.
        if (IsEnabled(level)) Lines.Add(exception is null ? format(state, exception) : $"{format(state, exception)}: {exception.Message}");
    }
}

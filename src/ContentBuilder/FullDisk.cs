namespace Vantor.ContentBuilder;

/// <summary>The one failure of a disk that only its owner can mend.</summary>
static class FullDisk
{
    const int Code = 28, CodeOnWindows = unchecked((int)0x80070070);

    public static bool IsReason(Exception failure) =>
        failure is IOException { HResult: Code or CodeOnWindows } || failure is AggregateException many && many.InnerExceptions.Any(IsReason);
}

namespace Vantor.ContentBuilder;

/// <summary>The one failure of a disk that only its owner can mend: it is full, or the user has had his share of it.</summary>
static class FullDisk
{
    const int Code = 28, CodeOnWindows = unchecked((int)0x80070070), ShareCode = 122, ShareCodeOnMac = 69;

    public static bool IsReason(Exception failure) =>
        failure is IOException { HResult: Code or CodeOnWindows or ShareCode or ShareCodeOnMac }
        || failure is AggregateException many && many.InnerExceptions.Any(IsReason);
}

namespace Vantor.ContentBuilder;

/// <summary>The one failure of a disk that only its owner can mend: it is full, or the user's quota of it is.</summary>
static class FullDisk
{
    const int Code = 28, CodeOnWindows = unchecked((int)0x80070070), Quota = 122, QuotaOnMac = 69;

    public static bool IsReason(Exception failure) =>
        failure is IOException { HResult: Code or CodeOnWindows or Quota or QuotaOnMac }
        || failure is AggregateException many && many.InnerExceptions.Any(IsReason);
}

using System.Collections;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestCaseOrderer(typeof(Vantor.FreeTests))]

namespace Vantor;

/// <summary>
/// Lets several processes share the tests of a program, as the engine exists once in each: whoever is free takes the next test that nobody
/// has begun.
/// </summary>
public sealed class FreeTests : ITestCaseOrderer
{
    /// <summary>Where each test that was begun leaves a file; null for a process that runs its tests alone.</summary>
    static readonly string? begun = Environment.GetEnvironmentVariable("VANTOR_BEGUN_TESTS");

    public IReadOnlyCollection<TTest> OrderTestCases<TTest>(IReadOnlyCollection<TTest> tests) where TTest : notnull, ITestCase =>
        begun is null ? tests : new Free<TTest>(tests);

    /// <summary>The cases of a test. Each is taken when its turn comes, so that several processes can share a long table.</summary>
    sealed class Free<TTest>(IReadOnlyCollection<TTest> tests) : IReadOnlyCollection<TTest> where TTest : notnull, ITestCase
    {
        public int Count => tests.Count;

        public IEnumerator<TTest> GetEnumerator() => tests.Where(static test => Begin(Path.Combine(begun!, test.UniqueID))).GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }

    static bool Begin(string file)
    {
        if (File.Exists(file)) return false;
        try
        {
            using var mark = new FileStream(file, FileMode.CreateNew);
            return true;
        }
        catch (IOException) when (File.Exists(file) || !Directory.Exists(begun)) { return false; }     // another process was quicker, or all is over
    }
}

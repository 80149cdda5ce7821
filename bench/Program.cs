/*
 * Runs the one benchmark whose type name, in lower case and without "Benchmark", is the only
 * argument (PlayBenchmark answers to "play"); anything else lists the names.
 */
using System.Reflection;
using Vantor.Bench;

// Usage: dotnet run -c Release --project bench -- NAME
var benchmarks = Assembly.GetExecutingAssembly().GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Benchmark)) && !type.IsAbstract)
    .ToDictionary(type => type.Name.Replace("Benchmark", "").ToLowerInvariant());

if (args is not [var name] || !benchmarks.TryGetValue(name, out var chosen))
{
    Console.WriteLine("Benchmarks: " + string.Join(' ', benchmarks.Keys.Order()));
    return args.Length == 0 ? 0 : 1;
}
((Benchmark)Activator.CreateInstance(chosen)!).Run();
return 0;

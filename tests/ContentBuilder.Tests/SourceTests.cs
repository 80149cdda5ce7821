/*
 * Reads compiled code to find which source files take part in what a recipe makes, and fails when
 * the recipe's sources, together with the common ones, leave one out. Follow walks from the recipe
 * to the types that its code uses; UsedBy and Read find them in the method bodies, and Add decides
 * which count. FilesOf turns types into files with the debug symbols, so the .pdb must lie beside
 * the assembly. What is learnt about a type is kept in static fields for the next recipe.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using Vantor.ContentBuilder.Places;

namespace Vantor.ContentBuilder.Tests;

/// <summary>
/// What a recipe made is used again until one of its sources changes, by all checkouts. So each must name all code that it is made
/// with: a forgotten file would keep old pictures for good.
/// </summary>
public sealed class SourceTests
{
    /// <summary>
    /// DeclaredOnly leaves inherited members out; UsedBy adds the base type instead, which is then
    /// followed by itself.
    /// </summary>
    const BindingFlags All = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    static readonly Assembly art = typeof(Recipe).Assembly;

    /// <summary>Types that carry what recipes make and have no part in how it looks.</summary>
    static readonly Type[] carriers = [typeof(Recipe), typeof(ContentOutput), typeof(ContentError), typeof(Layout)];

    /// <summary>
    /// Keyed by the number that stands in the code. Two-byte codes begin with 0xFE and are negative
    /// as a short.
    /// </summary>
    static readonly Dictionary<short, OpCode> codes = typeof(OpCodes).GetFields().Select(static field => (OpCode)field.GetValue(null)!)
        .ToDictionary(static code => code.Value);
    static readonly Dictionary<Type, HashSet<Type>> uses = [];
    /// <summary>
    /// Static fields are set in the order they are written, so art must stay above this one.
    /// </summary>
    static readonly ILookup<Type, string> files = FilesOf(art);

    /// <summary>
    /// A new recipe in the assembly joins by itself, as long as it is not abstract and has a
    /// constructor without parameters.
    /// </summary>
    public static TheoryData<Type> Recipes =>
        [typeof(CastleModels), .. art.GetTypes().Where(static type => type.IsSubclassOf(typeof(Recipe)) && !type.IsAbstract)];

    [Theory]
    [MemberData(nameof(Recipes))]
    public void A_recipe_names_all_code_that_it_is_made_with(Type recipe)
    {
        var made = (Recipe)Activator.CreateInstance(recipe)!;
        var sources = made.Sources.Concat(Fingerprints.CommonSources).ToList();
        var used = made.Needs.ToHashSet();                     // their own sources count as well
        // The needed types are in the set already, so Follow stops at them and their code is not
        // searched.
        Follow(recipe, used);
        // A type without method bodies has no files in the lookup, which then gives an empty
        // sequence rather than an error.
        var forgotten = used.Except(made.Needs).SelectMany(static type => files[type]).Distinct()
            .Where(file => !sources.Any(source => Names(source, file)));
        Assert.Empty(forgotten.Order());
    }

    /// <summary>
    /// A source is a file, a folder with all below it, or a folder followed by Recipe.Alone, which
    /// covers only the files directly in it. The added slash keeps src/Art from naming
    /// src/Artist/A.cs.
    /// </summary>
    static bool Names(string source, string file) => file == source || file.StartsWith(source + "/", StringComparison.Ordinal)
        || Path.GetFileName(source) == Recipe.Alone && Path.GetDirectoryName(source) == Path.GetDirectoryName(file);

    static void Follow(Type type, HashSet<Type> used)
    {
        // Marking a type before going on ends the walk when types use each other in a circle.
        if (!used.Add(type)) return;
        // Only direct uses are kept, since how far the walk goes depends on what the recipe needs.
        if (!uses.TryGetValue(type, out var next)) uses[type] = next = UsedBy(type);
        foreach (var other in next) Follow(other, used);
    }

    static HashSet<Type> UsedBy(Type type)
    {
        var found = new HashSet<Type>();
        foreach (var method in type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All)))
            if (method.GetMethodBody()?.GetILAsByteArray() is { } code) Read(method, code, found);
        // Lambdas and iterators are compiled into nested types, so their code is found only
        // through these.
        foreach (var nested in type.GetNestedTypes(All)) Add(nested, found);
        Add(type.BaseType, found);
        return found;
    }

    /// <summary>Every type whose members the code names.</summary>
    static void Read(MethodBase method, byte[] code, HashSet<Type> found)
    {
        // No step in the loop head: i moves by the length of each instruction. One wrong length
        // would make everything after it be read as nonsense.
        for (var i = 0; i < code.Length;)
        {
            // The bytes FE 01, for example, become 0xFE01, the value of ceq.
            var value = code[i] == 0xFE ? (short)(0xFE00 | code[++i]) : code[i];
            var operand = codes[value].OperandType;
            i++;
            if (operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
            {
                // A token may mention type parameters of the method or its type, and cannot be
                // resolved without their arguments.
                var member = method.Module.ResolveMember(BitConverter.ToInt32(code, i),
                    method.DeclaringType!.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null);
                Add(member as Type ?? member!.DeclaringType, found);
                if (member is MethodInfo { IsGenericMethod: true } generic)
                    foreach (var argument in generic.GetGenericArguments()) Add(argument, found);
            }
            // A switch holds a count and then four bytes for each target: three targets take 4 + 4
            // * 3 = 16.
            i += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, i),
                _ => 4,
            };
        }
    }

    static void Add(Type? type, HashSet<Type> found)
    {
        if (type is null) return;
        // Arguments and elements are taken out first, so a List of recipes' types or an array of
        // them counts although the list itself is foreign. Generic types are reduced to their
        // definition, the form under which files knows them.
        foreach (var argument in type.GetGenericArguments()) Add(argument, found);
        if (type.HasElementType) Add(type.GetElementType(), found);
        else if (type.Assembly == art && !carriers.Contains(type)) found.Add(type.IsGenericType ? type.GetGenericTypeDefinition() : type);
    }

    /// <summary>The files in which a type's methods stand, relative to the repository.</summary>
    static ILookup<Type, string> FilesOf(Assembly assembly)
    {
        using var stream = File.OpenRead(Path.ChangeExtension(assembly.Location, ".pdb"));
        using var provider = MetadataReaderProvider.FromPortablePdbStream(stream);
        var reader = provider.GetMetadataReader();
        // Cuts a path such as /home/a/src/B/C.cs to src/B/C.cs, the form in which sources are
        // named. Generated code under obj is left out, and a partial type gets several files.
        return (from handle in reader.MethodDebugInformation
                let document = reader.GetMethodDebugInformation(handle).Document
                where !document.IsNil
                let path = reader.GetString(reader.GetDocument(document).Name).Replace('\\', '/')
                where path.Contains("/src/") && !path.Contains("/obj/")
                let method = assembly.ManifestModule.ResolveMethod(MetadataTokens.GetToken(handle.ToDefinitionHandle()))
                select (Type: method.DeclaringType!, File: path[(path.LastIndexOf("/src/", StringComparison.Ordinal) + 1)..])).Distinct()
            .ToLookup(static place => place.Type, static place => place.File);
    }
}

/*
 * Checks the Assign method of every type marked with RecordAttribute, found by reflection, so a
 * new record is covered without a change here. Two instances are made and initialized, the source
 * is filled with distinct values and assigned to the target, and both are then walked side by
 * side. A field that Assign forgets shows as a different value, an array that it hands over as the
 * same reference.
 */
using System.Reflection;

namespace Vantor.Game.Tests;

/// <summary>Holds for every record that is declared anywhere.</summary>
public sealed class RecordAssignmentTests
{
    public static TheoryData<Type> Records =>
        [.. typeof(ITEM_FACTOR).Assembly.GetTypes().Where(static type => type.IsDefined(typeof(RecordAttribute)))];

    [Theory]
    [MemberData(nameof(Records))]
    public void An_assigned_record_has_the_same_values_in_arrays_of_its_own(Type type)
    {
        var (source, target) = (Made(type), Made(type));
        var next = 1;
        Fill(source, ref next);

        // The struct is boxed in target and the call works on that box, so the result can be read
        // from it afterwards.
        type.GetMethod("Assign")!.Invoke(target, [source]);
        Compare(source, target, type.Name);
    }

    static FieldInfo[] FieldsOf(object record) => record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance);

    static object Made(Type type)
    {
        var record = Activator.CreateInstance(type)!;
        // Initialize has to create each array and text, because Fill and Compare cannot deal with
        // null.
        type.GetMethod("Initialize")!.Invoke(record, null);
        return record;
    }

    /// <summary>Gives every number and text a value that no other one has.</summary>
    static object Fill(object value, ref int next)
    {
        switch (value)
        {
            case int: return next++;
            // The half reveals a float that is passed through an integer on its way.
            case float: return next++ + 0.5f;
            case string: return $"text {next++}";
            case Array array:
                // GetValue hands out a boxed copy of a struct element, so the filled value has to
                // be stored back.
                foreach (var place in Places(array)) array.SetValue(Fill(array.GetValue(place)!, ref next), place);
                return array;
            default:
                foreach (var field in FieldsOf(value)) field.SetValue(value, Fill(field.GetValue(value)!, ref next));
                return value;
        }
    }

    static void Compare(object source, object target, string where)
    {
        if (source is Array array)
        {
            // Checked at each depth, so arrays within the elements of an array must be separate
            // too.
            Assert.False(ReferenceEquals(source, target), $"{where} is shared");
            // The path built here names the spot in a failure and is also what IsLeftOut compares,
            // so a renamed field needs its new name there.
            foreach (var place in Places(array).Where(place => !IsLeftOut(where, place)))
                Compare(array.GetValue(place)!, ((Array)target).GetValue(place)!, $"{where}[{string.Join(',', place)}]");
        }
        else if (source is int or float or string) Assert.True(source.Equals(target), $"{where}: {source} became {target}");
        else
        {
            // Fields marked with SharedAttribute are skipped entirely, in their values as well.
            foreach (var field in FieldsOf(source))
                if (!field.IsDefined(typeof(SharedAttribute))) Compare(field.GetValue(source)!, field.GetValue(target)!, $"{where}.{field.Name}");
        }
    }

    /// <summary>The last two buffs are the client's own.</summary>
    static bool IsLeftOut(string where, int[] place) => where == "G_OBJECT_FOR_AVATAR.mSkillBuffInfo" && place[0] > 10;

    /// <summary>
    /// Yields the indices of an array of any rank, the last axis fastest: a 2 by 3 array gives 0,0
    /// then 0,1 then 0,2 then 1,0. An empty array gives none.
    /// </summary>
    static IEnumerable<int[]> Places(Array array)
    {
        var place = new int[array.Rank];
        for (var i = 0; i < array.Length; i++)
        {
            // A copy, because the counter goes on changing after it has been handed out.
            yield return [.. place];
            // Counts up like an odometer: an axis that reaches its length returns to 0 and carries
            // to the one before it.
            for (var axis = array.Rank - 1; axis >= 0 && ++place[axis] == array.GetLength(axis); axis--) place[axis] = 0;
        }
    }
}

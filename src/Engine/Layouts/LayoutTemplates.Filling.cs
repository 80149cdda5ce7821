using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using NCalc;
using NCalc.Exceptions;

namespace Vantor.Engine;

/// <summary>Puts the values of parameters into a template: "{Title}", or with arithmetic "{Width / 2 - 30}".</summary>
sealed partial class LayoutTemplates
{
    /// <summary>The attribute that leaves an element out when it is empty or "False".</summary>
    const string Condition = "If";

    /// <summary>The attribute that writes an element several times, and the parameter that counts them from 0: "{i}".</summary>
    const string Repetition = "Repeat", Index = "i";

    /// <param name="Parameters">As they were written, by the template or by its user.</param>
    sealed record Use(Dictionary<string, XAttribute> Parameters, Dictionary<string, List<XElement>> Content);

    // Braces without a letter belong to the text: "{0} %".
    [GeneratedRegex(@"\{([^{}]*[A-Za-z_][^{}]*)\}")]
    private static partial Regex Braces();

    [GeneratedRegex(@"[A-Za-z_]\w*")]
    private static partial Regex Word();

    /// <summary>A copy of an element with all values in it; none or several when it says so.</summary>
    IEnumerable<XElement> Fill(XElement element, Use use)
    {
        if (element.Attribute(Repetition) is not { } repetition) return FillOnce(element, use);
        if (!int.TryParse(Fill(repetition, use)?.Value, CultureInfo.InvariantCulture, out var times))
            Mistake(repetition, $"\"{repetition.Value}\" is no whole number");
        return Enumerable.Range(0, times).SelectMany(i =>
            FillOnce(element, use with { Parameters = new(use.Parameters) { [Index] = new(Index, i) } })).ToList();
    }

    IEnumerable<XElement> FillOnce(XElement element, Use use)
    {
        if (element.Attribute(Condition) is { } condition && Fill(condition, use)?.Value is null or "" or "False") return [];
        var isSlot = element.Name.LocalName == Slot;
        var slot = (string?)element.Attribute("Name") ?? "";
        if (isSlot && use.Content.Remove(slot, out var content) && content.Count > 0) return content;

        var children = element.Elements().SelectMany(child => Fill(child, use)).ToList();
        if (isSlot) return children;
        var filled = new XElement(element.Name);
        filled.AddAnnotation(element.Annotation<LayoutOrigin>()!);
        foreach (var attribute in element.Attributes())
            if (attribute.Name.LocalName is not (Condition or Repetition)) filled.Add(Fill(attribute, use));
        filled.Add(children);
        return [filled];
    }

    /// <summary>An attribute with the values in it; left out when it is nothing but an empty parameter.</summary>
    XAttribute? Fill(XAttribute attribute, Use use)
    {
        var text = attribute.Value;
        if (!text.Contains('{')) return Written(attribute.Name.LocalName, text, attribute);

        XObject place = attribute;                             // a wrong value is the mistake of who gave it
        var filled = Braces().Replace(text, braces => Value(braces.Groups[1].Value));
        return filled == "" ? null : Written(attribute.Name.LocalName, filled, place);

        string Value(string formula)
        {
            var words = Word().Matches(formula);
            var isKnown = true;
            var values = Word().Replace(formula, word =>
            {
                if (!use.Parameters.TryGetValue(word.Value, out var parameter))
                {
                    isKnown = false;
                    Mistake(attribute, $"there is no parameter {word.Value}");
                    return "";
                }
                if (parameter.Parent is { Name.LocalName: not Template }) place = parameter;
                return parameter.Value;
            });
            if (!isKnown || words.Count == 1 && words[0].Length == formula.Trim().Length) return values;
            return Calculate(values, place);
        }
    }

    /// <summary>Whole numbers give whole numbers, so that nothing stands between two pixels.</summary>
    string Calculate(string formula, XObject place)
    {
        try
        {
            var value = new Expression(formula, ExpressionOptions.DecimalAsDefault).Evaluate();
            if (value is bool) return value.ToString()!;
            var result = Convert.ToDouble(value, CultureInfo.InvariantCulture);
            return (formula.Contains('.') ? result : Math.Round(result)).ToString(CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is NCalcException or InvalidCastException or FormatException or OverflowException)
        {
            Mistake(place, $"\"{formula}\" cannot be calculated");
            return "0";
        }
    }
}

/*
 * Splits a value into the expressions it can turn out to be, so that each can be checked alone.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Operations;

namespace Vantor.RecordGenerator;

/// <summary>
/// Constants are tested first and stay whole, even under a conversion. For flag ? 5 : 0 the choices
/// are 5 and 0.
/// </summary>
static class OperationExtensions
{
    /// <summary>What a value can be: itself, or everything between which its conditions choose.</summary>
    public static IEnumerable<IOperation> Choices(this IOperation value) => value switch
    {
        { ConstantValue.HasValue: true } => [value],
        IConversionOperation conversion => conversion.Operand.Choices(),
        IConditionalOperation { WhenFalse: { } otherwise } condition => condition.WhenTrue.Choices().Concat(otherwise.Choices()),
        ISwitchExpressionOperation choice => choice.Arms.SelectMany(static arm => arm.Value.Choices()),
        _ => [value],
    };
}

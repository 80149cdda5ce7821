/*
 * Keeps a number as value and text while keys change it, and holds typed input to a maximum.
 * OpenCalculator sets number and limit without telling the popup; the keys go through Enter, which
 * reports each new number to it.
 */
using System.Globalization;

namespace Vantor.Game;

/// <summary>The keys below the fields of an offer. What is too much becomes the most.</summary>
public sealed class UIMarketCalculator : Component
{
    const int MostDigits = 10;

    UIMarketRegistPopup? ownerPopup;
    string inputStrNumber = "";
    int inputNumber, maxNumber;

    public string InputStrNumber => inputStrNumber;

    public int InputNumber => inputNumber;

    public int MaxNumber => maxNumber;

    public void Init(UIMarketRegistPopup owner) => ownerPopup = owner;

    public void OpenCalculator(int number, int max)
    {
        maxNumber = max;
        Write(number);
    }

    /// <param name="key">Its name is its digit.</param>
    public void OnClickNumber(SceneObject key)
    {
        var typed = inputStrNumber + key.Name;
        // Ten digits can exceed an int, so the text is read as a long and cut to the limit before
        // the cast. With a limit of 500, "49" and key 9 give 499; one more 9 gives 4999, which
        // becomes 500.
        Enter(typed.Length <= MostDigits && long.TryParse(typed, CultureInfo.InvariantCulture, out var number)
            ? (int)Math.Min(number, maxNumber) : maxNumber);
    }

    public void OnclickMax() => Enter(maxNumber);

    public void OnClickErase()
    {
        if (inputStrNumber != "") Enter(inputNumber / 10);
    }

    void Enter(int number)
    {
        Write(number);
        ownerPopup?.SetCalculator(number);
    }

    /// <summary>
    /// The text is made from the number, so "0" and key 5 become "5", not "05".
    /// </summary>
    void Write(int number) => (inputNumber, inputStrNumber) = (number, number.ToString(CultureInfo.InvariantCulture));
}

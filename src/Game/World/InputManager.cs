namespace Vantor.Game;

/// <summary>
/// What stands between the buttons of the screen and the character. The world says what it can do; a button asks for it by
/// a part of the method's name, and the first method that has it answers: the order counts.
/// </summary>
public sealed class InputManager
{
    public InputManager() => Instance = this;

    public static InputManager? Instance { get; private set; }

    public CallbackList OnACT = new();

    /// <summary>Whether the button for automatic combat is held, which means something else than a tap.</summary>
    public bool IsPressAuto;

    public void RESERVE_SKILL_SLOT(Action<int> useSkill) => OnACT.Add(useSkill);
    public void RESERVE_NORMAL_ATK(Action act) => OnACT.Add(act);
    public void RESERVE_LJUMP(Action act) => OnACT.Add(act);
    public void RESERVE_SJUMP(Action act) => OnACT.Add(act);
    public void RESERVE_DICE(Action act) => OnACT.Add(act);
    public void RESERVE_PICKUP(Action act) => OnACT.Add(act);
    public void RESERVE_AIRJUMP(Action act) => OnACT.Add(act);
    public void RESERVE_GREET(Action act) => OnACT.Add(act);
    public void RESERVE_CHARGESIGN(Action act) => OnACT.Add(act);
    public void RESERVE_CHEER(Action act) => OnACT.Add(act);
    public void RESERVE_SITDOWN(Action act) => OnACT.Add(act);
    public void RESERVE_DRINK(Action act) => OnACT.Add(act);
    public void RESERVE_AUTOCOMBAT(Action act) => OnACT.Add(act);
    public void RESERVE_BUFFSKILL(Action act) => OnACT.Add(act);
    public void RESERVE_HIGH_BUFFSKILL(Action act) => OnACT.Add(act);
    public void RESERVE_CHARGINGSKILL(Action act) => OnACT.Add(act);

    public void ACT_SKILL(int skillIndex) => OnACT.Run(skillIndex);
    public void ACT_NORMAL_ATK() => OnACT.ExecuteOneShot("NORMAL");
    public void ACT_LJUMP() => OnACT.ExecuteOneShot("LJUMP");
    public void ACT_SJUMP() => OnACT.ExecuteOneShot("SJUMP");
    public void ACT_DICE() => OnACT.ExecuteOneShot("DICE");
    public void ACT_PICKUP() => OnACT.ExecuteOneShot("PICKUP");
    public void ACT_GREET() => OnACT.ExecuteOneShot("GREET");
    public void ACT_CHARGE_SIGN() => OnACT.ExecuteOneShot("CHARGESIGN");
    public void ACT_CHEER() => OnACT.ExecuteOneShot("CHEER");
    public void ACT_SITDOWN() => OnACT.ExecuteOneShot("SITDOWN");
    public void ACT_DRINK() => OnACT.ExecuteOneShot("DRINK");
    public void ACT_AUTOCOMBAT() => OnACT.ExecuteOneShot("AUTOCOMBAT");
    public void ACT_BUFFSKILL() => OnACT.ExecuteOneShot("BUFFSKILL");
    public void ACT_HIGH_BUFFSKILL() => OnACT.ExecuteOneShot("HIGH_BUFFSKILL");
    public void ACT_CHARGINGSKILL() => OnACT.ExecuteOneShot("CHARGINGSKILL");

    /// <summary>Does nothing: sitting down again stands up.</summary>
    public void ACT_GETUP() { }
}

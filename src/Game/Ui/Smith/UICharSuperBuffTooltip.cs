/*
 * Fills a tooltip with the bonuses of the active equipment set: one percentage goes to four labels
 * and a separate one to the critical label, both picked by the index that
 * Get_ActiveSuperPowerIndex returns.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What a set of improved equipment gives. It is seen as long as the sign of the set is held.</summary>
public sealed class UICharSuperBuffTooltip : Component
{
    public const int BuffValue_1 = 5, BuffValue_2 = 7, BuffValue_3 = 9, BuffValue_4 = 11;            // percent
    public const float BuffValue_Cri_1 = 1, BuffValue_Cri_2 = 1.5f, BuffValue_Cri_3 = 2, BuffValue_Cri_4 = 5;

    public Label? LbAttack, LbDefence, LbHp, LbMana, LbCritical;

    public void SetInfo()
    {
        // Indices five apart give the same pair: 2 and 7 both yield 7 percent and 1.5 for
        // critical.
        var (percent, critical) = Get_ActiveSuperPowerIndex() switch
        {
            1 or 6 => (BuffValue_1, BuffValue_Cri_1),
            2 or 7 => (BuffValue_2, BuffValue_Cri_2),
            3 or 8 => (BuffValue_3, BuffValue_Cri_3),
            4 or 9 => (BuffValue_4, BuffValue_Cri_4),
            _ => (0, 0),
        };
        // Without an active set the labels keep their former text; nothing is hidden or cleared
        // here.
        if (percent == 0) return;
        Write(LbAttack, 10442, percent);
        Write(LbDefence, 10443, percent);
        Write(LbHp, 100102, percent);
        Write(LbMana, 100103, percent);
        Write(LbCritical, 100155, critical);
    }

    static void Write(Label? label, [TextId] int value, float percent) =>
        SET_LABEL_FIXCOLOR(label, Format.Text("{0} +{1}%", VynStringTable.Get(value), percent));
}

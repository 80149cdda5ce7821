using System.Collections.Concurrent;
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Attacks: the weapon itself over what it leaves in the air.</summary>
sealed partial class ThingPictures
{
    readonly ConcurrentDictionary<int, Lazy<SKImage>> weapons = [];

    /// <summary>The detail is the weapon, the position in the row the attack's step, from a single cut to a storm.</summary>
    public void Attack(Sketch sketch, SpriteRow row)
    {
        var weapon = int.Parse(row.Detail);
        var people = (weapon / 1000 - 13) / 3 + 1;
        var color = row.Color ?? Palette.Vermilion;
        var light = color.Tuned(people == 3 ? 26 : 0);          // embers glow, rather than blush
        var field = Drawings.SkillField(sketch, color.Tuned(row.Position * 4 - 18, 0.85f, 0.9f));
        field.Inside(Shapes.Circle(50, 50, 42), () =>
        {
            foreach (var trace in AttackTraces.Of(people, row.Position))
            {
                field.Glow(trace, 3, light.Tuned(0, 0.8f, 1.5f).Lighter(0.2f).Faded(0.9f));
                field.FillAround(trace, new(50, 50), 50, light.Tuned(0, 0.2f, 2).Lighter(0.75f), light.Tuned(0, 0.7f, 1.6f).Lighter(0.25f));
            }
        });
        Show(field, weapons.GetOrAdd(weapon, _ => new(() => Take(Weapon(row, weapon), Matrix4x4.Identity, 100))).Value, margin: 17);
    }
}

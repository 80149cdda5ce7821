/*
 * Looks through a layout that has been read and reports mistakes without repairing them. Check
 * relies on what reading has collected: the elements and objects in made and unused, and in set
 * the place where a member was written. It goes from misspelt names over required members,
 * sprites, texts and clips to CheckTexts and CheckTouches, so it must run after reading is done.
 */
using System.Xml.Linq;

namespace Vantor.Engine;

/// <summary>What only the content build looks for, as it would cost the game time and change nothing there.</summary>
sealed partial class LayoutReader
{
    public void Check()
    {
        foreach (var (element, target) in unused) CheckSpelling(target, element);
        foreach (var (element, target) in made)
            foreach (var owner in target.Components.SelectMany(FieldOwners))
                foreach (var member in LayoutMember.Of(owner.GetType()).Values)
                {
                    // Null alone counts as unfilled: an empty string passes, and so does a number
                    // left at 0.
                    if (member.IsRequired && member.Get(owner) is null)
                        Mistake(element, $"{owner.GetType().Name}.{member.Name} must be filled");
                    if (member.Atlas is not null) CheckSprite(owner, member, element);
                }
        // The mistake points to where the label's text was written, if that is recorded, else to
        // the element of the object.
        foreach (var (element, target) in made)
            if (target.Get<Label>() is { FixedText: > 0 } label && Runtime.Current.TextOf(label.FixedText) is null)
                Mistake(set.GetValueOrDefault((label, nameof(Label.Text)), element), $"there is no text {label.FixedText}");
        foreach (var (element, target) in made)
            if (target.Get<ClipPlayer>() is { } player)
                CheckClips(player, set.GetValueOrDefault((player, nameof(ClipPlayer.Clips)), element));
        CheckTexts();
        CheckTouches();
    }

    /// <summary>Whether all is there that a screen's clips change and call.</summary>
    void CheckClips(ClipPlayer player, XObject place)
    {
        // OfType passes over empty entries and clips of other kinds.
        foreach (var clip in player.Clips.OfType<MotionClip>())
        {
            foreach (var curve in clip.Curves.Where(curve => !curve.Fits(player.Object)))
                Mistake(place, $"the clip {clip.Name} changes {curve.Value} of \"{curve.Path}\", which is not there");
            foreach (var happening in clip.Events.Where(happening => player.ListenerFor(happening) is null))
                Mistake(place, $"the clip {clip.Name} calls {happening.Call}, which no component here has");
        }
    }

    void CheckSprite(object owner, LayoutMember member, XElement element)
    {
        if (member.Get(owner) is not string { Length: > 0 } name) return;
        // The member named by Atlas may hold the atlas itself or a sprite that has one; otherwise
        // the sprite on the owner's own object decides. That name must be among the members
        // LayoutMember.Of lists, or the lookup throws.
        var atlas = LayoutMember.Of(owner.GetType())[member.Atlas!].Get(owner) switch
        {
            Atlas own => own,
            Sprite sprite => sprite.Atlas,
            _ => (owner as Component)?.Object.Get<Sprite>()?.Atlas,
        };
        if (atlas is not null && !atlas.Has(name))
        {
            var hint = Spelling.Hint(name, atlas.Sprites.Select(static sprite => sprite.Name));
            var place = set.GetValueOrDefault((owner, member.Name), element);
            Mistake(place, $"the atlas {atlas.Object.Name} has no sprite {name}{hint}");
        }
    }

    /// <summary>
    /// Fields may stay empty, so a misspelt name would go unnoticed. One that is almost that of an empty field is wrong.
    /// </summary>
    void CheckSpelling(SceneObject target, XElement element)
    {
        foreach (var owner in Above(target).SelectMany(static above => above.Components).SelectMany(FieldOwners))
            foreach (var member in LayoutMember.Of(owner.GetType()).Values)
            {
                if (!member.IsReference || !Spelling.IsAlmost(target.Name, member.Name)) continue;
                // A filled member cannot be the one that was missed, so the search goes on; the
                // first empty match ends it, giving one mistake per object.
                if (member.Get(owner) is not null) continue;
                Mistake(element, $"{target.Name} fills no field; did you mean {owner.GetType().Name}.{member.Name}?");
                return;
            }
    }
}

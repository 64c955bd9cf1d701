using System.Numerics;
using Core;
using Veltrane;

namespace Features.Cards;

/// <summary>What all faces of cards want to know of a currency.</summary>
public static class CardLooks
{
    /// <summary>Whether the loaded content is an event's.</summary>
    public static bool IsEventContent => PexilLoader.Instance.DependencyContainer!.Resolve<IContent>() is EventContent;

    public static RarityVisualData RarityLooks(this ICurrency currency) => currency.rarityData.GetVisuals()!;

    /// <summary>The cards that leaving the current level takes; 0 where a last level asks for nothing.</summary>
    public static double CardsNeeded(this IUpgradeableCurrency card) =>
        card.GetLevelUpgradeData(card.currentLevel)?.upgradeRequirements is [var cards, ..] ? cards.requiredAmount : 0;

    /// <summary>The cards held and the cards needed, as in "3/4".</summary>
    public static string CountText(this IUpgradeableCurrency card) =>
        card.CardsNeeded() is > 0 and var needed ? $"{card.Get()}/{needed}" : $"{card.Get()}";

    /// <summary>The collector that a collector's card improves.</summary>
    public static ICollectorEntity CollectorOf(this ICollectorManager collectors, IUpgradeableCurrency card)
    {
        IModifierData modifier = card.modifierDataCollection.modifierDatas[0];
        if (modifier.affectAll) throw new InvalidOperationException("Affect all modifiers are not supported by repeater cards yet");
        return collectors.GetCollector(modifier.modifiableId!);
    }

    /// <summary>Scales and turns a portrait as the character's looks ask.</summary>
    public static void Pose(this Node portrait, CharacterVisualData looks)
    {
        portrait.LocalScale = new Vector3(looks.CardDisplayScale);
        portrait.LocalRotation = looks.CardDisplayRotation;
    }

    /// <summary>Stands a square portrait on its parent's pivot, and gives it the shape of the sprite that it shows.</summary>
    public static void FitToSprite(this Picture portrait)
    {
        if (portrait.Sprite is not { } sprite) return;
        LayoutRect rect = portrait.Rect;
        rect.Pivot = sprite.NormalizedPivot();
        rect.LocalPosition = Vector3.Zero;
        rect.SizeDelta = rect.SizeDelta with { Y = rect.SizeDelta.Y * sprite.AspectRatio() };
    }
}

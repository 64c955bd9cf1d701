/*
 * Fills in the emblem, name and rarity of a business's card and dresses it through the Card on the
 * same object. GeneratorCardUnlocked calls Initialize, which also stores the currency that
 * OnCardClicked hands to its listeners.
 */
using Veltrane;
using Vuxo.Utils;

namespace Features.Cards;

/// <summary>The face of a business's card: emblem, name and rarity.</summary>
public class GeneratorCardBase : Component
{
    [Authored]
    private Label _generatorNameDisplay = null!;

    [Authored]
    private Label _generatorRarityDisplay = null!;

    [Authored]
    private AddressableImage _generatorAddressableImage = null!;

    public Action<IUpgradeableCurrency>? OnClick;

    private IUpgradeableCurrency _currency = null!;

    public void Initialize(IUpgradeableCurrency currency, GeneratorCardBaseOptions options)
    {
        _currency = currency;
        ICurrencyVisualData looks = currency.GetVisuals()!;
        RarityVisualData rarity = currency.RarityLooks();
        bool isEvent = CardLooks.IsEventContent;
        if (options.showName) _generatorNameDisplay.Text = looks.CurrencyName;
        // During an event the word replaces the rarity's name, but the theme below still takes the
        // rarity's colours.
        _generatorRarityDisplay.Text = isEvent ? "EVENT" : rarity.RarityName;
        _generatorAddressableImage.ShowSprite(looks.IconLarge);
        if (options.setTheme) Get<Card>()!.SetTheme(rarity.Colors, isEvent);
    }

    public void OnCardClicked() => OnClick?.Invoke(_currency);
}

/// <summary>
/// A new instance shows the name and applies the theme.
/// </summary>
public class GeneratorCardBaseOptions
{
    public bool showName = true;
    public bool setTheme = true;
}

/*
 * Fills in the portrait, name and rarity that the character and collector views share. A view
 * calls Initialize with options that say which parts to dress, and may then ask for CardCount.
 * Initialize must come first, since both CardCount and OnCardClicked use the currency that it
 * stores.
 */
using Veltrane;
using Vuxo.Utils;

namespace Features.Cards;

/// <summary>What every view of a character's or collector's card shows: portrait, name and rarity.</summary>
public class CharacterCardBase : Component
{
    [Authored]
    private Label _characterNameDisplay = null!;

    [Authored]
    private Label _characterRarityDisplay = null!;

    [Authored]
    private Picture _characterImageDisplay = null!;

    [Authored]
    private AddressableImage _characterAddressableImage = null!;

    public Action<IUpgradeableCurrency>? OnClick;

    private IUpgradeableCurrency _currency = null!;

    public void Initialize(IUpgradeableCurrency currency, CharacterCardBaseOptions options)
    {
        _currency = currency;
        CharacterVisualData looks = currency.GetVisuals<CharacterVisualData>()!;
        RarityVisualData rarity = currency.RarityLooks();
        // With showName off, the label keeps its authored text.
        if (options.showName) _characterNameDisplay.Text = looks.CurrencyName;
        _characterRarityDisplay.Text = rarity.RarityName;
        SetCharacterImage(looks, options.rootObject);
        if (options.setTheme) Get<Card>()!.SetTheme(rarity.Colors, CardLooks.IsEventContent);
    }

    public string CardCount() => _currency.CountText();

    public void OnCardClicked() => OnClick?.Invoke(_currency);

    private void SetCharacterImage(CharacterVisualData looks, SceneObject? root)
    {
        // Without a large icon the picture keeps its authored shape, scale and rotation.
        if (looks.IconLarge.Exists)
        {
            _characterImageDisplay.FitToSprite();
            _characterImageDisplay.Node.Pose(looks);
        }
        // The portrait stays loaded while the root is active, so the root is handed over before
        // the sprite is asked for.
        _characterAddressableImage.SetRootObject(root);
        _characterAddressableImage.ShowSprite(looks.IconLarge);
    }
}

/// <summary>
/// The defaults give a full face; a view that wants less turns parts off.
/// </summary>
public class CharacterCardBaseOptions
{
    public bool showName = true;
    public bool setTheme = true;
    public SceneObject? rootObject;
}

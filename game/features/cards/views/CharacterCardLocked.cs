/*
 * Shows a findable character with the number of cards held, and opens the locked info modal on a
 * tap. CollectorCardLocked also initializes this component for its own face and count.
 */
using Core;
using UI.Modals;
using Veltrane;

namespace Features.Cards;

/// <summary>Somebody who can be found, but hasn't been. A tap tells where.</summary>
public class CharacterCardLocked : Component
{
    /// <summary>
    /// Name and theme are off unless the template turns them on.
    /// </summary>
    [Authored(Optional = true)]
    private bool _setName;

    [Authored(Optional = true)]
    private bool _setTheme;

    [Authored]
    private Label _cardCountDisplay = null!;

    private IUpgradeableCurrency _upgradeableCurrency = null!;
    private ScreenManager _screenManager = null!;

    public void Initialize(IUpgradeableCurrency currency, CharacterCardOptions? options)
    {
        _upgradeableCurrency = currency;
        _screenManager = PexilLoader.Instance.DependencyContainer!.Resolve<ScreenManager>();
        CharacterCardBase face = Get<CharacterCardBase>()!;
        face.Initialize(currency, new CharacterCardBaseOptions { showName = _setName, setTheme = _setTheme, rootObject = options?.rootContainer });
        // The count reads the currency stored by the face, so the face has to be initialized
        // before this.
        _cardCountDisplay.Text = face.CardCount();
    }

    public void OnCardClicked() =>
        _screenManager.ShowModal<CharacterInfoLockedModal>(forceToTopOfQueue: false)?.Initialize(_upgradeableCurrency);
}

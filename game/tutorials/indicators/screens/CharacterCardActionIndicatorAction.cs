/*
 * Finds a character's card by the id in the data, lifts and points at the whole card, and
 * completes on a tap of the button inside it.
 */
using Features.Cards;
using Quarn.Implementation;
using UI.Screens;

namespace Veltrane;

/// <summary>Points at the card of somebody whom the player has met. It must be in view.</summary>
public class CharacterCardActionIndicatorAction : ActionIndicatorAction<CharacterCardActionIndicatorActionData>
{
    private CharacterUpgradeScreen? Screen => Shown<CharacterUpgradeScreen>(GameScreen.Type.CharacterScreen);

    private Component? Card => Screen?.GetCard(data.characterId);

    public override string name => "Character Card Action";

    /// <summary>
    /// A screen that is still waiting for its jump to an anchor isn't ready, nor is a missing one.
    /// </summary>
    protected override bool IsReady => Screen is { WaitingForJumpToAnchor: false };

    protected override bool WaitsOneMoreFrame => true;

    /// <summary>
    /// A card without a CharacterCardUnlocked inside gives null, and Point then fails the action.
    /// </summary>
    protected override Button? FindButton() => Card?.GetInChildren<CharacterCardUnlocked>()?.GetInChildren<Button>();

    /// <summary>
    /// Card can't be missing when this is first asked: the button was just found through it.
    /// </summary>
    protected override SceneObject HighlightFor(Button button) => Card!.Object;

    protected override Node PointerPlaceFor(Button button) => Card!.Node;
}

public class CharacterCardActionIndicatorActionData : IndicatorData<CharacterCardActionIndicatorAction>
{
    private string _characterId = "";

    public string characterId => _characterId;
}

public class CharacterCardActionIndicatorActionDataAsset : PlotPointActionDataAsset<CharacterCardActionIndicatorActionData>;

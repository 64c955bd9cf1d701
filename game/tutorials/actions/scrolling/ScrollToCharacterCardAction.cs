/*
 * Waits for the character screen, then jumps to the card whose anchor is the record's characterId
 * and completes from the jump's callback.
 */
using System.Collections;
using Quarn.Implementation;
using UI.Screens;

namespace Veltrane;

/// <summary>Brings somebody's card into view, once the player is among the people.</summary>
public class ScrollToCharacterCardAction : GameAction<ScrollToCharacterCardActionData>
{
    private CharacterUpgradeScreen? Screen => Shown<CharacterUpgradeScreen>(GameScreen.Type.CharacterScreen);

    public override string name => "Scroll To Character Card Action";

    protected override IEnumerator Steps()
    {
        yield return WhileProcessingUntil(() => Screen is not null);
        // The wait can also end with the action no longer processing, when Screen may still be
        // null, so the state is checked first.
        if (IsProcessing) Screen!.JumpToAnchor(data.characterId, () => Complete(dispatch: true));
    }
}

public class ScrollToCharacterCardActionData : GameActionData<ScrollToCharacterCardAction>
{
    private string _characterId = "";

    public string characterId => _characterId;
}

public class ScrollToCharacterCardActionDataAsset : PlotPointActionDataAsset<ScrollToCharacterCardActionData>;

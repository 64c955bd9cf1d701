using System.Collections;
using Core;
using Quarn.Implementation;
using UI.Modals;

namespace Veltrane;

/// <summary>Waits until the player has agreed to the terms, so that nobody talks behind that dialog.</summary>
public class WaitForTermsAction : BasePlotPointAction
{
    public override string name => "Wait For Terms Action";

    protected override IEnumerator Steps()
    {
        yield return WhileProcessingUntil(() => GoogleTestLab.IsInTestLab || !TermsAgreementModal.NewTermsAgreementRequired());
        Complete(dispatch: true);
    }
}

public class WaitForTermsActionData : GameActionData<WaitForTermsAction>;

public class WaitForTermsActionDataAsset : PlotPointActionDataAsset<WaitForTermsActionData>;

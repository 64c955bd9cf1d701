namespace UI.Screens;

/// <summary>Names the place of the deal at the top of a store. The market doesn't use it at present.</summary>
public class StoreScreenUpperDisplay : Component
{
    [Authored]
    private Anchor featureDealAnchor = null!;

    public Anchor FeatureDealAnchor => featureDealAnchor;
}

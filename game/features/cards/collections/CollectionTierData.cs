namespace UI;

/// <summary>A stretch of the collections' map that opens when all before it is full.</summary>
public class CollectionTierData
{
    [Authored]
    public int Rows;

    public int Capacity => Rows * CollectionRow.Plots;
}

namespace Features.GamePass;

/// <summary>A row of the sheet of promotions, which nothing reads.</summary>
public class PromoExportObj
{
    public string backgroundImage = "", exclusiveRewardImage = "", descriptionText = "";
    public int tier;
}

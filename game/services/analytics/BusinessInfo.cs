namespace Core.Analytics;

/// <summary>A business of the stage; it earns only once it is automated.</summary>
public class BusinessInfo
{
    public string business_id = "";
    public int customers;
    public double cash_earn_rate;
}

namespace Server;

/// <summary>What was checked of a reward link: "true" where it failed, "false" where it passed, "n/a" where it wasn't looked at.</summary>
public class DeepLinkAnalyticErrorObject
{
    public string missingmediasourcestring = "n/a";
    public string mediasourceempty = "n/a";
    public string mediasourcenotadeeplink = "n/a";
    public string mediasourcenotsupported = "n/a";
    public string missingvaluestring = "n/a";
    public string valuestringempty = "n/a";
    public string missingsub1string = "n/a";
    public string sub1stringempty = "n/a";
    public string missingid = "n/a";
    public string missingcurrencyid = "n/a";
    public string missingcurrencyamount = "n/a";
    public string missingeventflag = "n/a";
    public string expired = "n/a";
    public string alreadyused = "n/a";
}

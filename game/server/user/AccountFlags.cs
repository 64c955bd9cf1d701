namespace Server;

/// <summary>What the server says about an account.</summary>
[Flags]
public enum AccountFlags
{
    INTERNAL_VUXO_ACCOUNT = 1,
}

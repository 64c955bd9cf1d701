using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Platform.Credentials;

namespace Platform.SignIn;

/// <summary>
/// Keeps the accounts of this computer in one file. Whoever asks for an anonymous account gets the one that exists,
/// because the player's progress hangs on it.
/// </summary>
public sealed class LocalSignIn : ISignInService
{
    private const string KeyName = "SignInKey";

    private readonly string _file;
    private readonly byte[] _key;
    private readonly List<Account> _accounts = [];
    private readonly Lock _lock = new();
    private Account? _current;

    public LocalSignIn(Surroundings surroundings, ICredentialStore credentials)
    {
        _file = Path.Combine(surroundings.DataFolder, "sign_in.json");
        _key = KeyIn(credentials);
        Conduct = new Conduct(surroundings);
        Read(surroundings.Report);
    }

    public event Action? StateChanged;

    public Conduct Conduct { get; }

    public SignInAccount? CurrentUser => _current;

    public Task<SignInAccount> SignInAnonymouslyAsync() =>
        Answer(() => _current ?? _accounts.Find(account => account.Providers.Count == 0) ?? NewAccount());

    public Task<SignInAccount> SignInWithCredentialAsync(SignInCredential credential) => Answer(() =>
    {
        if (OwnerOf(credential) is { } owner) return owner;
        Account account = NewAccount();
        account.Add(credential);
        return account;
    });

    public Task<SignInAccount> LinkWithCredentialAsync(SignInCredential credential) => Answer(() =>
    {
        Account account = _current ?? throw new AccountLinkException("Nobody is signed in.", isCredentialInUse: false);
        Account? owner = OwnerOf(credential);
        if (owner != null && owner != account) throw new AccountLinkException("The credential opens another account.", isCredentialInUse: true);
        if (account.Providers.Any(entry => entry.ProviderId == credential.ProviderId && entry.UserId != credential.UserId))
            throw new AccountLinkException("The account is linked to another player there.", isCredentialInUse: false);
        if (owner == null) account.Add(credential);
        return account;
    });

    /// <summary>For tests: the player signs out elsewhere.</summary>
    public void SignOut()
    {
        lock (_lock) SetCurrent(null);
        StateChanged?.Invoke();
    }

    /// <summary>For other services: whose token this is, or null when no account has it.</summary>
    public string? AccountOf(string token)
    {
        string id = token.Split('.')[0];
        byte[] expected = Encoding.UTF8.GetBytes(TokenOf(id));
        return CryptographicOperations.FixedTimeEquals(expected, Encoding.UTF8.GetBytes(token)) ? id : null;
    }

    private static byte[] KeyIn(ICredentialStore credentials)
    {
        if (credentials.Get(KeyName) is { } known) return Convert.FromBase64String(known);
        byte[] key = RandomNumberGenerator.GetBytes(32);
        credentials.Set(KeyName, Convert.ToBase64String(key));
        credentials.Save();
        return key;
    }

    private async Task<SignInAccount> Answer(Func<Account> signIn)
    {
        await Conduct.Answer().ConfigureAwait(false);
        Account account;
        bool isOther;
        lock (_lock)
        {
            account = signIn();
            isOther = account != _current;
            SetCurrent(account);
        }
        if (isOther) StateChanged?.Invoke();
        return account;
    }

    private Account NewAccount()
    {
        var account = new Account(this, Guid.NewGuid().ToString("N"), []);
        _accounts.Add(account);
        return account;
    }

    private Account? OwnerOf(SignInCredential credential) =>
        _accounts.Find(account => account.Providers.Contains(new ProviderEntry(credential.ProviderId, credential.UserId)));

    private void SetCurrent(Account? account)
    {
        _current = account;
        ServerJson.WriteFile(_file, new JsonObject
        {
            ["current"] = account?.UserId,
            ["accounts"] = new JsonObject(_accounts.Select(known => KeyValuePair.Create(known.UserId, known.Write()))),
        }, keepsPrevious: true);
    }

    private void Read(Action<string> report)
    {
        JsonObject? file = ServerJson.ReadKept(_file, report);
        foreach (var (id, providers) in file?["accounts"]?.AsObject() ?? [])
        {
            _accounts.Add(new Account(this, id,
                [.. providers!.AsObject().Select(entry => new ProviderEntry(entry.Key, entry.Value!.GetValue<string>()))]));
        }
        _current = _accounts.Find(account => account.UserId == (string?)file?["current"]);
    }

    private string TokenOf(string id) => id + "." + Convert.ToHexStringLower(HMACSHA256.HashData(_key, Encoding.UTF8.GetBytes(id)));

    private sealed class Account(LocalSignIn service, string id, List<ProviderEntry> providers) : SignInAccount
    {
        public override string UserId => id;

        public override string DisplayName => "";

        public override bool IsValid => service._current == this;

        public override IReadOnlyList<ProviderEntry> Providers => providers;

        public void Add(SignInCredential credential) => providers.Add(new ProviderEntry(credential.ProviderId, credential.UserId));

        public JsonNode? Write() => new JsonObject(providers.Select(entry => KeyValuePair.Create(entry.ProviderId, (JsonNode?)entry.UserId)));

        public override async Task<string> GetTokenAsync(bool forceRefresh)
        {
            await service.Conduct.Answer().ConfigureAwait(false);
            return service.TokenOf(id);
        }
    }
}

using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Platform.Credentials;
using Platform.GameServer;
using Platform.Social;

namespace Platform.SignIn;

/// <summary>
/// Keeps the accounts of this computer in one file. Whoever asks for an anonymous account gets the one that exists,
/// because the player's progress hangs on it. The players' own files say whose they are when this one doesn't know: after it was
/// lost, or after a town was brought from another computer.
/// </summary>
public sealed class LocalSignIn : ISignInService
{
    private const string KeyName = "SignInKey";

    /// <summary>Says that every town that was in the folder is among the accounts. Earlier versions left out those that were brought.</summary>
    private const string KnowsAll = "knowsAll";

    private readonly string _file;
    private readonly byte[] _key;
    private readonly List<Account> _accounts = [];
    private readonly InventedPeople _people;
    private readonly Func<string, Guid> _newId;
    private readonly Lock _lock = new();
    private Account? _current;
    private bool _knewAll;

    public LocalSignIn(Surroundings surroundings, ICredentialStore credentials)
    {
        _file = Path.Combine(surroundings.DataFolder, "sign_in.json");
        _key = KeyIn(credentials);
        _people = new InventedPeople(surroundings);
        _newId = surroundings.NewId;
        Conduct = new Conduct(surroundings);
        Read(surroundings.Report);
        TakeUp(surroundings);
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
        Account account = _current ?? throw new AccountLinkException("Nobody is signed in.", LinkError.NoSignedInUser);
        Account? owner = OwnerOf(credential);
        if (owner != null && owner != account)
            throw new AccountLinkException("The credential opens another account.", LinkError.CredentialAlreadyInUse) { UpdatedCredential = credential };
        if (account.Providers.Any(entry => entry.ProviderId == credential.ProviderId && entry.UserId != credential.UserId))
            throw new AccountLinkException("The account is linked to another player there.", LinkError.ProviderAlreadyLinked);
        if (owner == null) account.Add(credential);
        return account;
    });

    public Task<SignInAccount> UnlinkAsync(string providerId) => Answer(() =>
    {
        Account account = _current ?? throw new AccountLinkException("Nobody is signed in.", LinkError.NoSignedInUser);
        account.Remove(providerId);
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

    /// <summary>For other services: the accounts elsewhere that open this one.</summary>
    public IReadOnlyList<ProviderEntry> LinksOf(string account)
    {
        lock (_lock) return [.. Find(account)?.Providers ?? []];
    }

    /// <summary>For other services: the account that this one elsewhere opens, if any.</summary>
    public string? AccountOpenedBy(ProviderEntry link)
    {
        lock (_lock) return OwnerOf(new SignInCredential(link.ProviderId, link.UserId))?.UserId;
    }

    private static void Check(JsonObject file)
    {
        bool isSound = file["current"]?.GetValueKind() is null or JsonValueKind.String
            && (file["accounts"] ?? new JsonObject()) is JsonObject accounts
            && accounts.All(account => KeptAccount.Read(account.Key, account.Value) != null);
        if (!isSound) throw new JsonException("It holds no accounts.");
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
        var account = new Account(this, _newId("account").ToString("N"), []);
        _accounts.Add(account);
        return account;
    }

    private Account? OwnerOf(SignInCredential credential)
    {
        var link = new ProviderEntry(credential.ProviderId, credential.UserId);
        Account? owner = _accounts.Find(account => account.Providers.Contains(link));
        if (owner is null && _people.AccountOf(credential) is { } invented) _accounts.Add(owner = new Account(this, invented, [link]));
        return owner;
    }

    private Account? Find(string? id) => _accounts.Find(account => account.UserId == id);

    private void SetCurrent(Account? account)
    {
        _current = account;
        ServerJson.WriteFile(_file, new JsonObject
        {
            ["current"] = account?.UserId,
            [KnowsAll] = true,
            ["accounts"] = new JsonObject(_accounts.Select(known => KeyValuePair.Create(known.UserId, known.Write()))),
        }, ServerJson.PreviousOf(_file));
    }

    private void Read(Action<string> report)
    {
        JsonObject? file = ServerJson.ReadKept(_file, report, Check);
        foreach (var (id, providers) in file?["accounts"]?.AsObject() ?? []) _accounts.Add(new Account(this, id, [.. KeptAccount.Read(id, providers)!.Providers]));
        _current = Find((string?)file?["current"]);
        _knewAll = ServerJson.ValueOf<bool>(file?[KnowsAll]);
    }

    /// <summary>
    /// Goes on with the town that came to the folder since the last start, of several with the one played last. When the file leads to
    /// no progress, all of them have come; when an earlier version wrote it, nobody knows, and the player's own may be the later one.
    /// </summary>
    private void TakeUp(Surroundings surroundings)
    {
        var players = new PlayerFolder(surroundings.DataFolder);
        // The copy from before may name an account that the player has left since.
        bool isLost = !File.Exists(_file) || _current is null || !players.HasFileOf(_current.UserId);
        IEnumerable<Account> known = isLost ? [] : _accounts.Where(account => _knewAll || account != _current);
        (KeptAccount Account, bool WasPlayed)[] owners = [.. players.Owners(known.Select(account => account.UserId))];
        // In front: a credential that opens two accounts opens the one with the later progress.
        _accounts.InsertRange(0, [.. from owner in owners
                                     where Find(owner.Account.Id) is null
                                     select new Account(this, owner.Account.Id, [.. owner.Account.Providers])]);
        bool hasCome = owners is [{ WasPlayed: true }, ..];
        if (hasCome) _current = Find(owners[0].Account.Id);
        // A town that was replaced by another leaves nothing that its links could open.
        if (_current != null && players.HasFileOf(_current.UserId)) _accounts.RemoveAll(account => !players.HasFileOf(account.UserId));
        if (_accounts.Count == 0 || (_knewAll && owners.Length == 0)) return;
        try
        {
            // Whoever played here before would be taken for the one who sits here now, and get a town of their own.
            if (hasCome && _current?.Providers.FirstOrDefault(link => link.ProviderId == ProviderIds.GooglePlayGames).UserId is { } player)
                LocalPlayGames.BeginAs(player, surroundings);
            SetCurrent(_current);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Then the next start finds the same again.
        }
    }

    private string TokenOf(string id) => id + "." + Convert.ToHexStringLower(HMACSHA256.HashData(_key, Encoding.UTF8.GetBytes(id)));

    private sealed class Account(LocalSignIn service, string id, List<ProviderEntry> providers) : SignInAccount
    {
        public override string UserId => id;

        public override string DisplayName => "";

        public override bool IsValid => service._current == this;

        public override IReadOnlyList<ProviderEntry> Providers => providers;

        public void Add(SignInCredential credential) => providers.Add(new ProviderEntry(credential.ProviderId, credential.UserId));

        public void Remove(string providerId) => providers.RemoveAll(entry => entry.ProviderId == providerId);

        public JsonNode? Write() => new KeptAccount(id, providers).WriteProviders();

        public override async Task<string> GetTokenAsync(bool forceRefresh)
        {
            await service.Conduct.Answer().ConfigureAwait(false);
            return service.TokenOf(id);
        }
    }
}

using System.Reflection;
using Core;
using Core.Client.Context;
using Core.Client.Storage;
using Core.Util;
using Engine;
using Newtonsoft.Json.Linq;

namespace Game.Client;

/// <summary>
/// Loads and saves the player's profile, and chooses the newer one of the local copy and that in the cloud. Saving happens at the
/// end of a frame, when no change is half finished: so a price is always saved together with what was bought for it.
/// </summary>
public class ProfileModule : IClientContextModule
{
    private const string StorageKey = "profile";
    private const long SavePeriod = 5000; // milliseconds
    private const long LoadTimeout = 11000; // milliseconds

    private readonly LocalProfileStorage<LocalProfile> _localStorage = new(StorageKey, ProfileKey.Load());
    private readonly RemoteProfileStorage<LocalProfile> _remoteStorage = new(StorageKey, LoadTimeout);
    private readonly List<ProfileStorage> _savedTogether = [];
    private readonly List<LocalProfileData> _data = [];
    private readonly OrderedDictionary<QuestCategoryId, QuestsData> _quests = [];
    private readonly Stopwatch _saveTimer = new(); // runs since the first request that isn't urgent
    private IClientContext _context = null!;
    private bool _isSaveEnabled;
    private bool _isForceSavePending; // a save was requested while another one was being written
    private bool _isWriteDue;
    private bool _isRemoteWriteDue;
    private bool _isWarned;

    public UserData User { get; private set; } = null!;

    public InventoryData Inventory { get; private set; } = null!;

    public SettingsData Settings { get; private set; } = null!;

    public SeasonData Season { get; private set; } = null!;

    public LeagueData League { get; private set; } = null!;

    public CampaignData Campaign { get; private set; } = null!;

    public ScenarioData Scenario { get; private set; } = null!;

    public ShopData Shop { get; private set; } = null!;

    public AnalyticsData Analytics { get; private set; } = null!;

    public TutorialData Tutorial { get; private set; } = null!;

    public IReadOnlyDictionary<QuestCategoryId, QuestsData> Quests => _quests;

    public IClientContext Context => _context;

    /// <summary>
    /// Whether the local copy has been written. The cloud's copy is sent only after that: if it were newer after a power failure,
    /// rewards saved only locally would be lost.
    /// </summary>
    private bool IsOnDisk => !_localStorage.IsSaving && !Files.HasWork;

    public void Setup(IClientContext context) => _context = context;

    public async Task Load()
    {
        await _localStorage.LoadAsync();
        _savedTogether.Add(_localStorage);
        CreateSections(_localStorage.Model);
        foreach (LocalProfileData data in _data)
            data.Load();
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        _context.AddDisposable(_context.Scheduler.ScheduleLateUpdate(OnLateUpdate));
        _context.AddDisposable(new EventObserver<ApplicationFocusEvent>(OnFocus));
    }

    /// <summary>Saves without waiting for the cloud, which could delay the other modules.</summary>
    public Task Unload() => SaveNow();

    /// <summary>Adds data that is always saved together with the profile, so that both are written or neither.</summary>
    public void SaveTogetherWith(ProfileStorage storage) => _savedTogether.Add(storage);

    /// <summary>Allows saving. Not possible before the copy in the cloud has been checked, which may be newer.</summary>
    public void EnableSave() => _isSaveEnabled = true;

    /// <summary>Requests a save.</summary>
    /// <param name="force">Whether to save at the end of this frame; otherwise within a few seconds.</param>
    public void Save(bool force)
    {
        if (!_isSaveEnabled)
            return;
        if (_localStorage.IsSaving)
        {
            _isForceSavePending = true;
            return;
        }
        foreach (LocalProfileData data in _data)
            data.OnSave();
        if (force)
        {
            _saveTimer.Reset();
            _isWriteDue = true;
        }
        else
        {
            _saveTimer.Start();
        }
    }

    /// <summary>Saves at the end of the program, when there are no more frames: first on this computer, then in the cloud.</summary>
    public async Task SaveAtEnd()
    {
        await SaveNow();
        if (!_remoteStorage.IsLoaded)
            return;
        await Wait.Until(() => IsOnDisk && !_remoteStorage.IsSaving);
        if (_isSaveEnabled)
            await SaveToCloud();
    }

    /// <summary>Loads the copy in the cloud. The copy that was saved more often is used and then written to both places.</summary>
    public async Task LoadRemoteAsync()
    {
        if (!await _remoteStorage.LoadAsync())
            return;
        LocalProfile local = _localStorage.Model, remote = _remoteStorage.Model;
        // The number of saves in a damaged local copy can be wrong, so the cloud's copy is preferred.
        if (remote.UserData.SaveCounter > local.UserData.SaveCounter || _localStorage.IsDamaged && remote.UserData.SaveCounter > 0)
        {
            Log.Info($"remoteCounter = {remote.UserData.SaveCounter} localCounter = {local.UserData.SaveCounter}");
            Log.Info($"remoteTimestamp = {remote.UserData.SaveTimestamp} localTimestamp = {local.UserData.SaveTimestamp}");
            TakeOver(local, remote);
        }
        _remoteStorage.UpdateModel(local);
    }

    public long GetSaveCounter() => _localStorage.Model.UserData.SaveCounter;

    /// <summary>The profile as plain JSON.</summary>
    public string GetReadableSaveData() => _localStorage.ReadableJson;

    /// <summary>
    /// Replaces the saved profile by another one, which the next start will use. Nothing is saved until then. A text that isn't a
    /// profile is rejected.
    /// </summary>
    public async Task<bool> ApplyExternalSave(string data)
    {
        if (!IsProfile(data) || await _localStorage.TryParseNotEncryptedJson(data) == null)
        {
            Log.Error("this is no saved profile");
            return false;
        }
        StopSaving();
        Preferences.Set(StorageKey + "_backup", Preferences.GetString(StorageKey));
        _localStorage.Reset(data);
        if (_remoteStorage.IsLoaded)
            _remoteStorage.Reset(data);
        return true;
    }

    /// <summary>Replaces the saved profile by a new one, which the next start will use. Nothing is saved until then.</summary>
    public void ResetSave()
    {
        StopSaving();
        _localStorage.Reset();
        if (_remoteStorage.IsLoaded)
            _remoteStorage.Reset();
    }

    public void DeleteAll() => _localStorage.Reset();

    private async Task SaveNow()
    {
        await Wait.Until(() => !_localStorage.IsSaving);
        if (!_isSaveEnabled)
            return;
        Save(true);
        _isWriteDue = false;
        await ProfileStorage.SaveTogether([.. _savedTogether]);
    }

    /// <summary>
    /// Sends the cloud exactly what is on this computer's disk. With later changes, the cloud's copy would win at the next start
    /// although the list of owed rewards, which is only here, still contains what that copy already has.
    /// </summary>
    private Task SaveToCloud() => _localStorage.Saved is { } saved ? _remoteStorage.SaveAsync(saved, true) : Task.CompletedTask;

    private void StopSaving() => _isSaveEnabled = _isWriteDue = _isRemoteWriteDue = false;

    private void CreateSections(LocalProfile profile)
    {
        _data.Add(User = new UserData(profile.UserData, this));
        _data.Add(Inventory = new InventoryData(profile.InventoryData, this));
        _data.Add(Settings = new SettingsData(profile.SettingsData, this));
        _data.Add(Campaign = new CampaignData(profile.CampaignData, this));
        _data.Add(Scenario = new ScenarioData(profile.ScenarioData, this));
        _data.Add(Shop = new ShopData(profile.ShopData, this));
        _data.Add(Season = new SeasonData(profile.SeasonData, this));
        _data.Add(League = new LeagueData(profile.LeagueData, this));
        _data.Add(Analytics = new AnalyticsData(profile.AnalyticsData, this));
        _data.Add(Tutorial = new TutorialData(profile.TutorialData, this));
        foreach (QuestCategoryId category in Enum.GetValues<QuestCategoryId>())
        {
            profile.QuestsData.TryAdd(category, new LocalProfile.Quests());
            _quests.Add(category, new QuestsData(profile.QuestsData[category], this));
            _data.Add(_quests[category]);
        }
    }

    /// <summary>Copies all values into the existing sections, because other objects refer to them.</summary>
    private static void TakeOver(LocalProfile local, LocalProfile remote)
    {
        foreach (FieldInfo section in typeof(LocalProfile).GetFields())
        {
            object own = section.GetValue(local)!, other = section.GetValue(remote)!;
            if (own is not Dictionary<QuestCategoryId, LocalProfile.Quests> quests)
            {
                ObjectDeepCopy.CloneFields(own, other, own.GetType().GetFields());
                continue;
            }
            foreach (var (category, list) in (Dictionary<QuestCategoryId, LocalProfile.Quests>)other)
                ObjectDeepCopy.CloneFields(quests[category], list);
        }
    }

    /// <summary>Whether a text is a profile. Needed because any JSON object can be read as an empty one.</summary>
    private static bool IsProfile(string data)
    {
        try
        {
            return JObject.Parse(data) is var json && json["user"] is JObject && json["inventory"] is JObject;
        }
        catch (Newtonsoft.Json.JsonException)
        {
            return false;
        }
    }

    private void OnUpdate(float delta)
    {
        if (_saveTimer.ElapsedMilliseconds <= SavePeriod && !_isForceSavePending)
            return;
        _isForceSavePending = false;
        Save(true);
    }

    private void OnLateUpdate(float delta)
    {
        WarnIfNothingIsWritten();
        if (_isWriteDue)
        {
            _isWriteDue = false;
            _isRemoteWriteDue = _remoteStorage.IsLoaded;
            ProfileStorage.SaveTogether([.. _savedTogether]).Forget();
        }
        else if (_isRemoteWriteDue && IsOnDisk && !_remoteStorage.IsSaving)
        {
            _isRemoteWriteDue = false;
            SaveToCloud().Forget();
        }
    }

    /// <summary>Warns the player if saving fails, once each time that this begins, but not before the first screen is there.</summary>
    private void WarnIfNothingIsWritten()
    {
        if (Files.IsFailing == _isWarned || _context.Application.LocalContext is not { IsLoaded: true })
            return;
        _isWarned = Files.IsFailing;
        if (_isWarned)
            _context.ShowMessageNotification("[notification_not_saved]");
    }

    private void OnFocus(ApplicationFocusEvent e)
    {
        if (!e.IsFocus)
            Save(true);
    }
}

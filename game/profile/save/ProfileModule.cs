using System.Reflection;
using Core;
using Core.Client.Context;
using Core.Client.Storage;
using Core.Util;
using Engine;
using Newtonsoft.Json.Linq;

namespace Game.Client;

/// <summary>
/// Owns the player's profile: reads it, lets the newer of the local and the cloud copy win, and decides when it is
/// written. Writing waits for the end of the frame, when no change is half done; so whenever the power goes, a price is
/// paid and the goods are there, or neither is.
/// </summary>
public class ProfileModule : IClientContextModule
{
    private const string StorageKey = "profile";
    private const long SavePeriod = 5000; // ms
    private const long LoadTimeout = 11000; // ms

    private readonly LocalProfileStorage<LocalProfile> _localStorage = new(StorageKey, ProfileKey.Load());
    private readonly RemoteProfileStorage<LocalProfile> _remoteStorage = new(StorageKey, LoadTimeout);
    private readonly List<ProfileStorage> _savedTogether = [];
    private readonly List<LocalProfileData> _data = [];
    private readonly OrderedDictionary<QuestCategoryId, QuestsData> _quests = [];
    private readonly Stopwatch _saveTimer = new(); // since the first request that may wait
    private IClientContext _context = null!;
    private bool _isSaveEnabled;
    private bool _isForceSavePending; // asked for while a write was running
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
    /// The cloud copy waits for this. If it were ahead when the power goes, it would win at the next start, and the rewards
    /// that it counts as granted would stand in a journal that was never written.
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

    /// <summary>A slow cloud must not keep the others from ending.</summary>
    public Task Unload() => SaveNow();

    /// <summary>A record that belongs to the profile: they reach the disk in one write or not at all.</summary>
    public void SaveTogetherWith(ProfileStorage storage) => _savedTogether.Add(storage);

    /// <summary>Until this is called nothing is written: the cloud copy may yet turn out to be newer.</summary>
    public void EnableSave() => _isSaveEnabled = true;

    /// <param name="force">At the end of this frame; otherwise within some seconds.</param>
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

    /// <summary>
    /// For the end of the program, when no further frame would do it: writes what there is and waits for it, first on this
    /// computer and then in the cloud.
    /// </summary>
    public async Task SaveAtEnd()
    {
        await SaveNow();
        if (!_remoteStorage.IsLoaded)
            return;
        await Wait.Until(() => IsOnDisk && !_remoteStorage.IsSaving);
        if (_isSaveEnabled)
            await _remoteStorage.SaveAsync(true);
    }

    /// <summary>Reads the cloud copy. The copy with more saves behind it wins; from then on both stores hold the same.</summary>
    public async Task LoadRemoteAsync()
    {
        if (!await _remoteStorage.LoadAsync())
            return;
        LocalProfile local = _localStorage.Model, remote = _remoteStorage.Model;
        // A damaged local copy may have lost the very number that is compared, or gained one.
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
    /// Puts another profile in the place of this one, for the next start; until then nothing is saved any more. A text
    /// that is no profile is refused.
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

    /// <summary>A new profile for the next start; until then nothing is saved any more.</summary>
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

    /// <summary>The sections stay the same objects, for others hold them; they take the values of the other copy.</summary>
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

    /// <summary>Any JSON object can be read as a profile, but it would be an empty one.</summary>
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
            _remoteStorage.Save(true);
        }
    }

    /// <summary>Once for each time that it begins.</summary>
    private void WarnIfNothingIsWritten()
    {
        if (Files.IsFailing == _isWarned)
            return;
        _isWarned = Files.IsFailing;
        if (_isWarned && _context.IsLoaded)
            _context.ShowMessageNotification("[notification_not_saved]");
    }

    private void OnFocus(ApplicationFocusEvent e)
    {
        if (!e.IsFocus)
            Save(true);
    }
}

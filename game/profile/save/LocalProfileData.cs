using Core.Util;

namespace Game.Client;

/// <summary>
/// Base of the classes that read and change one section of the profile. Their methods that change something also request a save.
/// </summary>
public abstract class LocalProfileData(ProfileModule profile)
{
    private readonly ProfileModule _profile = profile;

    /// <summary>Called once, when the profile has been read.</summary>
    public virtual void Load()
    {
    }

    /// <summary>Called before every save.</summary>
    public virtual void OnSave()
    {
    }

    /// <summary>Requests a save.</summary>
    /// <param name="force">Whether to save in this frame; otherwise within a few seconds.</param>
    public void Save(bool force) => _profile.Save(force);

    /// <summary>The seconds since a saved time. One in the future, from a clock that was wrong, is set to now.</summary>
    protected static long SecondsSince(ref long noted)
    {
        long now = TimeInfo.LocalTimestampSeconds;
        noted = Math.Min(noted, now);
        return now - noted;
    }

    protected static void AddOnce<T>(List<T> list, T item)
    {
        if (!list.Contains(item))
            list.Add(item);
    }
}

using Core.Util;

namespace Game.Client;

/// <summary>The face of one section of the profile. What changes it asks for a save, also when nothing came out different.</summary>
public abstract class LocalProfileData(ProfileModule profile)
{
    private readonly ProfileModule _profile = profile;

    /// <summary>Once, when the profile has been read.</summary>
    public virtual void Load()
    {
    }

    /// <summary>Before every save.</summary>
    public virtual void OnSave()
    {
    }

    /// <param name="force">In this frame; otherwise within some seconds.</param>
    public void Save(bool force) => _profile.Save(force);

    /// <summary>A noted time that lies in the future comes from a clock that was ahead: it becomes now, so that nobody waits for it.</summary>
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

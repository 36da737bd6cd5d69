namespace Game.Client;

public interface ICrashReporter
{
    /// <summary>Checks whether the reporter can be used.</summary>
    /// <returns>"Available", or what is missing.</returns>
    Task<string> CheckDependencies();

    /// <summary>From now on exceptions that nothing has caught are reported.</summary>
    void Start();
}

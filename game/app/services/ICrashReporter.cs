namespace Game.Client;

public interface ICrashReporter
{
    /// <returns>"Available", or what is missing.</returns>
    Task<string> CheckDependencies();

    /// <summary>From now on errors that nobody caught are reported.</summary>
    void Start();
}

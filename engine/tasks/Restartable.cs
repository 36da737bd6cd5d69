namespace Engine;

/// <summary>
/// Cancels the previous run of an async method when it is started again. The cancelled run ends completely before the new one
/// begins.
/// </summary>
public sealed class Restartable : IDisposable
{
    private CancellationTokenSource? _source;

    public bool IsRunning => _source is { IsCancellationRequested: false };

    public CancellationToken Restart()
    {
        Cancel();
        _source = new CancellationTokenSource();
        return _source.Token;
    }

    /// <summary>Cancels the previous run and returns a token for the next one, which also ends with another token.</summary>
    public CancellationToken Restart(CancellationToken linked)
    {
        Cancel();
        _source = CancellationTokenSource.CreateLinkedTokenSource(linked);
        return _source.Token;
    }

    public void Cancel()
    {
        CancellationTokenSource? source = _source;
        _source = null;
        source?.Cancel();
        source?.Dispose();
    }

    public void Dispose() => Cancel();
}

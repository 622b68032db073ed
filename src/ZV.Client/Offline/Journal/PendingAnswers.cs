namespace ZV.Network;

/// <summary>
/// Answers that one hero waits for in offline play. They reach it on whatever map it is when they are due.
/// </summary>
internal sealed class PendingAnswers
{
    private readonly List<(DateTime Due, Action Answer)> _waiting = [];

    public void Add(float seconds, Action answer) => _waiting.Add((Time.UtcNow.AddSeconds(seconds), answer));

    public void Deliver()
    {
        if (!_waiting.Exists(static entry => entry.Due <= Time.UtcNow))
            return;

        // An answer may have others follow it.
        foreach (var entry in _waiting.Where(entry => entry.Due <= Time.UtcNow).OrderBy(entry => entry.Due).ToList())
        {
            _waiting.Remove(entry);
            entry.Answer();
        }
    }
}

/*
 * Turns the notes written in "play" lines into samples placed in time on a Track. Play hands each
 * line to Add, which works out the timing, has the instrument render the notes and adds them to
 * the shared track. Times are counted in steps, whose length in seconds the sound sets.
 */
namespace ZV.Content.Art;

/// <summary>Plays the "play" lines of one sound onto a track.</summary>
internal sealed class Score(RecipeLine sound, IReadOnlyDictionary<string, Instrument> instruments)
{
    private const string Hold = "-";
    private const string Rest = ".";
    private const string BarLine = "|";
    /// <summary>
    /// A letter's index is its semitones above C, with blanks for the black keys: C is 0, E 4, F 5
    /// and A 9.
    /// </summary>
    private const string Scale = "C D EF G A B";
    private const float ConcertPitch = 440;
    /// <summary>
    /// A4 in the same count: 4 * 12 + 9.
    /// </summary>
    private const int SemitonesToConcertPitch = 57;
    private const float LongestSoundSeconds = 300;

    private readonly float _step = sound.Number("step", 0.1f);
    private readonly float _shift = sound.Number("shift", 0);
    private readonly Track _track = new();

    public Track Play()
    {
        sound.Children.ForEach(line => Add(line.Command == "play" ? line : throw line.Unknown()));
        // Track.ToWave takes a maximum over the notes and would throw if there were none.
        return _track.IsEmpty ? throw sound.Fault("the sound has no notes") : _track;
    }

    /// <summary>A note such as "C4", "F#3" or "Bb2", or a number of hertz.</summary>
    private static float PitchOf(string note, RecipeLine line)
    {
        if (note is not [>= 'A' and <= 'G', .. ("" or "#" or "b") and var sign, >= '0' and <= '9'])
            return float.TryParse(note, System.Globalization.CultureInfo.InvariantCulture, out var hertz) && hertz > 0
                ? hertz
                : throw line.Fault($"'{note}' is not a note");

        // "Bb2" gives 2 * 12 + 11 - 1 = 34, which is 23 semitones below A4. Without a sign the
        // length is 0 and nothing is taken off.
        var semitones = (note[^1] - '0') * 12 + Scale.IndexOf(note[0]) + (sign == "#" ? 1 : -sign.Length);
        return Shifted(ConcertPitch, semitones - SemitonesToConcertPitch);
    }

    private static float Shifted(float pitch, float semitones) => pitch * MathF.Pow(2, semitones / 12);

    private void Add(RecipeLine line)
    {
        var name = line.Word(0, "an instrument and notes");
        var instrument = (
            instruments.GetValueOrDefault(name) ?? throw line.Fault($"there is no instrument '{name}'")
        ).With(line);
        var words = line.Words.Skip(1).Where(word => word != BarLine).ToList();
        var shifts = line.ToNumbers(line.Text("shift") ?? "0", 1, int.MaxValue);
        // "at" counts the sound's steps, not the line's longer or shorter ones: with step=0.1,
        // steps=2 and at=4, notes last 0.2 seconds and start at 0.4.
        var (step, time) = (_step * line.Number("steps", 1), _step * line.Number("at", 0));
        // The notes are played once for each shift, and "times" repeats that whole round:
        // shift=0,7 times=2 makes four passes, at 0, 7, 0 and 7.
        var passes = shifts.Length * line.Whole("times", 1, 1);
        if (step <= 0 || time < 0 || time + passes * words.Count * step > LongestSoundSeconds)
            throw line.Fault($"the notes must lie within 0 and {LongestSoundSeconds} seconds");

        // Music says the same few notes over and over.
        Dictionary<(float Pitch, int Steps), float[]> played = [];
        for (var pass = 0; pass < passes; pass++)
        for (var i = 0; i < words.Count; i++, time += step)
        {
            // In "C4 - - ." the note is held for 3 steps. The holds still take their own turns,
            // silently, so time moves on evenly.
            var steps = 1 + words.Skip(i + 1).TakeWhile(word => word == Hold).Count();
            foreach (var note in words[i] is Hold or Rest ? [] : words[i].Split('+'))
            {
                var pitch = Shifted(PitchOf(note, line), _shift + shifts[pass % shifts.Length]);
                // The track only reads the samples, so one array can be added at many times.
                if (!played.TryGetValue((pitch, steps), out var samples))
                    played[(pitch, steps)] = samples = instrument.Play(pitch, steps * step);
                _track.Add(samples, time);
            }
        }
    }
}

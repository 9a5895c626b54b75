/*
 * Keeps a table of integers in memory, filled from a text file when its State is constructed;
 * reads and changes touch only this table, and Save writes all of it back as lines of key=value.
 */
using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>Whole numbers by key that outlive the program. Changes reach the disk with <see cref="Save"/>.</summary>
public static class Preferences
{
    sealed class State
    {
        public readonly SortedDictionary<string, int> Values = new(StringComparer.Ordinal);

        public State()
        {
            if (!File.Exists(FilePath)) return;
            try
            {
                foreach (string line in File.ReadLines(FilePath))
                {
                    // The last equals sign splits the line, so a key may hold some itself: "a=b=3"
                    // gives 3 under "a=b". A line with no key or no whole number is skipped, and
                    // of a repeated key the later line counts.
                    int at = line.LastIndexOf('=');
                    if (at > 0 && int.TryParse(line.AsSpan(at + 1), CultureInfo.InvariantCulture, out int value)) Values[line[..at]] = value;
                }
            }
            catch (Exception e) when (e.IsFileTrouble())
            {
                // What was read before the trouble stays in the table.
                Log.Warn($"The preferences cannot be read: {e.Message}");
            }
        }
    }

    static State S => HostState<State>.Value;

    static string FilePath => Path.Combine(DataFiles.Folder, "preferences.txt");

    public static int Get(string key, int otherwise = 0) => S.Values.GetValueOrDefault(key, otherwise);
    public static bool Has(string key) => S.Values.ContainsKey(key);
    public static void Set(string key, int value) => S.Values[key] = value;
    public static void Delete(string key) => S.Values.Remove(key);

    /// <summary>Never throws: a game that cannot keep its settings is still a game.</summary>
    public static void Save()
    {
        var text = new StringBuilder();
        foreach (var (key, value) in S.Values) text.Append(key).Append('=').Append(value).Append('\n');
        DataFiles.TryWrite(FilePath, text.ToString());
    }
}

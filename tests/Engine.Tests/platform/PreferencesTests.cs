namespace Engine.Tests;

public sealed class PreferencesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("preferences").FullName;

    private string File => Path.Combine(folder, "user", "preferences.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Remembers_what_was_saved()
    {
        var preferences = new Preferences(File);
        preferences.Set("number", -7);
        preferences.Set("part", 0.1f);
        preferences.Set("name", "Ñandú \"日\"");
        preferences.Set("gone", 1);
        preferences.Delete("gone");
        preferences.Save();
        preferences.Set("number", 8);

        var again = new Preferences(File);
        Assert.Equal(-7, again.GetInt("number"));
        Assert.Equal(0.1f, again.GetFloat("part"));
        Assert.Equal("Ñandú \"日\"", again.GetText("name"));
        Assert.False(again.Has("gone"));
        Assert.Equal(3, again.GetInt("name", 3));
        Assert.Single(Directory.GetFiles(Path.Combine(folder, "user")));
        again.Delete("number");
        again.Save();
        Assert.False(new Preferences(File).Has("number"));
    }

    [Fact]
    public void A_place_that_cannot_be_written_costs_only_the_memory()
    {
        System.IO.File.WriteAllText(Path.Combine(folder, "user"), "in the way");
        var preferences = new Preferences(File);
        preferences.Set("number", 1);

        preferences.Save();
        Assert.Equal(1, preferences.GetInt("number"));
        System.IO.File.Delete(Path.Combine(folder, "user"));
        preferences.Save();

        Assert.Equal(1, new Preferences(File).GetInt("number"));
    }

    [Fact]
    public void What_cannot_be_read_for_now_is_not_overwritten()
    {
        var before = new Preferences(File);
        before.Set("number", 1);
        before.Save();
        Preferences preferences;
        using (System.IO.File.Open(File, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            preferences = new Preferences(File);

        preferences.Set("number", 2);
        preferences.Save();

        Assert.Equal(2, preferences.GetInt("number"));
        Assert.Equal(1, new Preferences(File).GetInt("number"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"number\": ")]
    [InlineData("[1]")]
    [InlineData("{\"number\": {}}")]
    public void Begins_anew_beside_a_broken_file(string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(File)!);
        System.IO.File.WriteAllText(File, text);

        var preferences = new Preferences(File);
        Assert.False(preferences.Has("number"));
        preferences.Set("number", 1);
        preferences.Save();

        Assert.Equal(text, System.IO.File.ReadAllText($"{File}.broken"));
        Assert.Equal(1, new Preferences(File).GetInt("number"));
    }
}

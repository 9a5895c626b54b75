/*
 * Guards what companions say and what they understand. The table of lines must be complete in all
 * languages and short enough for a speech bubble, a friend must vary his words, and a sentence
 * typed by the player must lead to the fitting kind of answer. Choose works on an instance, while
 * Texts and AnswerTo are static and need no friend.
 */
namespace Client.Tests;

public sealed class FriendWordsTests
{
    const int LongestBubble = 48;

    /// <summary>
    /// The category lets a test run pick or leave out this check.
    /// </summary>
    [Fact, Trait("Category", "Forgotten")]
    public void EachLineIsSaidInAllLanguagesAndFitsOverAHead() => Assert.All(FriendWords.Texts, line =>
    {
        // One text for each language, so a new language fails here until all lines have it.
        Assert.Equal(QelLocalization.Languages.Length, line.Value.Length);
        // Entries whose key begins with "words " are free of the length limit.
        if (!line.Key.StartsWith("words ", StringComparison.Ordinal)) Assert.All(line.Value, text => Assert.InRange(text.Length, 2, LongestBubble));
    });

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    [InlineData(1, 1)]
    public void NobodyRepeatsHimself(int race, int gender)
    {
        // One FriendWords serves all moments, so choosing for one must not spoil the next.
        var (friend, words) = (new QelPartyMemberInfo { race = race, gender = gender }, new FriendWords());
        string[] moments =
        [
            FriendWords.Hello, FriendWords.Hurt, FriendWords.Saved, FriendWords.Risen, FriendWords.Yes, FriendWords.Asked, FriendWords.Thanked,
            FriendWords.Well, FriendWords.Parted, FriendWords.Home, FriendWords.Wait, FriendWords.Level,
        ];
        // Three draws in a row must differ, which needs at least three lines per moment for this
        // race and gender.
        foreach (string moment in moments)
            Assert.Equal(3, Enumerable.Range(0, 3).Select(_ => words.Choose(moment, friend)).Distinct().Count());
    }

    /// <summary>
    /// Case and language don't matter. The last row holds "hi" inside "this" and "his" and still
    /// must not count as a greeting, whereas "hi all" does.
    /// </summary>
    [Theory]
    [InlineData("Shall we try the chief again?", FriendWords.Asked)]
    [InlineData("再来一次？", FriendWords.Asked)]
    [InlineData("THANK you!", FriendWords.Thanked)]
    [InlineData("Cám ơn bạn", FriendWords.Thanked)]
    [InlineData("How are you tonight?", FriendWords.Well)]
    [InlineData("Bạn có khỏe không", FriendWords.Well)]
    [InlineData("你还好吗？", FriendWords.Well)]
    [InlineData("Where are you from?", FriendWords.Home)]
    [InlineData("Please wait here", FriendWords.Wait)]
    [InlineData("what level are you?", FriendWords.Level)]
    [InlineData("hi all", FriendWords.Hello)]
    [InlineData("Chào mọi người!", FriendWords.Hello)]
    [InlineData("Gute Nacht!", FriendWords.Parted)]
    [InlineData("안녕히 계세요", FriendWords.Parted)]
    [InlineData("this was his last", FriendWords.Yes)]
    public void WhatTheHeroWritesIsUnderstood(string text, string moment) => Assert.Equal(moment, FriendWords.AnswerTo(text));
}

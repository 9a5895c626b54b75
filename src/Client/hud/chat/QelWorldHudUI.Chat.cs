namespace Client;

// The chat, as others speak to it.
public sealed partial class QelWorldHudUI
{
    internal readonly ChatBox Chat = new();

    /// <summary>A line that needs no label. Texts and names of players in it have gone through <see cref="PlayerText"/>.</summary>
    public void AppendChatEntry(string tabKey, string sysCat, string richLine, bool isPlayerChat) => Chat.Add(tabKey, sysCat, richLine, isPlayerChat);

    /// <summary>A message of the game, labelled by what it is about.</summary>
    public void AppendChatLog(string msg) => Chat.Tell(msg);

    /// <param name="msg">Only for players who want to read such things.</param>
    /// <param name="hexColor">Such as "#ffe066".</param>
    public void AppendSystemLog(string msg, string hexColor) => Chat.Note(msg, hexColor);

    /// <summary>What another player said.</summary>
    public void AppendRemoteChat(int channel, string? sender, string? guildName, string? text) => Chat.Hear(channel, sender, text);

    /// <summary>Sends what was typed, or does what it commands.</summary>
    public void SubmitChatInput(string? raw) => Chat.Submit(raw);

    /// <summary>The keyboard types into the chat from now on.</summary>
    public void FocusChatInput(bool preserveHeight) => Chat.Focus();
}

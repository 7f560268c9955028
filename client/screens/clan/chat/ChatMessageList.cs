using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using static Simulation.Messages.ClanServiceMessage.Types;

namespace OrvClient.UI;

/// <summary>
/// Everything that was said, the newest at the foot. The list follows it until the player scrolls up; then a new row moves
/// nothing. Small buttons lead back down, and to the wishes out of sight.
/// </summary>
internal sealed class ChatMessageList : Node
{
    private const float Reach = 8;
    private const float Glide = 0.2f;

    private readonly Column msgContainer = new() { Name = "Talk", Spacing = 12, Padding = new(12, 16, 12, 16) };
    private readonly ScrollView scrollViewChatMessages;
    private readonly BlockButton buttonChatDown = Kit.Round(static brush => brush.Cord("M20 30 L40 50 L60 30", Palette.Ivory, 14), Palette.Gold);
    private readonly JumpButton buttonCardUp = new(Signs.Up);
    private readonly JumpButton buttonCardDown = new(Signs.Down);
    private readonly Node beginning = new() { Name = "Nobody has spoken" };
    // Wider than the list, because a new row swells over its sides for a moment.
    private readonly Node sight = new Node { Name = "Sight" }.Fill(left: -40, right: -40);
    private readonly ClipPlayer gliding;
    private Node? newMessageSeparator;
    private ChatDisplayer? lastChatMessage;
    private uint newestDateTime;
    private bool followingChat = true;
    private int newMessageCount;
    private bool isBlocked;

    public ChatMessageList()
    {
        scrollViewChatMessages = new(msgContainer, ScrollView.Side.Bottom);
        gliding = new(this) { UsesRealTime = true };
        buttonChatDown.Active = buttonCardUp.Active = buttonCardDown.Active = false;
        buttonCardUp.AnchorMin = buttonCardUp.AnchorMax = new(1, 1);
        buttonCardDown.AnchorMin = buttonCardDown.AnchorMax = buttonChatDown.AnchorMin = buttonChatDown.AnchorMax = new(1, 0);
        (buttonCardUp.Size, buttonCardDown.Size, buttonChatDown.Size) = (new(150, 64), new(150, 64), new(68, 72));
        (buttonCardUp.AnchoredPosition, buttonCardDown.AnchoredPosition, buttonChatDown.AnchoredPosition) = (new(-87, -42), new(-169, 48), new(-48, 47));
        var whatToDo = Kit.Title(Words.WhatClansDo, 26);
        whatToDo.Wraps = true;
        beginning.Add(Kit.Icon(Emotes.Hooray.Still).Place(140, 0, 240, 240), Kit.Title(Words.ClanBeginsHere, 40).Place(0, 250, 520, 54), whatToDo.Place(20, 310, 480, 76));
        beginning.Place(100, 130, 520, 390);
        Add(sight, beginning, scrollViewChatMessages, buttonCardUp, buttonCardDown, buttonChatDown);

        buttonChatDown.onClick += GoToLastMessage;
        buttonCardUp.onClick += () => GoToCard(buttonCardUp.Target);
        buttonCardDown.onClick += () => GoToCard(buttonCardDown.Target);
        scrollViewChatMessages.LateUpdated += OnChatScrollChange;
        scrollViewChatMessages.DragBegan += gliding.Stop;
    }

    /// <summary>The player looks at the talk.</summary>
    public bool Focused { get; private set; }

    public IEnumerable<ChatDisplayer> Rows => msgContainer.Children.OfType<ChatDisplayer>();

    public void SetFocused(bool isFocused)
    {
        if (Focused && !isFocused)
            KeepPlace(RemoveSeparator);
        Focused = isFocused;
        UpdateLastMessage();
    }

    public void Block(bool blocks)
    {
        isBlocked = blocks;
        foreach (var row in Rows.ToList())
            row.Block(blocks);
    }

    public void ShowAges()
    {
        foreach (var row in Rows)
            row.ShowAge();
    }

    public void ShowMembers()
    {
        foreach (var row in Rows)
            row.ShowMembers();
    }

    public void OnPlayerLeft(ProfileData player)
    {
        foreach (var row in Rows.ToList())
            row.OnPlayerLeft(player);
    }

    /// <summary>The whole history, in the order in which it happened. What doesn't stay is never built.</summary>
    public void OnFullChat(ClanEvents events)
    {
        DestroyChatDisplayers();
        var seen = ServiceProvider.userHistory.lastClanMessageDateTime;
        var (shown, firstNew) = (new List<IMessageWrapper>(), -1);
        foreach (var message in Merge(events))
        {
            var isFirstNew = firstNew == -1 && message.DateTime > seen;
            if (isFirstNew)
                firstNew = shown.Count;
            if (isFirstNew || shown.Count == 0 || !shown[^1].CanJoin(message))
                shown.Add(message);
        }

        newMessageCount = firstNew == -1 || Focused ? 0 : shown.Count - firstNew;
        var toSkip = shown.Count(static message => message.IsMessage) - ConfigData.config.ClanMaxChatMessages;
        for (var i = 0; i < shown.Count; i++)
        {
            if (i == firstNew)
                AddSeparator();
            if (shown[i].IsMessage && toSkip-- > 0)
                continue;
            Build(shown[i]);
        }

        newestDateTime = shown.Count > 0 ? shown[^1].DateTime : 0;
        TellCount();
        UpdateLastMessage();
        GoToSeparator();
    }

    /// <summary>Something new.</summary>
    public void ReceiveChatMessage(ClanServiceMessage message)
    {
        IMessageWrapper? wrapper = message switch
        {
            { Type: ClanMessageTypes.RequestJoin, JoinRequest: { } request } => new JoinRequestWrapper(request),
            { Type: ClanMessageTypes.Chat, Chat: { } chat } => new ChatWrapper(chat),
            { Type: ClanMessageTypes.CardRequest, CardRequest: { } request } => new CardRequestWrapper(request),
            { Type: ClanMessageTypes.FriendlyMatch, FriendlyMatch: { } match } => new FriendlyMatchWrapper(match),
            { Type: ClanMessageTypes.SeasonPassReward, SeasonPassReward: { } reward } => new SeasonPassRewardWrapper(reward),
            _ => null,
        };
        if (wrapper == null)
            return;

        var height = msgContainer.Height;
        KeepPlace(() => Append(wrapper));
        if (followingChat)
            GlideToLastMessage(msgContainer.Height - height);
        UpdateLastMessage();
    }

    public void DestroyChatDisplayers()
    {
        msgContainer.Clear();
        (newMessageSeparator, lastChatMessage, newMessageCount) = (null, null, 0);
        followingChat = true;
    }

    /// <summary>To the first row that nobody has read, or to the newest. Whoever has missed nothing reads on further up.</summary>
    public void GoToSeparator()
    {
        if (!followingChat && newMessageSeparator is not { IsAlive: true })
            return;
        msgContainer.Arrange();
        GoToLastMessage();
        if (newMessageSeparator is not { IsAlive: true } separator || msgContainer.Height <= Height)
            return;
        // Never further up than needed: everything new stays in sight if it fits.
        if (separator.Corners.UpperLeft.Y > scrollViewChatMessages.Viewport.Corners.UpperLeft.Y)
            scrollViewChatMessages.SnapTo(separator);
    }

    /// <summary>Also called when the player has written something, and wants to see it.</summary>
    public void GoToLastMessage()
    {
        followingChat = true;
        gliding.Stop();
        scrollViewChatMessages.StopMovement();
        msgContainer.AnchoredPosition = default;
    }

    /// <summary>
    /// Each kind in its own order. What happened in the same second stands so: join requests, messages, gifts, battles, wishes.
    /// </summary>
    private static IEnumerable<IMessageWrapper> Merge(ClanEvents events)
    {
        var messages = Merge(events.Messages.Select(static chat => (IMessageWrapper)new ChatWrapper(chat)), events.JoinRequests.Select(static request => (IMessageWrapper)new JoinRequestWrapper(request)));
        var offers = Merge(events.CardRequests.Select(static request => (IMessageWrapper)new CardRequestWrapper(request)), events.FriendlyMatches.Select(static match => (IMessageWrapper)new FriendlyMatchWrapper(match)));
        return Merge(offers, Merge(events.SeasonPassRewards.Select(static reward => (IMessageWrapper)new SeasonPassRewardWrapper(reward)), messages));
    }

    private static IEnumerable<IMessageWrapper> Merge(IEnumerable<IMessageWrapper> first, IEnumerable<IMessageWrapper> second)
    {
        var (a, b) = (new Queue<IMessageWrapper>(first), new Queue<IMessageWrapper>(second));
        while (a.Count + b.Count > 0)
            yield return a.Count > 0 && (b.Count == 0 || a.Peek().DateTime < b.Peek().DateTime) ? a.Dequeue() : b.Dequeue();
    }

    /// <summary>One bad record hides nothing else.</summary>
    private void Build(IMessageWrapper wrapper, bool isNew = false)
    {
        lastChatMessage = null;
        try
        {
            lastChatMessage = wrapper.GetChatDisplayer();
        }
        catch (Exception error)
        {
            Log.Exception(error, $"A row of the clan's talk can't be shown: {wrapper.GetType().Name}");
        }

        if (lastChatMessage is not { } row)
            return;
        msgContainer.Add(row);
        row.OnAdded();
        if (isBlocked)
            row.Block(true);
        if (!isNew || !Focused)
            return;
        Singleton.Instance.SoundPlayer.PlaySound(row is ChatDisplayerEvent { IsOwnPromotion: true } ? Sounds.LevelUp : Sounds.Message);
        row.Pop(0.6f);
        if (row is ChatDisplayerEmote emote)
            emote.Play();
    }

    private void Append(IMessageWrapper wrapper)
    {
        var isFirstNew = !Focused && newMessageSeparator is not { IsAlive: true };
        if (isFirstNew)
            AddSeparator();
        newestDateTime = Math.Max(newestDateTime, wrapper.DateTime);
        if (isFirstNew || wrapper is not ChatWrapper text || !text.CanJoin(lastChatMessage))
        {
            Build(wrapper, isNew: true);
            if (!Focused)
            {
                newMessageCount++;
                TellCount();
            }

            DropOldest();
        }
    }

    private void DropOldest()
    {
        if (Rows.Count(static row => row.IsMessage) > ConfigData.config.ClanMaxChatMessages)
            Rows.First(static row => row.IsMessage).Destroy();
    }

    private void AddSeparator()
    {
        RemoveSeparator();
        newMessageSeparator = new Node { Name = "New messages" }.High(40);
        newMessageSeparator.Add(new ImageHSBA(Sprites.Filling(Palette.Gold)).Place(4, 18, ChatDisplayer.RowWidth - 8, 5), new ImageHSBA(Sprites.Badge).Place(ChatDisplayer.RowWidth / 2 - 100, 2, 200, 36),
            Kit.Title(Words.NewMessages, 23).Place(ChatDisplayer.RowWidth / 2 - 92, 1, 184, 34));
        msgContainer.Add(newMessageSeparator);
    }

    private void RemoveSeparator()
    {
        newMessageSeparator?.Destroy();
        newMessageSeparator = null;
    }

    /// <summary>Whatever the player looks at counts as read.</summary>
    private void UpdateLastMessage()
    {
        if (!Focused)
            return;
        if (newestDateTime > 0)
            ServiceProvider.userHistory.lastClanMessageDateTime = newestDateTime;
        newMessageCount = 0;
        TellCount();
    }

    private void TellCount() => MessageManager.SendMessage(MessageTypes.ChatMessageCount, new IntMessage { value = newMessageCount });

    /// <summary>Lets the old rows glide up to make room for a new one.</summary>
    private void GlideToLastMessage(float distance)
    {
        GoToLastMessage();
        if (Focused && distance > 0)
            gliding.Play(new Clip(Glide).Move((float y) => msgContainer.AnchoredPosition = new(0, y), (0, -distance), (Glide, 0, Ease.Out)));
    }

    /// <summary>What comes or goes moves nothing for who reads further up.</summary>
    private void KeepPlace(Action change)
    {
        var reading = followingChat ? null : FirstInView();
        var place = reading?.Corners.UpperLeft.Y ?? 0;
        change();
        msgContainer.Arrange();
        if (reading is { IsAlive: true })
            scrollViewChatMessages.Shift(new(0, place - reading.Corners.UpperLeft.Y));
    }

    private ChatDisplayer? FirstInView()
    {
        var top = scrollViewChatMessages.Viewport.Corners.UpperLeft.Y;
        return Rows.FirstOrDefault(row => row.Corners.LowerLeft.Y < top);
    }

    private void OnChatScrollChange()
    {
        followingChat = gliding.IsPlaying || msgContainer.Height <= Height || msgContainer.AnchoredPosition.Y > -Reach;
        buttonChatDown.Active = !followingChat;
        beginning.Active = msgContainer.Children.Count == 0;

        var (above, below, first, last) = (0, 0, default(Node), default(Node));
        foreach (var child in msgContainer.Children)
        {
            if (child is not ChatDisplayerRequestCard || child.IsVisibleFrom(sight))
                continue;
            if (child.Position.Y > sight.Position.Y)
            {
                above++;
                last = child;
            }
            else
            {
                below++;
                first ??= child;
            }
        }

        buttonCardUp.Show(above, last);
        buttonCardDown.Show(below, first);
    }

    /// <summary>Into the middle of the view.</summary>
    private void GoToCard(Node? wish)
    {
        if (wish is { IsAlive: true })
            scrollViewChatMessages.SnapTo(wish, new(0, Height / 2 - wish.Height / 2));
    }

    /// <summary>To the next wish outside of the view, and how many there are.</summary>
    private sealed class JumpButton : ReboundButton
    {
        private readonly Label textCount = Kit.BrightValue("", 28);
        private int shown = -1;

        public JumpButton(Action<Brush> arrow) => Body.Add(new ImageHSBA(Sprites.Toast),
            Kit.Icon(arrow).Place(20, 12, 36, 36), Kit.Icon(SocialSigns.Wish).Place(58, 9, 42, 42), textCount.Place(98, 12, 40, 36));

        public Node? Target { get; private set; }

        public void Show(int count, Node? target)
        {
            Target = target;
            Active = count > 0;
            if (count != shown)
                textCount.Text = $"{shown = count}";
        }
    }
}

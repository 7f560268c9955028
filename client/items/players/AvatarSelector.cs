using Language;
using OrvClient.Services;
using Simulation.Inventory;

namespace OrvClient.UI;

/// <summary>Where a player chooses a face.</summary>
public sealed class AvatarSelector : ItemSelector<AvatarDisplayer>
{
    public bool SetAvatarSelected(int avatarType, IReadOnlyCollection<int> avatars) => Select(avatarType, avatars);

    public int GetAvatarSelected() => selectedIndex;

    protected override IEnumerable<int> AllTypes() => AvatarData.List.Select(static avatar => avatar.Type);

    protected override AvatarDisplayer Create() => new();

    protected override void Show(AvatarDisplayer displayer, int type, bool isOwned, bool isNew)
    {
        if (!ConfigExtraData.TryGetAvatar(type, out var avatar))
            return;
        displayer.Initialize(chosen => Press(chosen, type, isOwned), type, avatar, teamColor: null);
        displayer.SetGrayscale(!isOwned);
        displayer.SetButtonAnimation(isOwned);
        displayer.ImageLock.Active = !isOwned;
        displayer.IsNew = isNew;
    }

    protected override Words WhereToGet(int type) => !AvatarData.TryGet(type, out var avatar) ? Words.PrizesBringIt
        : avatar.GetFromCardType != 0 ? Words.CardBringsFace
        : avatar.AvailableInStore ? Words.StoreHasIt
        : Words.PrizesBringIt;

    protected override bool IsNew(int type) => ServiceProvider.userHistory?.avatars.IsNew(type) == true;
    protected override void SetViewed() => ServiceProvider.userHistory?.avatars.SetViewed();
    protected override bool IsUnlockable(int type) => ConfigExtraData.TryGetAvatar(type, out var avatar) && avatar.unlockable;
}

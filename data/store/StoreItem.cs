using Simulation.Messages;

namespace Simulation.Store;

public sealed partial class StoreItem
{
    /// <summary>It carries the parameters that its content needs.</summary>
    public bool HasParameters => ContentType switch
    {
        ContentTypes.Chests => ParametersCase == ParametersOneofCase.ChestParameters,
        ContentTypes.Cards => ParametersCase == ParametersOneofCase.CardParameters,
        ContentTypes.Gold => ParametersCase == ParametersOneofCase.GoldParameters,
        ContentTypes.Gems => ParametersCase == ParametersOneofCase.GemParameters,
        ContentTypes.Avatar => ParametersCase == ParametersOneofCase.AvatarParameters,
        ContentTypes.TeamColor => ParametersCase == ParametersOneofCase.TeamColorParameters,
        ContentTypes.Emote => ParametersCase == ParametersOneofCase.EmoteParameters,
        ContentTypes.TowerSkin => ParametersCase == ParametersOneofCase.TowerSkinParameters,
        _ => true,
    };

    /// <summary>What it gives is chosen for the player, so that the choice must be kept.</summary>
    public bool IsPersistent
    {
        get
        {
            if (!HasParameters)
                throw new InvalidOperationException($"Store item {Type} of {ContentType} carries {ParametersCase}.");

            switch (ContentType)
            {
                case ContentTypes.Chests:
                    return ChestParameters.IsPersistent;
                case ContentTypes.Cards:
                    return CardParameters.IsPersistent;
                case ContentTypes.Gold:
                    return GoldParameters.IsPersistent;
                case ContentTypes.Gems:
                    return GemParameters.IsPersistent;
                case ContentTypes.Avatar:
                    return AvatarParameters.IsPersistent;
                case ContentTypes.TeamColor:
                    return TeamColorParameters.IsPersistent;
                case ContentTypes.Emote:
                    return EmoteParameters.IsPersistent;
                case ContentTypes.TowerSkin:
                    return TowerSkinParameters.IsPersistent;
                case ContentTypes.SeasonPass:
                    return false;
                default:
                    Console.WriteLine($"ERROR: StoreItem IsPersistent not implemented ItemTypes: {ContentType}");
                    return false;
            }
        }
    }

    public static partial class Types
    {
        public sealed partial class ChestParameters
        {
            public bool IsPersistent => false;
        }

        public sealed partial class CardParameters
        {
            public bool IsPersistent => !Fixed || MinAmount != MaxAmount;
        }

        public sealed partial class GoldParameters
        {
            public bool IsPersistent => false;
        }

        public sealed partial class GemParameters
        {
            public bool IsPersistent => false;
        }

        public sealed partial class InventoryParameters
        {
            public bool IsPersistent => !Fixed;
        }
    }
}

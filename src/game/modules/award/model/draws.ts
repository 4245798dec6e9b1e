import { gameProto } from '#proto';
import { neighbours } from '../../../../neighbours';
import { UserController } from '../../../control/UserController';
import { LotteryType } from '../../../net/protocol/Misc15';

const { ActorDataType, BagType, ItemType } = gameProto.enum_def;

/** What the player had before the last draw, by the numbers of the tables. */
let owned: ReadonlySet<number> = new Set();

/** Each draw request notes anew what there is, so that its result can tell what is new. */
export function noteOwned(type: LotteryType): void {
  const idsOf = (kind: number): number[] =>
    (neighbours.ActorDataStrategyFactory.getDataList(kind) ?? []).map(({ id }) => id);
  owned = new Set(
    {
      [LotteryType.Weapon]: () => {
        const inBag = UserController.getInstance().bagInfo.getAllEquips(BagType.enBag_Weapon);
        const worn = neighbours.EquipmentManager.getWearEqDataByType(ItemType.itWeapon);
        return [...inBag, ...(worn ? [worn] : [])].map(({ itemConfigId }) => itemConfigId);
      },
      [LotteryType.Collection]: () => idsOf(ActorDataType.ADT_CollectionData),
      [LotteryType.Artifact]: () => idsOf(ActorDataType.ADT_Artifact),
    }[type](),
  );
}

export const wasOwned = (id: number): boolean => owned.has(id);

/*
 * Recognizes chests among the units of a map and opens them: the contents are shown each time, but
 * the server is told and the chest marked open only if its index isn't noted as opened yet.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import { Monster } from '../../../unit/actor/monster/Monster';
import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';
import { BoxBagMgr } from './BoxBagMgr';

const { AbyssWonderland } = gameProto.AbyssFbType;
const { enStaticObject } = gameProto.enum_def.EntityType;

export const isChest = ({ data }: Unit): boolean =>
  data instanceof VoMonster && data.cfgMonster?.race === enStaticObject;
/** From 1. */
export const indexOf = ({ data }: Unit): number => (data as VoMonster).getAttr(Prop.MONSTER_Idx);
/** Shows what lies in one of the realm. The server notes the first time. */
export function openChest(chest: Unit): void {
  // The index is read from the monster's data without a check, so callers must pass a unit for
  // which isChest holds.
  const idx = indexOf(chest);
  App.ViewManager.show(ViewId.BOX_BAG_REWARD_VIEW, { type: AbyssWonderland, idx });
  // Asked after the window is shown, so a chest opened before can still be looked into.
  if (BoxBagMgr.instance.isOpened(idx)) return;
  Abyss100.setBoxFlag(idx);
  if (chest instanceof Monster) chest.setSecretBoxIsOpen(true);
}

import { App } from '../../../../App';
import { CFG_Monster_Int, CFG_StdBuff } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { type Examples, ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { MapManager } from '../../../map/MapManager';
import { Buff, type BuffEntry } from '../../../unit/Buff';
import { VoMonster } from '../../../unit/VoMonster';

const TOAD = 10_051;

const burns = (): Buff[] => {
  const rows = CFG_StdBuff.getList().filter(({ icon, isHealBuff }) => icon && !isHealBuff);
  return rows.slice(0, 5).map(({ id }, idx) => new Buff({ idx, buff_id: id, overlay: idx % 3 } as BuffEntry));
};

/** Only the bar is seen of this boss. He burns, and somebody has hurt him already. */
function hurtBoss(): Node {
  const data = new VoMonster();
  data.cfgMonster = CFG_Monster_Int.getOrNull(TOAD);
  data.setHpMax(12_000);
  data.setHp(7300);
  data.vestActorName = '青岚';
  data.buffs.push(...burns());
  const boss = { data, getHp: () => data.getHp(), getHpMax: () => data.getHpMax(), isValidUnit: () => true };
  return { components: [{ ...boss, discriminator: 'Unit' }] } as unknown as Node;
}

/** As long as the list is open there is a world, with nobody in it but one who burns and has more besides. */
function burn(): void {
  const buffs = burns();
  const unit = { data: { getBuffArray: () => buffs } };
  const real = Object.getOwnPropertyDescriptor(MapManager, 'curMap')!;
  Object.defineProperty(MapManager, 'curMap', { ...real, get: () => ({ getEntityByHandle: () => unit }) });
  const end = {};
  App.EventManager.addEventListener(
    GameEvent.VIEW_CLOSE,
    () => {
      Object.defineProperty(MapManager, 'curMap', real);
      App.EventManager.targetOff(end);
    },
    end,
  );
}

export const examples: Examples = {
  [ViewId.TARGET_HP_BAR]: () => ({ target: hurtBoss() }),
  [ViewId.BUFF_LIST_VIEW]: () => {
    burn();
    return { isHeal: false, margin: 40, position: { x: 683, y: 640 }, showGid: 0, handle: '1' };
  },
};

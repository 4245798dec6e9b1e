import { App } from '../../../../App';
import { CFG_StdBuff } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { type Examples, ViewId } from '../../../../config/ViewConst';
import { MapManager } from '../../../map/MapManager';
import { Buff, type BuffEntry } from '../../../unit/Buff';

/** As long as the list is open there is a world, with nobody in it but one who burns and has more besides. */
function burn(): void {
  const rows = CFG_StdBuff.getList().filter(({ icon, isHealBuff }) => icon && !isHealBuff);
  const buffs = rows.slice(0, 5).map(({ id }, idx) => new Buff({ idx, buff_id: id, overlay: idx % 3 } as BuffEntry));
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
  [ViewId.BUFF_LIST_VIEW]: () => {
    burn();
    return { isHeal: false, margin: 40, position: { x: 683, y: 640 }, showGid: 0, handle: '1' };
  },
};

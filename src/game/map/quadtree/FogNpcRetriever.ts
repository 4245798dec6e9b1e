// The game doesn't use this: `QuadtreeManager` shows and hides people and places.

import { CFG_SceneFog_Int } from '../../../config/autoCFG/ConfigInterface';
import type { Node } from '../../../engine/node/Node';
import type { Box } from '../../../engine/node/space';
import { NpcActiveOperate, NpcType } from '../../unit/npc/NpcDefine';
import { NpcManager } from '../../unit/npc/NpcManager';
import { QuadtreeRetriever } from './QuadtreeRetriever';

/**
 * Switches the nodes of people and places on when they are retrieved and off when they are
 * discarded, and tells their component each time. Whoever counts as gone for his type is hidden
 * even when he is retrieved.
 */
interface NpcRecord extends Box {
  readonly id: number;
  readonly node: Node;
  readonly comp: { showSelfNode(): void; hideSelfNode(): void };
  readonly type: NpcType;
}

/** People and places that vanish when they have been opened. */
export class FogNpcRetriever extends QuadtreeRetriever<NpcRecord> {
  /**
   * One that is already off is skipped, so `hideSelfNode` isn't called again for somebody hidden
   * by `onRetrieve`.
   */
  protected override onDiscard({ node, comp }: NpcRecord): void {
    if (!node.active) return;
    node.active = false;
    comp.hideSelfNode();
  }

  protected override onRetrieve(record: NpcRecord): void {
    const visible = !isGone(record);
    record.node.active = visible;
    if (visible) record.comp.showSelfNode();
    else record.comp.hideSelfNode();
  }
}

/**
 * Tasks and dungeons are gone as soon as `NpcManager` has them as active. A fog place must also
 * have `Remove` in its table row: without a row it stays visible, as do all other types.
 */
function isGone({ id, type }: NpcRecord): boolean {
  const { instance } = NpcManager;
  if (type === NpcType.Task) return instance.isActiveTaskNpc(id);
  if (type === NpcType.Dungeon) return instance.isActiveDungeonNpc(id);
  const vanishes = CFG_SceneFog_Int.getOrNull(id)?.activeOperate === NpcActiveOperate.Remove;
  return type === NpcType.Fog && vanishes && instance.isActiveFogNpc(id);
}

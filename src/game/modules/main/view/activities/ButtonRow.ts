/*
 * Builds and maintains the buttons of one layout from the function table. Each refresh filters the
 * table's rows, reuses the buttons whose row is still seen, creates the missing ones and destroys
 * the rest, then puts the nodes in order. The buttons array is the only record of what the row
 * owns, so clear empties it as it destroys.
 */
import type { CFG_ActivityFunc } from '../../../../../config/autoCFG/ConfigInterface';
import { CFG_ActivityFuncEx } from '../../../../../config/newCfg/core/CFG_ActivityFuncEx';
import { ConditionStd } from '../../../../../config/struct/ConditionStd';
import type { Node } from '../../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../../engine/prefab/prefab';
import { MapManager } from '../../../../map/MapManager';
import { ActivityBtn } from '../../../commonComp/notices/ActivityBtn';

/** Buttons of one row of the table, in the table's order, for all functions that the player may see now. */
export class ButtonRow {
  private buttons: ActivityBtn[] = [];

  constructor(
    private readonly layout: Node,
    private readonly type: number,
    /** By the `subType` of the row, from 1. */
    private readonly templates: readonly Prefab[],
  ) {}

  find(funcId: number): Node | null {
    return this.buttons.find((button) => button.isValid && button.funcId === funcId)?.node ?? null;
  }

  clear(): void {
    for (const { node } of this.buttons.splice(0)) node.destroy();
  }

  /** Buttons that may stay aren't touched. */
  refresh(): void {
    const rows = CFG_ActivityFuncEx.getFunctionListByType(this.type).filter(isSeen);
    const old = new Map(this.buttons.filter(({ isValid }) => isValid).map((button) => [button.cfgId, button]));
    this.buttons = rows.flatMap((row) => {
      const button = old.get(row.id) ?? this.create(row);
      // Whatever remains in the map after this pass belongs to rows no longer seen, and is
      // destroyed below.
      old.delete(row.id);
      return button ?? [];
    });
    for (const { node } of old.values()) node.destroy();
    // With A and C in the layout and B new at its end, place 1 holds C, so B moves there and C
    // needs no move.
    this.buttons.forEach(({ node }, place) => {
      if (this.layout.children[place] !== node) this.layout.addChild(node, place);
    });
  }

  private create(row: CFG_ActivityFunc): ActivityBtn | null {
    // A subType of 2 takes templates[1]; without a template the row gets no button and flatMap
    // drops it.
    const template = this.templates[row.subType - 1];
    if (!template) return null;
    const node = this.layout.addChild(instantiate(template));
    node.name = `actBtn_${row.id}`;
    const button = node.getComponent(ActivityBtn)!;
    button.sort = row.sort;
    button.setData(row);
    return button;
  }
}

/** Some are only for certain dungeons. */
function isSeen({ funcId, show_fb_id }: CFG_ActivityFunc): boolean {
  // No list means every map; without a current map the dungeon id counts as 0.
  return !ConditionStd.isHide(funcId) && (!show_fb_id || show_fb_id.includes(MapManager.curMap?.fbId ?? 0));
}

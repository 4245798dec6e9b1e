/*
 * Mounts the real tip prefab on a stage and checks what it says about a thing that doesn't help.
 * The tables hold one sword and three boosts, each with its own condition, and all conditions are
 * answered with no. What the tip shows therefore depends on the kind of condition and on the bag.
 * One sword lies in the fight bag for all cases, and it is the one weapon the tip can list.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../../../App';
import { testTables } from '../../../../../config/autoCFG/testTables';
import { ConditionStd } from '../../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../../config/ViewConst';
import { assets } from '../../../../../engine/assets/Assets';
import { host } from '../../../../../engine/assets/source';
import { DiskSource } from '../../../../../engine/host/DiskSource';
import { Node } from '../../../../../engine/node/Node';
import { stage } from '../../../../../engine/node/Stage';
import { instantiate, type Prefab } from '../../../../../engine/prefab/prefab';
import { Logger } from '../../../../../framework/log/Logger';
import { EventManager } from '../../../../../manager/event/EventManager';
import { BoxBagItemVo } from '../../model/BoxBagItemVo';
import { BoxBagMgr } from '../../model/BoxBagMgr';
import { BagType } from '../../model/grid';
import { AbyssItemTipView } from './AbyssItemTipView';

Logger.setTags(0);
// Set before anything is loaded: the prefab in beforeAll is read from the assets folder.
host.source = new DiskSource('assets');
assets.bundleOf = () => 'mainRes';

const { emAC_AbyssTakeWeaponCnt, emAC_AbyssTakeWeaponType, emAC_FinishedQuest } = gameProto.enum_def.ActorCondition;
const [SWORD, LONELY, DISTANT, STUDIED] = [1, 2, 3, 4];
/**
 * A thing of type 2 that differs from the others only in its id and condition.
 */
const boost = (id: number, type: number, value: number) => ({
  ...{ id, type: 2, name: '', desc: '', pic: '', effect_weapontype: 0, awards: [] },
  condition: { type, value },
});
// The sword's range is 1 while DISTANT asks for 3, so it is of another range.
testTables({
  CFG_AbyssBase: { max_weapon: 7 },
  CFG_Item_Int: { 9: { id: 9, name: '剑', type: 0, range_type: 1 } },
  CFG_AbyssItemStyle: {},
  CFG_AbyssItems: {
    [SWORD]: { id: SWORD, type: 1, item_id: 9, name: '剑', desc: '', pic: '', awards: [] },
    [LONELY]: boost(LONELY, emAC_AbyssTakeWeaponCnt, 0),
    [DISTANT]: boost(DISTANT, emAC_AbyssTakeWeaponType, 3),
    [STUDIED]: boost(STUDIED, emAC_FinishedQuest, 5),
  },
});

let tip: Prefab;
beforeAll(async () => {
  // The cast lets App do with a single manager in place of the full set.
  App.register({ EventManager: () => EventManager.getInstance() } as never);
  vi.spyOn(console, 'error').mockReturnValue(); // things have no pictures
  // Each of the three conditions counts as unmet, whatever its value and the bag's contents.
  ConditionStd.answer({
    met: Object.fromEntries(
      [emAC_AbyssTakeWeaponCnt, emAC_AbyssTakeWeaponType, emAC_FinishedQuest].map((type) => [type, () => false]),
    ),
  });
  // The bag manager is shared, so the sword is added once here and not in each case.
  BoxBagMgr.instance.addItemToBag(BagType.FIGHT, new BoxBagItemVo('sword', { id: SWORD, quality: 1 }, BagType.FIGHT));
  tip = await assets.load('prefab', ViewId.ABYSS_ITEM_TIPS_VIEW);
});

// An empty reason means that the side panel stays closed. The third case is marked all the same,
// only without a list of weapons. The last repeats the first thing in the safe box, where it gets
// neither mark nor list.
test.each([
  ['too many weapons', LONELY, BagType.FIGHT, true, '多把武器', 1],
  ['weapons of another range', DISTANT, BagType.FIGHT, true, '非远程武器', 1],
  ['anything else', STUDIED, BagType.FIGHT, true, '', 0],
  ['nothing in the safe box', LONELY, BagType.SAFE, false, '', 0],
])('the tip in the bag tells what keeps a thing from helping: %s', (_, id, bagType, isVoid, why, weapons) => {
  const scene = new Node('scene');
  stage.run(scene);
  const node = instantiate(tip);
  const view = node.getComponent(AbyssItemTipView)!;
  // The data has to be there before the node joins the scene, as the view reads it when it starts.
  Object.assign(view, { viewData: { data: new BoxBagItemVo('boost', { id, quality: 1 }, bagType), bagType } });
  scene.addChild(node);
  // One short frame lets the view start and fill itself.
  stage.step(0.02);
  expect(view.cell.redNode.active).toBe(isVoid);
  // The number of rows is checked along with the panel, so a closed one mustn't hold any weapons
  // either.
  expect([view.side.active, view.rows.children.length]).toEqual([why !== '', weapons]);
  // Skipped without a reason, as every text contains the empty one and the check would prove
  // nothing.
  if (why) expect(view.sideTitle.string).toContain(why);
});

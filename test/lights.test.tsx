/*
 * Boots the game once and checks that lights in its interface play when they should. Two tests
 * open a view by an example address, feed a server answer or a changed record straight into the
 * model, let time pass and read arrow and rows through one shared helper. The third builds a card
 * on its own and reads its rays at once, without waiting. Each change is made only after the view
 * has opened and settled.
 */
import { beforeAll, expect, test } from 'vitest';
import { gameProto } from '#proto';
import { Card } from '../assets/mainRes/ui/skill/drawResult';
import { App } from '../src/App';
import { AppConfig } from '../src/AppConfig';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import type { Node } from '../src/engine/node/Node';
import { instantiate, prefab } from '../src/engine/prefab/prefab';
import { ActorDataStrategyFactory } from '../src/game/data/ActorDataStrategyFactory';
import { AttrHaveNextCell } from '../src/game/modules/commonComp/attributes/AttrHaveNextCell';
import { DrawResultCard } from '../src/game/modules/commonComp/rewards/DrawResultCard';
import { drawnCard } from '../src/game/modules/draw/model/drawnCard';
import { receiveEquipment } from '../src/game/modules/equipment/model/receiveEquipment';
import { DefenceStrengthPanel } from '../src/game/modules/equipment/upgrade/DefenceStrengthPanel';
import { openExample } from '../src/game/modules/gallery/openExample';
import { MountTipsCom } from '../src/game/modules/mount/view/MountTipsCom';
import { boot, opened, pass, tap } from './boot';

beforeAll(() => boot());

/** Whether a blow has the arrow, and all rows are lit. */
const seen = (arrow: Node, rows: ReadonlyMap<number, Node>): readonly boolean[] => [
  arrow.scale !== 1,
  rows.size > 0 && [...rows.values()].every((row) => row.getComponent(AttrHaveNextCell)?.saoGuan?.node.active),
];

test('after a step of armour arrow and rows play, also when the next slot is chosen then', async () => {
  openExample(`${ViewId.EQUIPMENT_STRENGTH_MAIN}#armour`);
  const panel = await opened(ViewId.EQUIPMENT_STRENGTH_MAIN, DefenceStrengthPanel);
  await pass(0.5);
  // Index of the first cell whose mark is active, or -1 if none is, so it can be asked again after
  // the change.
  const chosen = (): number => panel.cells.findIndex(({ select }) => select!.active);
  const before = chosen();
  // `chosen` counts from zero and `pos` from one: with the first cell chosen, index 0 becomes
  // `pos` 1.
  receiveEquipment().s_equip_grid_data_5!({ grids: [{ pos: before + 1, strong: 41 }] } as never);
  await pass(0.1);
  expect([chosen() === before, seen(panel.level.arrow, panel.attrs.GetVisibleItems())]).toEqual([false, [true, true]]);
});

test('so they do after a mount has grown, on both pages', async () => {
  openExample(ViewId.MOUNT_VIEW);
  const panel = await opened(ViewId.MOUNT_VIEW, MountTipsCom);
  const type = gameProto.enum_def.ActorDataType.ADT_RideData;
  // The strategy's handler is called directly with the record. The page has to be in front before
  // that, hence the tap and the wait on both sides of it.
  const grow = async (page: number, lv: number, val: number) => {
    await pass(0.5);
    tap(panel.tabs[page]!.node);
    await pass(0.5);
    ActorDataStrategyFactory.getStrategy(type)!.handleChange({ type, data: { type, id: 2, idx: 0, lv, val } } as never);
    await pass(0.2);
    return seen(panel.arrows[page]!, panel.list.GetVisibleItems());
  };
  // The calls run one after the other, so page 1 has grown before page 0 is tapped.
  expect([await grow(1, 4, 65536 + 11), await grow(0, 5, 65536 + 11)]).toEqual([
    [true, true],
    [true, true],
  ]);
});

test('with the animation skipped a new skill stays dark, and a weapon shines', () => {
  AppConfig.lastSkillDrawLv = 0;
  const node = App.gameScene!.UILayer.addChild(
    instantiate(prefab(<Card isDrawn icon="func-skill" slot={undefined} />)),
  );
  const card = node.getComponent(DrawResultCard)!;
  const isLit = (type: Prop, id: number): boolean => {
    card.setCard(drawnCard({ type, id, count: 1, quality: 10, isNew: true }));
    card.open();
    return card.more!.light.rays.active;
  };
  expect([isLit(Prop.Skill, 101), isLit(Prop.Item, 1017)]).toEqual([false, true]);
});

/*
 * Checks how red dots get onto buttons and component nodes, and whether the tree of registered
 * dots agrees with the config tables. The first two tests drive one dot registered here, by a
 * shared flag and the event that has its check run again. The last three only read what the
 * manager describes and compare it with table rows. All of them share one booted game and one
 * manager, so nodes and the flag outlive a test unless it removes or resets them.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../src/App';
import {
  CFG_ActivityFunc,
  CFG_BrilliantActFunc,
  CFG_Function,
  CFG_MainFunc,
} from '../src/config/autoCFG/ConfigInterface';
import { GameEvent } from '../src/config/GameEvent';
import { ConditionStd } from '../src/config/struct/ConditionStd';
import { Component } from '../src/engine/node/Component';
import { Node } from '../src/engine/node/Node';
import { Logger } from '../src/framework/log/Logger';
import { UIButton } from '../src/game/component/buttons/UIButton';
import { GlobalFunc } from '../src/manager/GlobalFunc';
import { dot } from '../src/manager/redPoint/describe';
import { RedPointNode, RedPointSystem } from '../src/manager/redPoint/RedPointDecorator';
import { RedPointManager } from '../src/manager/redPoint/RedPointManager';
import { RedPointType } from '../src/manager/redPoint/RedPointType';
import { boot } from './boot';

/**
 * The dot's check reads this when it runs, so a change shows nothing until the event makes the
 * manager ask again; that is why knock sets it first and emits afterwards.
 */
let isWaiting = false;

beforeAll(async () => {
  Logger.setTags(0);
  for (const name of ['log', 'warn'] as const) vi.spyOn(console, name).mockImplementation(() => {});
  await boot();
  RedPointManager.instance.init();
  // The second name is the parent: this one check lights its own dot and, through it, the one of
  // TEAM_ENTER.
  RedPointManager.instance.registerRedPoint(
    dot('TEAM_APPLY_RED', 'TEAM_ENTER', () => isWaiting, ['TEAM_APPLY_LIST_UPDATE']),
  );
});

function knock(isThere: boolean): void {
  isWaiting = isThere;
  App.EventManager.emitEvent(GameEvent.TEAM_APPLY_LIST_UPDATE);
}

test('who wants to join the team puts a red dot on the corner of two buttons', () => {
  const [list, entrance] = [80, 26].map((size) => {
    const node = App.gameScene!.UILayer.addChild(new Node());
    node.setSize(size, size);
    return node.addComponent(UIButton);
  }) as [UIButton, UIButton];
  // Binding the same type twice must leave one dot node; a second one would make three entries in
  // `dots` and fail the comparison.
  for (let time = 0; time < 2; time++) list.bindRedType(RedPointType.TEAM_APPLY_RED);
  entrance.bindRedType(RedPointType.TEAM_ENTER);
  const dots = [list, entrance].flatMap(({ node }) => node.children.filter(({ name }) => name === '_redPoint_'));
  const look = () => dots.map(({ x, y, active }) => [x, y, active]);
  // Both places fit half the button's size less 13: 80 gives 40 - 13 = 27, and 26 gives 13 - 13 =
  // 0.
  expect(look()).toEqual([
    [27, 27, false],
    [0, 0, false],
  ]);
  knock(true);
  expect(dots.map(({ active }) => active)).toEqual([true, true]);

  list.node.destroy();
  knock(false);
  const log = vi.spyOn(Logger, 'log');
  knock(true);
  expect(log).toHaveBeenLastCalledWith(expect.stringContaining('未找到: TEAM_APPLY_RED')); // none is left behind
  // Unbinding doesn't hide the dot. The last knock had lit it, and it stays lit when the flag
  // drops, because nothing updates it any more.
  entrance.unbindRedType(RedPointType.TEAM_ENTER);
  knock(false);
  expect(dots[1]!.active).toBe(true); // it's a cell that waits for other data
});

test('a component names its own dots', () => {
  // Raised before the component exists, so the dot can only be lit by the binding itself and not
  // by a later event.
  knock(true);
  const lines: unknown[] = [];
  vi.spyOn(Logger, 'log').mockImplementation((line) => lines.push(line));
  const dot = new Node('dot');
  @RedPointSystem
  class TeamPanel extends Component {
    /**
     * The field is null until onLoad fills it, so the binding has to look at it after onLoad. The
     * log lines below also hold the order: bound, set up, and cleaned up when the node is
     * destroyed.
     */
    @RedPointNode(RedPointType.TEAM_APPLY_RED) red: Node | null = null;
    protected override onLoad(): void {
      this.red = dot;
    }
  }
  dot.active = false;
  const node = App.gameScene!.UILayer.addChild(new Node());
  node.addComponent(TeamPanel);
  expect(dot.active).toBe(true);
  node.destroy();
  expect(lines).toEqual([
    '红点节点已自动绑定: TEAM_APPLY_RED -> dot',
    'TeamPanel 红点系统已初始化',
    'TeamPanel 红点系统已清理',
  ]);
});

test('whatever lights the button of the activity hall stands in the hall', () => {
  const lit = RedPointManager.instance.describe().filter(({ parentId }) => parentId === 'BRILLIANT_ACTIVITY');
  const shown = CFG_BrilliantActFunc.getList().flatMap<string | undefined>(
    ({ funcId }) => CFG_Function.getOrNull(funcId)?.redPointType,
  );
  expect(lit.map(({ id }) => id).filter((id) => !shown.includes(id))).toEqual([]);
  // Without this an empty list of dots would pass the check above.
  expect(lit.length).toBeGreaterThan(0);
});

test('no button over the map waits for a dot that exists only for each row of a table', () => {
  const ofRows = RedPointManager.instance.describe().filter(({ paramList }) => paramList);
  const bound = CFG_ActivityFunc.getList().flatMap<string | undefined>(
    ({ funcId }) => CFG_Function.getOrNull(funcId)?.redPointType,
  );
  expect(ofRows.map(({ id }) => id).filter((id) => bound.includes(id))).toEqual([]);
});

test('whatever lights the button of the menu stands in the menu, however rich a beginner is', () => {
  vi.spyOn(GlobalFunc, 'checkIsEnough').mockReturnValue([true, 0]);
  const dots = RedPointManager.instance.describe();
  // Climbs the parents up to the dot directly under NAV: for A under B under NAV it gives B. A dot
  // whose line ends elsewhere gives its topmost ancestor, which the filter for `below` then drops.
  // The parents must not form a loop, or the climb would not end.
  const wayOf = (id: string): string => {
    const parent = dots.find((one) => one.id === id)?.parentId;
    return !parent || parent === 'NAV' ? id : wayOf(parent);
  };
  const below = dots.filter(({ id }) => dots.some((one) => one.id === wayOf(id) && one.parentId === 'NAV'));
  const { emAC_FinishedQuest } = gameProto.enum_def.ActorCondition;
  for (const tasks of [13, 25, 60]) {
    // Plays three stages of progress: at 25, a condition that asks for quest 25 is met and one
    // that asks for 26 is not.
    ConditionStd.answer({ met: { [emAC_FinishedQuest]: ({ value }) => Number(value) <= tasks } });
    const shown = CFG_MainFunc.getList().flatMap<string | undefined>(({ funcId }) =>
      ConditionStd.isHide(funcId) ? [] : CFG_Function.getOrNull(funcId)?.redPointType,
    );
    // A dot without a parameter list is checked once with undefined; one with a list counts as lit
    // if a single parameter lights it.
    const lit = below.filter(({ checkFunc, paramList = [undefined] }) => paramList.some((param) => checkFunc?.(param)));
    expect([...new Set(lit.map(({ id }) => wayOf(id)))].filter((id) => !shown.includes(id))).toEqual([]);
  }
});

import { expect, test } from 'vitest';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import { Node } from '../../../../engine/node/Node';
import { stage } from '../../../../engine/node/Stage';
import { EventManager } from '../../../../manager/event/EventManager';
import type { ViewOptions } from '../../../../manager/views/View';
import type { CampaignTask } from '../../campaign/model/CampaignMgr';
import { CampaignTaskCom } from './CampaignTaskCom';

const { CAMPAIGN_VIEW, CAMPAIGN_GRID_TIP_VIEW } = ViewId;
// Found under 1 for urgent events and 7, the id of the task below.
testTables({ CFG_SparkExpEvent: { 1: { 7: { id: 1, idx: 7, desc: '', funId: 1 } } } });

test('the reward of an errand comes after the map, which hides what was there before it', () => {
  const events = EventManager.getInstance();
  const shown: unknown[] = [];
  let isOpened = false;
  let onGone: ViewOptions['onGone'];
  App.register({
    EventManager: () => events,
    TimeManager: () => ({ getLeftTimeBySerEnd: () => 0 }),
    ViewManager: () => ({
      isOpened: () => isOpened,
      show(id: string, [cell]: number[], options?: ViewOptions) {
        shown.push([id, cell]);
        // Kept so that the test can report the map as gone.
        if (id === CAMPAIGN_VIEW) onGone = options?.onGone;
      },
    }),
  } as never);
  let tap = (): void => {};
  const cell = new CampaignTaskCom();
  // The parts must be there before the cell joins the running scene, as its onLoad puts the click
  // handler on the button. That handler becomes tap.
  Object.assign(cell, {
    btn: { setOnClick: (callback: () => void) => (tap = () => callback.call(cell)) },
    titleLab: {},
    descLab: {},
  });
  const scene = new Node('scene');
  stage.run(scene);
  scene.join(cell);
  // Index 30 goes to the map and grid 31 to the reward, so the two calls can't be mistaken for
  // each other.
  cell.UpdateItem({
    index: 30,
    taskData: { id: 7, grid: 31, state: 1, progress: 1, needMax: 1, time: 0 },
  } as CampaignTask);
  const open = (url: string): void => events.emitEvent(GameEvent.VIEW_SHOW, { url } as never);
  const seen = (): unknown[] => shown.splice(0);
  const reward = [CAMPAIGN_GRID_TIP_VIEW, 31];

  tap();
  // Another view that opens doesn't release the reward.
  open(ViewId.CHAT_VIEW);
  expect(seen()).toEqual([[CAMPAIGN_VIEW, 30]]);
  open(CAMPAIGN_VIEW);
  // The second opening brings no second reward, because the listener is gone after the first.
  open(CAMPAIGN_VIEW);
  expect(seen()).toEqual([reward]);

  // The map never came: nobody expects the reward any more when it opens some other day.
  tap();
  onGone?.();
  open(CAMPAIGN_VIEW);
  expect(seen()).toEqual([[CAMPAIGN_VIEW, 30]]);

  isOpened = true;
  tap();
  expect(seen()).toEqual([reward]);
});

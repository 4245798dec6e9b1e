/*
 * Checks that a second draw is held back while the first one waits for its answer, and that draws
 * go out again once that answer is lost.
 */
import { expect, test, vi } from 'vitest';
import { Node } from '../../../../engine/node/Node';
import { registerAll } from '../../../../registerAll';
import { Activity102 } from '../../../net/protocol/Activity102';
import { requests } from '../../../net/protocol/request';
import { SoulTreasurePage } from './SoulTreasurePage';

registerAll();

test('while a draw waits for its answer no other one is sent', async () => {
  const name = 'c_soul_celebration_count_12';
  // Nothing is sent: the request is just noted as under way.
  const send = vi.spyOn(Activity102, 'requestSoulCelebrationDraw').mockImplementation(() => requests.leaves(name));
  const page = new Node().addComponent(SoulTreasurePage);
  Object.assign(page, { icons: [{ node: new Node() }] });
  page.draw(10);
  page.draw(1);
  expect(send.mock.calls).toEqual([[10]]);
  requests.lose();
  // Tried again until it passes, as the lock needn't open at once.
  await vi.waitFor(() => {
    page.draw(1);
    expect(send).toHaveBeenCalledTimes(2);
  });
});

/*
 * A wish to batch that comes too early reads as false but is kept until `isReady`.
 */
import { expect, test } from 'vitest';
import { MultBatch2D } from './MultBatch2D';

test('whoever asks for it before the renderer is ready has it then', () => {
  MultBatch2D.enable = true;
  expect(MultBatch2D.enable).toBe(false);
  MultBatch2D.isReady = true;
  expect(MultBatch2D.enable).toBe(true);
});

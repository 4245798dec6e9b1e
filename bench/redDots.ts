/*
 * Measures how long an ITEM_CHANGE event takes through the red dot manager, as a multiple of
 * calling the same check functions directly. The questions are gathered from the manager's own
 * description, so both sides ask the same ones. The archive must be packed and added before
 * registerAll and init run.
 */
import { readFileSync } from 'node:fs';
import { ARCHIVE, packTables } from '../demo/tables/pack';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { RedPointManager } from '../src/manager/redPoint/RedPointManager';
import { ResManager } from '../src/manager/res/ResManager';
import { registerAll } from '../src/registerAll';
import { median } from './measure';

const ROUNDS = 40;
const EVENTS = 1000;

function time(action: () => void): number {
  const start = performance.now();
  for (let event = 0; event < EVENTS; event++) action();
  return performance.now() - start;
}

/** A bag that fills at login: what the tree adds to the questions that each item raises. */
export async function redDots(): Promise<Record<string, number>> {
  await packTables();
  ResManager.getInstance().addArchive('config', readFileSync(ARCHIVE));
  registerAll();
  const dots = RedPointManager.instance;
  // One entry for each parameter set of a config that listens to the event: three sets give three
  // questions. A config without a paramList is asked once, with undefined.
  const questions = dots
    .describe()
    .flatMap((config) =>
      (config.updateEvents ?? [])
        .filter((event) => event === GameEvent.ITEM_CHANGE)
        .flatMap(() => (config.paramList ?? [undefined]).map((params) => ({ config, params }))),
    );
  dots.init();
  const plain = (): void => {
    for (const { config, params } of questions) config.checkFunc!(params);
  };
  const own = (): void => App.EventManager.emitEvent(GameEvent.ITEM_CHANGE);
  const ratios: number[] = [];
  // Starts at -10: ten rounds warm up both sides uncounted, then 40 give ratios.
  for (let round = -ROUNDS / 4; round < ROUNDS; round++) {
    const [plainTime, ownTime] = [time(plain), time(own)];
    if (round >= 0) ratios.push(ownTime / plainTime);
  }
  dots.destroy();
  return { 'red-dots': median(ratios) };
}

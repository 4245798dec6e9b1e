import type { Feature } from '../../Feature';
import { EmblemMgr } from './model/EmblemMgr';

/** The ladder of emblems: tasks for the time in which the story waits. */
export const emblem = {
  managers: { EmblemMgr: () => EmblemMgr.instance() },
  forgets: { 'EmblemMgr.clear': () => EmblemMgr.instance().clear() },
} satisfies Feature;

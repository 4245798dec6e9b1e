import { readTown } from './read';

/** What a letter brings: the reward of a place, prizes that were left when a feast ended, what the town took back then, a welcome, thanks at the end of the story, a code's gifts, what no bag had room for, how his copy has guarded what he has found, that his guild goes on without him, badges that his heroes no longer need, or that the abyss is open to him. */
type Occasion =
  | 'arenaDay'
  | 'arenaWeek'
  | 'warDay'
  | 'warWeek'
  | 'feast'
  | 'feastWish'
  | 'left'
  | 'rest'
  | 'welcome'
  | 'thanks'
  | 'code'
  | 'full'
  | 'guardian'
  | 'expelled'
  | 'badges'
  | 'abyss';

export interface Letter {
  readonly from: string;
  readonly title: string;
  readonly text: string;
}

const LETTERS = new Map(readTown('letters').map((line) => [line.when, line]));

/** The town writes to whoever was away. `values` are the place, or the feast and then the place. */
export function letterFor(occasion: Occasion, ...values: readonly (string | number)[]): Letter {
  const { from = '', title = '', text = '' } = LETTERS.get(occasion)!;
  const fill = (words: string): string => words.replace(/\{(\d)\}/g, (_, i) => String(values[i]));
  return { from, title: fill(title), text: fill(text) };
}

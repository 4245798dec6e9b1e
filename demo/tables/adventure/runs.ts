import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { JOURNEY, readJourney } from '../journey';

// What lies in abyss, realm and the war of the two towns has files of its own, in the same form.

/** Levels of the hero for each chapter of the abyss and each floor of the realm. */
export const CHAPTER = 8;
export const FLOOR = 7;

export const readRuns = (name: string) => readJourney(`../runs/${name}`);

/** Single numbers and texts by their names. */
export const rulesOf = (name: string): Readonly<Record<string, string>> =>
  Object.fromEntries(readRuns(name).map(({ rule, value }) => [rule!, value!]));

/** Drawings of a file, row by row. The first paragraph explains them. */
export const drawingsOf = (name: string): readonly (readonly string[])[] =>
  readFileSync(join(JOURNEY, `../runs/${name}.txt`), 'utf8')
    .trimEnd()
    .split('\n\n')
    .slice(1)
    .map((drawing) => drawing.split('\n'));

/** Texts break where "\n" is written. */
export const linesOf = (text: string): string => text.replaceAll('\\n', '\n');

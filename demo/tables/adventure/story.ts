import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { readJourney, thing } from '../journey';
import { rowsOf, table } from '../table';
import { fromLevel } from '../words';
import { monsters } from '../world/monsters';
import { scenes } from '../world/scenes';
import { Ways } from './ways';

// The main story. Its tasks stand in the files of the journey, in the order in which they are told.

const { AchieveEventID } = gameProto.enum_def;
const { achieve_KillMonsterOnId: KILLS, achieve_UseSkill: CASTS, achieve_EnterScene: COMES } = AchieveEventID;
/** The slimes before the town. */
const PRACTICE = 10_001;

const [TASKS, KINDS] = [readJourney('tasks'), readJourney('monsters')];
const namesIn = (tables: readonly { readonly name: string; readonly rows: readonly object[] }[], name: string) =>
  new Map(
    (tables.find((one) => one.name === name)!.rows as { id: number; name: string }[]).map((row) => [row.id, row.name]),
  );
const PEOPLE = namesIn(scenes, 'CFG_SceneNpc_Int');
const MONSTERS = namesIn(monsters, 'CFG_Monster_Int');

const ways = new Ways();
const wayTo = (person: number): number => (person ? ways.toPerson(person, `去找${PEOPLE.get(person)}`) : 0);

/** To the first and to the last one. Tasks that are done there are about these ways. */
const waysToLamps = [ways.toLamp(15, '去点灯'), ways.toPerson(16, '去点灯')];

/** Hunters are led to their prey, and whoever is to shout a skill to where somebody hears it. */
function goOf(event: number, params: readonly number[], scene: number, go: number): number {
  const [prey = PRACTICE] = params;
  if (waysToLamps.includes(prey)) return prey;
  const isHunt = [KILLS, CASTS].includes(event) && KINDS.some(({ id }) => Number(id) === prey);
  return isHunt ? ways.toPack(prey, scene, `寻找${MONSTERS.get(prey)}`) : go;
}

/** What the hero says himself. */
const OWN = '我：';
/** Lines of a dialogue count from 1. */
const linesOf = (id: number, text: string, person: number) =>
  text
    .split('|')
    .filter(Boolean)
    .map((line, i) => ({
      key: i + 1,
      row: { id, detail: line.replace(OWN, ''), npcId: line.startsWith(OWN) ? 0 : person },
    }));

interface Chapter {
  readonly quest: RowOf<'CFG_Quest'>;
  readonly goal: RowOf<'CFG_Achieve'>;
  readonly lines: ReturnType<typeof linesOf>;
}

const story = TASKS.map((line, i): Chapter => {
  const [id, level, achieve, event, count, scene, go, giver, taker] = (
    ['quest', 'level', 'achieve', 'event', 'count', 'scene', 'go', 'giver', 'taker'] as const
  ).map((column) => Number(line[column])) as [number, number, number, number, number, number, number, number, number];
  const { name = '', desc = '' } = line;
  const params = JSON.parse(line.params!) as number[];
  const asked = linesOf(2 * id - 1, line.lines!, giver);
  const thanked = linesOf(2 * id, line.thanks!, taker);
  const award = line.rewards!.split(' ').map((pair) => {
    const [what = '', amount] = pair.split(':');
    return thing(what, Number(amount));
  });
  return {
    lines: [...asked, ...thanked],
    goal: {
      id: achieve,
      type: event,
      name,
      desc,
      detail: desc,
      count,
      award,
      params,
      funcId: goOf(event, params, scene, go),
      funcId2: 0,
      guideId: [],
      // At the slimes only the blow is taught.
      showGuide: event === KILLS && !params.includes(PRACTICE) ? 1 : 0,
      isTask: 1,
    },
    quest: {
      id,
      // Locked functions tell which one they wait for.
      name: `${id}. ${name}`,
      achieve,
      next: i + 1 < TASKS.length ? id + 1 : 0,
      condition: fromLevel(level),
      showNav: 1,
      npcId: giver,
      autoAccept: giver ? 0 : 1,
      canAcceptDesc: giver ? `去找${PEOPLE.get(giver)}` : '',
      commitNpc: taker,
      autoCommit: taker ? 0 : 1,
      commitDesc: taker ? `回去告诉${PEOPLE.get(taker)}` : '',
      showProgress: count > 1 ? 1 : 0,
      funId: [wayTo(giver), wayTo(taker)],
      talkId: asked.length ? 2 * id - 1 : 0,
      commitTalk: thanked.length ? 2 * id : 0,
    },
  };
});

export const quests = story.map(({ quest }) => quest);

/** Tasks that teach how to fight. Each has a goal that nobody sees: to come where somebody can be hit. */
const LESSONS = [2, 4];
export const lessonOf = (task: number): number => 1200 + task;
const grounds = LESSONS.map((task): Chapter['goal'] => ({
  ...{ id: lessonOf(task), type: COMES, name: '', desc: '', detail: '', count: 1, award: [], params: [PRACTICE] },
  ...{ funcId: PRACTICE, funcId2: 0, guideId: [], showGuide: 0, isTask: 1 },
}));

const COMMON = new Set(KINDS.flatMap(({ id, rank }) => (Number(rank) === 1 ? Number(id) : [])));
const places = new Map(rowsOf(ways.tables, 'CFG_Teleport').map((way) => [way.id, way]));
/** Ways to the packs that the story asks for, and from which level on it does. */
export const hunts = story
  .filter(({ goal }) => goal.type === KILLS && COMMON.has(goal.params[0]!))
  .map(({ goal, quest }) => ({ way: places.get(goal.funcId)!, level: quest.condition[0]?.value ?? 1 }));

const lines = story.flatMap((chapter) => chapter.lines);
const numbers = new Map(lines.map(({ key, row }) => [row, key]));

export const storyTables = [
  table('CFG_Achieve', [...story.map(({ goal }) => goal), ...grounds]),
  table('CFG_Quest', quests),
  table(
    'CFG_TaskDialog',
    lines.map(({ row }) => row),
    'id',
    (row) => numbers.get(row)!,
  ),
  ...ways.tables,
];

import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { lessonOf, quests } from '../../tables/adventure/story';
import { GLOBALS } from '../../tables/core/constants';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import type { Actor } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import { close, finish, goalOf, isAwarded, isFinished, restart } from '../hero/deeds';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { walkedTo } from '../world/Ground';
import { distance, nearestOn, type Place } from '../world/Line';
import { raise } from './Level2';
import { welcome } from './Mail13';
import { restock } from './Mystery4';
import { fillBar } from './SkillGrowth5';
import { ALWAYS, system } from './system';

type Quest = RowOf<'CFG_Quest'>;
const QUESTS = new Map(quests.map((quest) => [quest.id, quest]));
const FIRST = 1;
const { achieve_ClientFinish, achieve_EnterScene, achieve_KillMonsterOnId, achieve_UseSkill } =
  gameProto.enum_def.AchieveEventID;
const WAYS = new Map(rowsOf(tables, 'CFG_Teleport').map((way) => [way.id, way]));
/** His page leads him into the cell in which a way ends, or stops him up to a step before it. */
const HALF_CELL = 50;
const IN_SIGHT = 200;
const stepOf = ({ hero }: Player): number => (hero.speed * GLOBALS.move_ms) / 1000;

const heldBy = (actor: Actor): Quest | undefined => QUESTS.get(propertyOf(actor, Prop.QuestId));
/** What the story waits for: the task that he holds, or after its hand-in the one that somebody has for him. */
function nextOf(actor: Actor): Quest | undefined {
  const held = heldBy(actor);
  if (!held) return QUESTS.get(FIRST);
  return isAwarded(actor, held.achieve) ? QUESTS.get(held.next) : held;
}

const levelFor = (quest: Quest | undefined): number => quest?.condition[0]?.value ?? 1;

/** What has just opened isn't empty: a skill for the new slot, the first letter, the first wares. */
export function furnish(player: Player): void {
  fillBar(player);
  welcome(player.actor);
  restock(player);
  // The page looks for gifts of the first week when it hears of his days.
  player.hero.change({ [Prop.sevenDayLoginNum]: propertyOf(player.actor, Prop.sevenDayLoginNum) });
}

function hold(player: Player, { id, achieve }: Quest): void {
  player.hero.change({ [Prop.QuestId]: id });
  furnish(player);
  // Where only a talk is asked for, it is over by now.
  const goal = goalOf(achieve)!;
  if (goal.type === achieve_ClientFinish && !goal.params.length) finish(player.actor, goal);
}

/** He passes somewhere. What is done by standing there is about the way that leads to it. */
export function passBy(player: Player, from: Place, to: Place): void {
  const { actor, hero } = player;
  const held = heldBy(actor);
  for (const id of held ? [held.achieve, lessonOf(held.id)] : []) {
    const goal = goalOf(id);
    if (goal?.type !== achieve_EnterScene || goal.params[0] !== goal.funcId || isFinished(actor, id)) continue;
    const way = WAYS.get(goal.funcId)!;
    const end = walkedTo(way);
    if (hero.scene!.id !== way.scene_id) continue;
    // The slimes are seen from farther away.
    const reach = id === held!.achieve ? HALF_CELL + stepOf(player) : IN_SIGHT;
    if (distance(end, nearestOn(from, to, end)) <= reach) finish(actor, goal);
  }
}

/**
 * Whether it's time for the reward. Those of the story are paid for the task that he holds, once he has its level; the
 * others at any time.
 */
export function isDue({ actor }: Player, { id, isTask }: RowOf<'CFG_Achieve'>): boolean {
  const held = heldBy(actor);
  return !isTask || (held?.achieve === id && meets(actor, held.condition));
}

/** Puts a hero into the middle of the story: all tasks before this one are handed in, whatever they would have paid. */
export function jump(player: Player, id: number): void {
  const quest = QUESTS.get(id);
  if (!quest) return;
  const before = quests.filter((one) => one.id < id).map(({ achieve }) => goalOf(achieve)!);
  // First his task: what opens with the story is looked for when its goals are told.
  player.hero.change({ [Prop.QuestId]: id });
  close(player.actor, before);
  raise(player.actor, levelFor(quest));
  hold(player, quest);
}

/** The main story, task by task. */
export const task8 = system(
  8,
  ALWAYS,
  {
    c_accept_quest_1(player) {
      const next = nextOf(player.actor);
      if (!next || next === heldBy(player.actor)) return;
      const goal = goalOf(next.achieve)!;
      // Whoever is to shout or to hunt does it now, whatever he has done while he grew. A boss he need not beat twice.
      const isHunt = goal.type === achieve_KillMonsterOnId && goal.count > 1;
      if (isHunt || goal.type === achieve_UseSkill) restart(player.actor, goal);
      hold(player, next);
    },
  },
  {
    enter(player) {
      const held = heldBy(player.actor);
      if (held) hold(player, held);
    },
    // His page leads nobody to where he stands.
    arrive: (player) => passBy(player, player.hero.lastEnd, player.hero.lastEnd),
  },
);

import { App } from '../../../../App';
import { CFG_Function, CFG_Monster_Int, CFG_Scene, CFG_Teleport } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { escape, markup } from '../../../../engine/parts/markup';
import { TaskAcceptType as Way } from '../../../data/TaskMgr';
import { MapManager } from '../../../map/MapManager';
import { CELL } from '../../../map/teleport';
import { fight } from '../../../unit/fight/fight';
import { seek } from '../../../unit/fight/sought';
import { NpcManager } from '../../../unit/npc/NpcManager';
import { acceptTask, commitTask, type StoryStep } from './story';

/** The function that leads to what comes next, or to whoever waits for it. 0 if nobody has to go anywhere. */
export function wayOf({ quest, kind, way }: StoryStep): number {
  if (way === Way.Npc) {
    const [toGiver = 0, toTaker = 0] = quest.funId ?? [];
    return (kind === 'commit' && toTaker) || toGiver;
  }
  return kind === 'do' ? (CFG_AchieveEx.getOrNull(quest.achieve)?.funcId ?? 0) : 0;
}

/** False unless he stands beside the hero. */
const talkTo = (npcId: number): boolean => !!NpcManager.instance.getTaskNpc(npcId)?.compControlFlag?.beginTalk();

/** The player wants to go on: he is led to the task or its person, or what needs nobody is done. */
export function goOn(step: StoryStep): void {
  const { quest, kind, way, npcId } = step;
  seek();
  if (way === Way.Npc && talkTo(npcId)) return;
  if (way === Way.Click) return kind === 'accept' ? acceptTask() : commitTask(quest);
  const to = wayOf(step);
  const goal = kind === 'do' ? CFG_AchieveEx.getOrNull(quest.achieve) : null;
  // It can be done right here.
  if (!to) return goal ? App.showTip(goal.desc) : undefined;
  // A teleport that counts down would take him somewhere else.
  App.EventManager.emitEvent(GameEvent.CANCEL_TRANSFER);
  CFGFunction.openView(to, [], goal?.showGuide === 1);
  if (goal && standsAt(placeOf(to))) App.showTip(goal.desc);
}

/** Whoever is so near has arrived: no way would be seen. */
const NEAR = 200;
function standsAt(place: CFG_Teleport | null): boolean {
  const hero = MapManager.curMap?.mainPlayer;
  if (!place || !hero || place.scene_id !== MapManager.curMapId) return false;
  return Math.hypot(CELL * place.x - hero.position.x, CELL * place.y - hero.position.y) < NEAR;
}

const WAY = /^@@tpFunc,(\d+)/;
/** Where a function leads, if it leads to a place. */
export const placeOf = (way: number): CFG_Teleport | null =>
  CFG_Teleport.getOrNull(Number(WAY.exec(CFG_Function.getOrNull(way)?.func ?? '')?.[1]));

/** Names of lands end with their levels: "翠语森林 1-16". */
const LEVELS = / \d+-\d+$/;

/** Monsters of the usual strength. Ways to their packs have their numbers. */
const COMMON = 1;
/** Whoever has just come to a new land grows there. */
const ABOVE = 1;
/** The packs that suit the hero, in lands that are open to him. */
export function suitingHunts(): CFG_Monster_Int[] {
  const most = (App.acModel?.lv ?? 1) + ABOVE;
  return CFG_Monster_Int.getList().filter((monster) => {
    const place = monster.monsterType === COMMON && monster.level <= most ? placeOf(monster.id) : null;
    return !!place && ConditionStd.checkAllMet(place.condition);
  });
}
/** The strongest of them: there he grows. */
const suitingHunt = (): number => suitingHunts().sort((a, b) => b.level - a.level)[0]?.id ?? 0;

/** The story waits until he has grown: he hears how long, and is led to where he can practise. */
export function practise(step: StoryStep): void {
  const hunt = suitingHunt();
  const land = CFG_Scene.getOrNull(placeOf(hunt)?.scene_id ?? 0);
  const advice = land
    ? markup`，先去${escape(land.name.replace(LEVELS, ''))}${CFG_Function.getOrNull(hunt)!.name}`
    : '';
  App.showTip(markup`任务暂未开启：${step.gate}${advice}`);
  // Whoever fights there already knows better whom.
  const isThere = land?.id === MapManager.curMapId && fight.auto.isLeading;
  if (!land || isThere) return;
  App.EventManager.emitEvent(GameEvent.CANCEL_TRANSFER);
  CFGFunction.openView(hunt, [], true);
}

/*
 * Keeps the skills a hero has learnt: which stand on his bar, their levels, stars, better copies
 * and the one-time award for owning them. Requests look a skill up in his book, check or pay the
 * price, change that same object in place, and then tell the client. Changes to the bar, to levels
 * or to stars also call `strengthen`. Other systems use `tellSkills`, `wake` and `fillBar` when
 * skills change elsewhere; a draw, for example, sends the new skills first and then fills the bar.
 */
import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { evaluateCosts } from '../../../src/config/struct/formulas';
import { fight } from '../../tables/fight';
import { rowsOf, rulesIn } from '../../tables/table';
import { strengthen } from '../hero/body';
import { count } from '../hero/deeds';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { sumRewards } from '../hero/recycling';
import { bookOf, curveOf, type LearntSkill, placeOf, SLOTS, skillRow, wakeSkills } from '../hero/skillBook';
import { system } from './system';

const { achieve_SkillLvUp, achieve_SkillStarUp } = gameProto.enum_def.AchieveEventID;
/**
 * The enum gives the number of a bit, so the power of two turns it into a mask that can be tested
 * and set in a skill's `flag`.
 */
const AWARDED = 2 ** gameProto.enum_def.SkillDataFlag.SF_ActAward;
/** Prices of levels are whole tens. */
const PRICE_STEP = 10;

/** 0: as many as there are. */
const { star_lv_limit: LEVELS_PER_STAR } = rulesIn(fight, 'CFG_SkillBase');
const STARS = rowsOf(fight, 'CFG_SkillStar_Int');
/**
 * Despite its name, the `type` column holds the rewards themselves; the award request adds them
 * up.
 */
const AWARDS = new Map(rowsOf(fight, 'CFG_SkillActAward').map(({ id, type }) => [id, type]));

/**
 * Gives the very object in the book, not a copy, so whatever a caller writes to it is kept.
 */
const find = ({ actor }: Player, id: number): LearntSkill | undefined =>
  bookOf(actor).skills.find((skill) => skill.id === id);
/** Those of a request that he has, each once. */
const findAll = (player: Player, ids: readonly number[]): LearntSkill[] =>
  [...new Set(ids)].flatMap((id) => find(player, id) ?? []);

/** Those that have to cool down yet go on with it. */
export function tellSkills(player: Player, skills: readonly LearntSkill[] = bookOf(player.actor).skills): void {
  const { hero, server } = player;
  // Rounded up, so that a wait which has nearly run out isn't told as 0.
  const leftOf = (id: number): number => Math.ceil(hero.casts.timeLeft(skillRow(id)!, server.world.clock()));
  const usesOf = (id: number): number => (hero.scene ? hero.casts.usesIn(hero.scene, skillRow(id)!) : 0);
  player.send(gameProto.s_skill_data_100, {
    skills: skills.map((one) => {
      const uses = usesOf(one.id);
      // Outside a scene the uses are 0, and spreading 0 adds nothing, so both fields are left out.
      return { ...one, cd_over: leftOf(one.id), ...(uses && { use_tms: uses, ex_tms: uses }) };
    }),
  });
}

/** Whoever stood there before makes way. */
function put({ actor }: Player, skill: LearntSkill, grid: number): void {
  // A `grid` of 0 means off the bar. The loop also clears the skill itself if it stands there
  // already, so its own place must be written afterwards.
  for (const other of bookOf(actor).skills) if (other.grid === grid) other.grid = 0;
  skill.grid = grid;
}

/** He holds another weapon, or a better one. */
export function wake(player: Player): void {
  const changed = wakeSkills(player.actor);
  if (changed.length) tellSkills(player, changed);
}

/** An open place that is still empty takes the first skill that fits. */
export function fillBar(player: Player): void {
  const { skills } = bookOf(player.actor);
  let isStronger = false;
  for (const [grid, { condition }] of SLOTS) {
    const isFree = !skills.some((skill) => skill.grid === grid) && meets(player.actor, condition);
    // The order of the book decides, not level or quality. Each skill fits only the one place that
    // `placeOf` gives, so filling one place never empties another.
    const first = isFree && skills.find(({ id }) => placeOf(id) === grid);
    if (!first) continue;
    put(player, first, grid);
    player.send(gameProto.s_skill_on_fight_101, { grid, skill_id: first.id });
    isStronger = true;
  }
  // Once after the loop is enough, however many places were filled.
  if (isStronger) strengthen(player.actor);
}

/** As many levels as he can pay, up to the number that he wants and as far as its stars allow. */
function raise(player: Player, skill: LearntSkill, times: number): boolean {
  const curve = curveOf(skill.id);
  const before = skill.lv;
  // With 10 levels per star, a skill at level 8 without stars that is asked for 5 more stops at
  // min(max, 13, 10) = 10. A limit of 0 makes the product 0, which becomes Infinity. Without a
  // curve the highest is 0, so the loop below never asks for a price.
  const highest = Math.min(curve?.max ?? 0, before + times, LEVELS_PER_STAR * (skill.star + 1) || Infinity);
  const priceOf = (level: number) => evaluateCosts(curve!.consume, { method: 'skills', level, step: PRICE_STEP });
  // Each level is paid on its own, at the price of the level to be reached. The first one he can't
  // pay ends the loop, and those already paid stay.
  while (skill.lv < highest && player.pay(priceOf(skill.lv + 1))) skill.lv++;
  if (skill.lv > before) count(player.actor, achieve_SkillLvUp, skill.id, skill.lv - before);
  return skill.lv > before;
}

/** The skill book: what stands on the bar, levels, stars, better copies. */
export const skillGrowth5 = system(
  5,
  FuncId.Skill,
  {
    c_set_skill_fight_100(player, { grid, skill_id }) {
      const skill = find(player, skill_id);
      const slot = SLOTS.get(grid);
      if (!skill || !slot || placeOf(skill_id) !== grid || !meets(player.actor, slot.condition)) return;
      put(player, skill, grid);
      player.send(gameProto.s_skill_on_fight_101, { grid, skill_id });
      strengthen(player.actor);
    },

    c_skill_lv_up_101(player, { list }) {
      const wanted = new Map(list.map(({ skill_id, times }) => [skill_id, times]));
      // The filter does the raising as it goes, so skills named earlier spend first. If a skill is
      // named twice, its last `times` counts.
      const risen = findAll(player, [...wanted.keys()]).filter((skill) => raise(player, skill, wanted.get(skill.id)!));
      if (!risen.length) return;
      strengthen(player.actor);
      player.send(gameProto.s_skill_lv_up_ret_102, {
        list: risen.map(({ id: skill_id, lv: new_lv }) => ({ skill_id, new_lv })),
      });
    },

    c_skill_star_up_102(player, { skill_id }) {
      const skill = find(player, skill_id);
      const row = skillRow(skill_id);
      // The `star` of the row names a list of star prices, while the `star` of the learnt skill
      // counts the stars it has. With 2 stars, the row of level 3 is wanted; if there is none, the
      // skill is at its end.
      const next = skill && STARS.find(({ id, level }) => id === row?.star && level === skill.star + 1);
      // The table gives only the amounts: the type of each cost is replaced by the skill's own
      // pieces.
      if (!next || !player.pay(next.consume.map((cost) => ({ ...cost, type: row!.skillPiece })))) return;
      skill.star++;
      strengthen(player.actor);
      tellSkills(player, [skill]);
      count(player.actor, achieve_SkillStarUp, skill_id);
    },

    c_skill_quality_up_104(player, { list }) {
      const better = findAll(
        player,
        list.map(({ skill_id }) => skill_id),
      ).filter(({ max_quality }) => max_quality);
      for (const skill of better) {
        skill.quality = skill.max_quality!;
        // 0 means that no better copy waits, so asking again finds nothing to take.
        skill.max_quality = 0;
      }
      if (better.length) player.send(gameProto.s_skill_quality_up_ret_103, { list: better.map(({ id }) => id) });
    },

    c_skill_act_award_107(player, { skill_id }) {
      // `skill_id` is a list here. The mark on each skill is what keeps its award from being given
      // twice.
      const found = findAll(player, skill_id).filter(({ flag }) => !(flag & AWARDED));
      if (!found.length) return;
      const awards = sumRewards(found.flatMap(({ id }) => AWARDS.get(id) ?? []));
      for (const skill of found) skill.flag |= AWARDED;
      player.gain(awards);
      tellSkills(player, found);
      player.send(gameProto.s_common_show_awards_7, { awards });
    },
  },
  {
    enter(player) {
      // The list goes first, with the places as they were; `fillBar` then reports each place that
      // it fills.
      tellSkills(player);
      fillBar(player);
    },
    arrive: fillBar,
  },
);

/*
 * Handles the use of a skill that belongs to a weapon in one of the hero's slots. A request passes
 * three gates in order: the weapon must have the skill, nothing may refuse it, and the magazine
 * must hold enough bullets. Only then does the skill begin and its wait get told.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { boxWeapon } from '../hero/boxThings';
import { reload } from '../hero/bullets';
import type { Player } from '../hero/Player';
import { skillRow } from '../hero/skillBook';
import { begin, refusalOf } from './Skill5';
import { ALWAYS, system } from './system';

// Extra weapons, which float around a hero and strike by themselves. The abyss gives them.

const { sue_NotLearn, sue_ConsumeFailed } = gameProto.enum_def.skill_use_errorno;

/**
 * The slot must be filled. The weapon is replaced by a copy with the new number, so a weapon
 * object read earlier keeps the old one.
 */
function setBullets({ hero }: Player, grid: number, bullets: number): void {
  const weapon = { ...hero.slots.get(grid)!, bullets };
  hero.slots.set(grid, weapon);
  hero.hear(gameProto.s_mj_weapon_bullets_11, { series: weapon.series, bullets });
}

/** False if its magazine doesn't hold so many. */
function shoot(player: Player, grid: number, count: number): boolean {
  const { slots } = player.hero;
  const weapon = slots.get(grid)!;
  // With 3 bullets left, a cost of 3 leaves 0 and starts a reload; a cost of 4 is refused and
  // takes nothing.
  const left = (weapon.bullets ?? 0) - count;
  if (left < 0) return false;
  setBullets(player, grid, left);
  const { series } = weapon;
  if (!left)
    reload(player, boxWeapon(weapon.id)!.id, (shots) => {
      // By the time the bullets come, the slot may be empty or hold another weapon; the series
      // tells, and then they are dropped.
      if (slots.get(grid)?.series === series) setBullets(player, grid, shots);
    });
  return true;
}

export const slots5 = system(
  5,
  ALWAYS,
  {
    c_use_mj_skill_6(player, { grid, skill_id }) {
      const { hero, server } = player;
      const skill = boxWeapon(hero.slots.get(grid)?.id)?.skills?.includes(skill_id) ? skillRow(skill_id) : null;
      const shots = skill?.consume.find(({ type }) => type === Prop.Bullet)?.count ?? 0;
      const refusal = skill ? refusalOf(player, skill, grid) : sue_NotLearn;
      // Bullets are spent only when nothing else refuses, and a skill that costs none skips the
      // magazine.
      const result = refusal || (shots && !shoot(player, grid, shots) ? sue_ConsumeFailed : 0);
      if (result) return player.send(gameProto.s_start_use_skill_2, { result, skill_id });
      begin(player, skill!, skill_id, grid);
      const left_cd = hero.casts.timeLeft(skill!, server.world.clock(), grid);
      player.send(gameProto.s_send_mj_skill_cd_10, { grid, skillid: skill_id, left_cd });
    },
  },
  { check: ({ hero }) => !!hero.scene },
);

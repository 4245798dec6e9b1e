import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { fight } from '../../tables/fight';
import { weapons } from '../../tables/items/weapons';
import { heroes } from '../../tables/world/heroes';
import { type Actor, keep } from '../Accounts';
import type { Player } from '../Player';
import { blow } from '../strength';
import { isAlive, system } from '../system';
import { distance } from '../world/Line';
import { Monster } from '../world/Monster';
import { rowsOf } from '../world/rowsOf';
import { propertyOf } from './Property2';

/** Deeds that carry the caster: `distance#time`. */
const DASHES = [14, 37, 62];
const dashes = new Map(
  rowsOf(fight, 'CFG_SkillEffect_Int')
    .filter(({ dmgType }) => DASHES.includes(dmgType))
    .map(({ id, effect }) => [id, effect.split('#').map(Number)]),
);

/** Farther than any skill reaches. */
const RANGE = 1500;
const MAX_ROLL = 10_000;

const heroRowOf = (actor: Actor) =>
  rowsOf(heroes, 'CFG_HeroBaseConfig').find(({ id }) => id === propertyOf(actor, Prop.HeroId));

/** What he has learnt, with its places on the bar. A newcomer has the skills that suit his hero. */
const bookOf = keep('skillBook', (actor) => ({
  skills: (heroRowOf(actor)?.skillList ?? []).flat().map((id, i) => ({ id, lv: 1, star: 1, grid: i + 1, quality: 1 })),
}));

/** Besides his own skills he has that of his hero and those of his weapon. */
function hasLearnt(actor: Actor, skill: number): boolean {
  const weapon = weapons.find(({ id }) => id === propertyOf(actor, Prop.CREATURE_WeaponId));
  return (
    bookOf(actor).skills.some(({ id }) => id === skill) ||
    !!weapon?.skills?.includes(skill) ||
    heroRowOf(actor)?.activeSkills === skill
  );
}

const { sue_Success, sue_NotLearn, sue_CdNotOver } = gameProto.enum_def.skill_use_errorno;

function begin({ actor, hero, server }: Player, skill: number): number {
  if (!hasLearnt(actor, skill)) return sue_NotLearn;
  return hero.casts.begin(skill, server.world.clock()) ? sue_Success : sue_CdNotOver;
}

/** The player's page finds out whom a skill hits; the server says what comes of it. */
export const skill5 = system(
  5,
  {
    c_start_use_skill_2(player, { skill_id }) {
      const rand_val = 1 + Math.floor(Math.random() * MAX_ROLL);
      player.send(gameProto.s_start_use_skill_2, { result: begin(player, skill_id), skill_id, rand_val });
    },

    c_skill_frame_proxy_5({ hero, server }, cast) {
      if (!hero.casts.isRunning(cast.skill_id, server.world.clock())) return;
      hero.tell(gameProto.s_skill_frame_proxy_4, { ...cast, caster_handler: String(hero.handle) });
    },

    c_damage_entity_3(player, { handle, skill_id, range_idx }) {
      const { actor, hero, server } = player;
      const now = server.world.clock();
      const [pixels, time] = dashes.get(range_idx) ?? [];
      // A dash strikes nobody: it comes once in a cast, whatever body the report names.
      if (!hero.casts.strike(skill_id, range_idx, pixels ? hero.handle : Number(handle), now)) return;
      if (pixels && time) return hero.dash(pixels, time);
      const target = hero.scene!.bodies.get(Number(handle));
      if (!(target instanceof Monster) || !target.health || distance(target.place(now), hero.place(now)) > RANGE)
        return;
      const damage = blow(propertyOf(actor, Prop.CREATURE_ATTACK), target.strength.defence);
      player.send(gameProto.s_damage_other_val_1, { handle: target.handle, val: damage, skillEff_Id: range_idx });
      hero.scene!.hurt(target, damage, hero);
    },
  },
  {
    check: isAlive,
    enter: (player) => player.send(gameProto.s_skill_data_100, { skills: bookOf(player.actor).skills }),
  },
);

import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { fight } from '../../tables/fight';
import { heroes } from '../../tables/world/heroes';
import { keep } from '../Accounts';
import { system } from '../system';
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

/** Skills by their ids, with their places on the bar. A newcomer has those that suit his hero. */
const skillsOf = keep('skills', (actor) => {
  const hero = rowsOf(heroes, 'CFG_HeroBaseConfig').find(({ id }) => id === propertyOf(actor, Prop.HeroId));
  return (hero?.skillList ?? []).flat().map((id, i) => ({ id, lv: 1, star: 1, grid: i + 1, quality: 1 }));
});

/** The player's page finds out whom a skill hits; the server says what comes of it. */
export const skill5 = system(
  5,
  {
    c_start_use_skill_2(player, { skill_id }) {
      const isDead = player.server.world.heroOf(player).isDead;
      const result = isDead ? REFUSED : 0;
      const rand_val = 1 + Math.floor(Math.random() * MAX_ROLL);
      player.send(gameProto.s_start_use_skill_2, { result, skill_id, rand_val });
    },

    c_skill_frame_proxy_5(player, cast) {
      const hero = player.server.world.heroOf(player);
      if (!hero.isDead) hero.tell(gameProto.s_skill_frame_proxy_4, { ...cast, caster_handler: String(hero.handle) });
    },

    c_damage_entity_3(player, { handle, range_idx }) {
      const { world } = player.server;
      const hero = world.heroOf(player);
      if (hero.isDead) return;
      const [pixels, time] = dashes.get(range_idx) ?? [];
      if (pixels && time) return hero.dash(pixels, time);
      const target = hero.scene!.bodies.get(Number(handle));
      const now = world.clock();
      if (!(target instanceof Monster) || !target.health || distance(target.place(now), hero.place(now)) > RANGE)
        return;
      const damage = Math.max(
        1,
        Math.round(propertyOf(player.actor, Prop.CREATURE_ATTACK) * (0.85 + Math.random() * 0.3)),
      );
      player.send(gameProto.s_damage_other_val_1, { handle: target.handle, val: damage, skillEff_Id: range_idx });
      hero.scene!.hurt(target, damage, hero);
    },
  },
  {
    enter: (player) => player.send(gameProto.s_skill_data_100, { skills: skillsOf(player.actor) }),
  },
);

const REFUSED = gameProto.enum_def.skill_use_errorno.sue_SpStateDenySkill;

import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { evaluateCosts } from '../../../src/config/struct/formulas';
import { artifacts } from '../../tables/growth/artifacts';
import { rowsOf, rulesIn } from '../../tables/table';
import { item, some } from '../../tables/words';
import { type Actor, keep } from '../accounts/Accounts';
import { ARTIFACTS, battleSlot, inBattle, mostDeeds } from '../hero/artifacts';
import { strengthen } from '../hero/body';
import { high, low, pack } from '../hero/companions';
import { count, watchers } from '../hero/deeds';
import { meets } from '../hero/meets';
import { rowOf, rowsOfKind, setRow } from '../hero/records';
import { tip } from '../hero/tip';
import { system } from './system';

const { ADT_Artifact } = gameProto.enum_def.ActorDataType;
const { achieve_KillMonsterOnId, achieve_ActiveArtifact, achieve_TakeOnArtifact, achieve_LevelUpArtifact } =
  gameProto.enum_def.AchieveEventID;

const RULES = rulesIn(artifacts, 'CFG_ArtifactBase');
const PIECES = new Map(rowsOf(artifacts, 'CFG_ArtifactStar').map(({ id, consumes }) => [id, consumes]));
const NONE = 0;

const ownOf = (actor: Actor, id: number) => rowOf(actor, ADT_Artifact, id);

/** Monsters killed since deeds were last counted. */
const killsOf = keep('artifactKills', () => ({ kills: 0 }));
const KILLS = 10;

/** Some artifacts grow with every ten monsters that their owner defeats. */
watchers.push((actor, event) => {
  if (event !== achieve_KillMonsterOnId) return;
  const counter = killsOf(actor);
  if (++counter.kills < KILLS) return;
  counter.kills = 0;
  const growing = rowsOfKind(actor, ADT_Artifact).filter(({ id, lv, val }) => {
    const artifact = ARTIFACTS.get(id);
    return artifact && lv < mostDeeds(artifact, low(val));
  });
  for (const { id, lv } of growing) setRow(actor, ADT_Artifact, id, 0, { lv: lv + KILLS });
  if (growing.length) strengthen(actor);
});

/** Artifacts: woken with their own pieces, better by stars and levels, and taken into battle. */
export const artifacts21 = system(21, FuncId.Artifact, {
  c_artifact_lv_up_1(player, { id }) {
    const own = ownOf(player.actor, id);
    const artifact = ARTIFACTS.get(id);
    if (!own || !artifact) return;
    const [star, level] = [high(own.val), low(own.val)];
    if (level >= RULES.level_max) return;
    if (!player.pay(evaluateCosts(artifact.level_consumes, { method: 'artifacts', level }))) return;
    setRow(player.actor, ADT_Artifact, id, 0, { val: pack(star, level + 1) });
    strengthen(player.actor);
    count(player.actor, achieve_LevelUpArtifact);
  },

  /** The first star makes it his own. */
  c_artifact_star_up_2(player, { id, replace }) {
    const artifact = ARTIFACTS.get(id);
    const own = ownOf(player.actor, id);
    const star = own ? high(own.val) : 0;
    const pieces = PIECES.get(star + 1);
    if (!artifact || !pieces || star >= RULES.star_max) return;
    const price = replace ? item(RULES.niubi_id[artifact.quality - 1]!, pieces) : some(artifact.piece, pieces);
    if (!player.pay([price])) return;
    setRow(player.actor, ADT_Artifact, id, 0, { val: pack(star + 1, own ? low(own.val) : 0) });
    strengthen(player.actor);
    if (own) return;
    player.hero.change({ [Prop.growUpFundVal5]: rowsOfKind(player.actor, ADT_Artifact).length });
    count(player.actor, achieve_ActiveArtifact);
  },

  /** One that is in battle already changes its place. Id 0 empties the slot. */
  c_artifact_fight_3(player, { idx, id }) {
    const slot = battleSlot(idx);
    if (!slot || (id !== NONE && !ownOf(player.actor, id))) return;
    if (!meets(player.actor, RULES.grid_unlock[idx] ?? []))
      return tip(player, idx === 1 ? RULES.grid2_msg : RULES.grid3_msg);
    const before = id === NONE ? -1 : inBattle(player.actor).indexOf(id);
    player.hero.change({ ...(before >= 0 && { [battleSlot(before)!]: NONE }), [slot]: id });
    strengthen(player.actor);
    if (id !== NONE) count(player.actor, achieve_TakeOnArtifact);
  },
});

import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { groupBy } from '../../../src/config/newCfg/groupBy';
import type { AttrList } from '../../../src/config/struct/cells';
import { evaluateAttrs } from '../../../src/config/struct/formulas';
import { Utils } from '../../../src/framework/utils/Utils';
import { artifacts as tables } from '../../tables/growth/artifacts';
import { equipment } from '../../tables/items/equipment';
import { rowsOf } from '../../tables/table';
import type { Actor } from '../accounts/Accounts';
import { high, low } from './companions';
import { giving } from './growth';
import { type Row, rowOf, rowsOfKind } from './records';
import type { Source } from './strength';

// What a hero's artifacts do for him. Their rows have star and level in one number, and count his deeds.

const { ADT_Artifact } = gameProto.enum_def.ActorDataType;
const SLOTS = [Prop.ArtifactGrid1, Prop.ArtifactGrid2, Prop.ArtifactGrid3] as const;

export const ARTIFACTS = new Map(rowsOf(tables, 'CFG_ArtifactItems').map((row) => [row.id, row]));
export type Artifact = ReturnType<(typeof ARTIFACTS)['get']> & object;

/** The slots for battle, with the artifact in each. */
export const inBattle = ({ properties }: Actor): number[] => SLOTS.map((slot) => properties.get(slot) ?? 0);
export const battleSlot = (index: number): Prop | undefined => SLOTS[index];

/** How often its deeds count at most. */
export const mostDeeds = ({ task_max, task_cnt }: Artifact, level: number): number =>
  task_cnt ? task_cnt * Utils.calculateFormula(task_max ?? '', 'lv', level) : 0;

function ofLevel({ id, lv: done, val }: Row): AttrList {
  const artifact = ARTIFACTS.get(id);
  if (!artifact) return [];
  const question = { method: 'artifacts', level: low(val) };
  const times = artifact.task_cnt ? Math.floor(done / artifact.task_cnt) : 0;
  const deeds = times ? evaluateAttrs(artifact.task_attr1, question) : [];
  return [
    ...evaluateAttrs(artifact.level_attr, question),
    ...deeds.map(({ type, value }) => ({ type, value: value * times })),
  ];
}
const ofStar = ({ id, val }: Row): AttrList =>
  evaluateAttrs(ARTIFACTS.get(id)?.star_attr, { method: 'artifacts', level: high(val) });

export const artifacts: readonly Source[] = [
  giving('artifactLevel', (actor) => rowsOfKind(actor, ADT_Artifact).flatMap(ofLevel)),
  giving('artifactStar', (actor) => rowsOfKind(actor, ADT_Artifact).flatMap(ofStar)),
];

const SUITS = [...groupBy([...ARTIFACTS.values()], ({ suit_id }) => suit_id)];
const STAGES = rowsOf(equipment, 'CFG_Suit');

/** Three of a suit count as far as the least of them has come. */
function ofSuits(actor: Actor): AttrList {
  return SUITS.flatMap(([suit, members]) => {
    const stars = members.map(({ id }) => high(rowOf(actor, ADT_Artifact, id)?.val ?? 0));
    const stage = members[0]!.suit_star.findLastIndex((star) => Math.min(...stars) >= star) + 1;
    return STAGES.find(({ id, lv }) => id === suit && lv === stage)?.attr ?? [];
  });
}

/** What they do in a fight: those in battle, and full suits. */
export const attributesOfArtifacts = (actor: Actor): AttrList => [
  ...inBattle(actor).flatMap((id) => {
    const row = rowOf(actor, ADT_Artifact, id);
    return row ? evaluateAttrs(ARTIFACTS.get(id)?.fight_attr, { method: 'artifacts', level: high(row.val) }) : [];
  }),
  ...ofSuits(actor),
];

import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { ColorUtils } from '../../../src/game/utils/ColorUtils';
import { ARENA } from '../core/functions';
import { ARTIFACTS, artifactPieces, artifactQuality } from '../items/pieces';
import { FIRST_ARTIFACT_SUIT } from '../items/suits';
import { plainItem } from '../items/things';
import { GRADES } from '../items/weapons';
import { amount, gainFormulas, priceFormulas, stepsOf } from '../journey';
import { settings, table, upTo } from '../table';
import { Attr, item, some } from '../words';

// Artifacts: woken with their pieces, they grow by stars and levels, and three of them go into battle.

const { ItemType, ActorCondition } = gameProto.enum_def;
const FIRST_ITEM = 2201;
/** Stands in for the fragments of any artifact of the quality. */
const FIRST_UNIVERSAL = 2271;
/** Draws bring pieces of all. So many of a ticket's belong to those that the journey counts on. */
const PIECES = 10;
/** So many pieces at once are a whole artifact. */
const WHOLE = 50;
/** These grow with what the hero does, all others by their levels alone. */
const DEED_QUALITY = 5;
/** Artifacts in a suit. */
const SUIT = 3;

export const artifactItems: readonly RowOf<'CFG_Item_Int'>[] = [
  // Its icon is the number of the artifact.
  ...ARTIFACTS.map((name, i) => ({
    ...plainItem,
    id: FIRST_ITEM + i,
    name,
    type: ItemType.itArtifact,
    icon: i + 1,
    showColor: artifactQuality(i),
    desc: '会挑主人的神器，它好像挑中了你。',
    dup: 1,
  })),
];

/** Any of a quality. */
export const universalPieces: readonly RowOf<'CFG_Item_Int'>[] = GRADES.map((grade) => ({
  ...plainItem,
  id: FIRST_UNIVERSAL + grade - 1,
  name: `万能神器碎片${grade}阶`,
  icon: `fragments/universal_${grade}`,
  showColor: grade,
  desc: '可以当作同品质神器的碎片。',
}));

// What an artifact gives by its level. The journey has one of the fourth quality in mind.
const levels = (quality: number) => ({
  // One that has just been woken gives the first step already.
  level_attr: gainFormulas('artifactLevel', { times: quality / 4, step: '(#+1)' }),
  task_attr1: [],
  task_cnt: 0,
  msg: '',
});
/** For every ten monsters, up to so many times: about as much as the others have by then. */
const deeds = {
  level_attr: [],
  task_attr1: [{ type: Attr.aMaxHpAdd, value: '5+#/2' }],
  task_cnt: 10,
  task_max: '20+lv',
  msg: '每击败10个怪物',
};
/** What it adds while it is in battle. */
const FIGHT = [
  { type: Attr.aDamagePower, value: '50*#' },
  { type: Attr.aCritValueRate, value: '100*#' },
  { type: Attr.aDamageReduceRate, value: '30*#' },
];

/** Pieces of an artifact, and what stands in for those of any of its quality. */
const artifactPrizes = (quality: number, percent: number, count: number) => {
  // So much of the luck brings what fits all five.
  const universal = percent / 6;
  const each = (share: number): number => Math.round(share * 1000);
  return {
    id: quality,
    desc1: ColorUtils.getQualityName(quality),
    desc2: String(percent),
    item: [
      ...artifactPieces.flatMap(({ property }, i) =>
        artifactQuality(i) === quality ? [{ ...some(property, count), book: each((percent - universal) / 5) }] : [],
      ),
      { ...item(FIRST_UNIVERSAL + quality - 1, Math.ceil(count / 2)), book: each(universal) },
    ],
  };
};
/** The last tier of a book is the grand prize. The better an artifact, the more seldom it is. */
const GRAND_PERCENT = 0.6;
const GRAND_SHARES = [60, 30, 10];
const grandArtifacts = artifactPieces.map(({ property }, i) => ({
  ...some(property, WHOLE),
  book: Math.round((GRAND_PERCENT * 1000 * GRAND_SHARES[artifactQuality(i) - 4]!) / 500),
}));

export const artifacts = [
  table(
    'CFG_ArtifactItems',
    ARTIFACTS.map((name, i) => ({
      id: i + 1,
      name,
      itemId: FIRST_ITEM + i,
      piece: artifactPieces[i]!.property,
      quality: artifactQuality(i),
      isShow: 0,
      suit_id: FIRST_ARTIFACT_SUIT + Math.floor(i / SUIT),
      suit_star: [1, 10, 20, 30],
      level_consumes: priceFormulas('artifactLevel', '(lv+1)', 100),
      star_attr: gainFormulas('artifactStar'),
      fight_attr: [FIGHT[i % FIGHT.length]!, { type: Attr.a2MonDamageAdd, value: `${5 * (artifactQuality(i) - 2)}*#` }],
      ...(artifactQuality(i) === DEED_QUALITY ? deeds : levels(artifactQuality(i))),
    })),
  ),
  settings('CFG_ArtifactBase', {
    level_max: stepsOf('artifactLevel'),
    star_max: stepsOf('artifactStar'),
    niubi_id: GRADES.map((grade) => FIRST_UNIVERSAL + grade - 1),
    grid_unlock: [
      [],
      [{ type: ActorCondition.emAC_ArtifactCnt, value: 5 }],
      [{ type: ActorCondition.emAC_ArtifactCnt, value: 10 }],
    ],
    grid2_jump: ARENA,
    grid2_msg: '激活5件神器解锁',
    grid3_jump: ARENA,
    grid3_msg: '激活10件神器解锁',
  }),
  table(
    'CFG_ArtifactStar',
    upTo(stepsOf('artifactStar')).map((id) => ({
      id,
      consumes: Math.ceil(amount('artifactStar', id) * PIECES),
    })),
  ),
  table('CFG_ArtifactBook', [
    artifactPrizes(4, 72, 14),
    artifactPrizes(5, 21, 10),
    artifactPrizes(6, 6.4, 8),
    { id: 10, desc1: '神器大奖', desc2: String(GRAND_PERCENT), item: grandArtifacts },
  ]),
];

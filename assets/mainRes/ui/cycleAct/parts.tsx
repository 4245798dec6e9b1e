/*
 * Holds the pieces that the activity's prefabs share: a figure on a stand, the row and header of a
 * ranking, and a ribbon with a picture on it. The components take a slot from the caller, so the
 * view that owns the page gets hold of what is inside. The row is built by one function in two
 * variants, and its header uses the same width so that captions and columns stay in line.
 */
import { Head, ItemCells, PathPicture, Picture, type Place, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { type Prefab, prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import type { CycleActUserVo } from '#src/game/modules/cycleAct/model/records';
import { CycleActPrayRankItem, CycleActRankItem } from '#src/game/modules/cycleAct/view/CycleActRankItem';
import { FeastFigure } from '#src/game/modules/cycleAct/view/FeastFigure';

const figure = slots(FeastFigure);
/**
 * Both variants of the row fill these slots, so CycleActPrayRankItem has to keep the fields of
 * CycleActRankItem that are used here.
 */
const place = slots(CycleActRankItem);

/** Whom or what the feast is about, on a stand. Its place is where somebody has his feet. */
export const Figure = ({
  size = 1,
  stand = 280,
  slot,
  ...where
}: Omit<Place, 'size' | 'nodeSlot'> & {
  /**
   * Scales the figure but not the stand. With 0.78 the hero, which has a scale of 0.65 of its own,
   * ends at about 0.51, while the stand stays 280 wide.
   */
  readonly size?: number;
  /**
   * Width of the stand; its height is three tenths of that, so 280 gives 84.
   */
  readonly stand?: number;
  readonly slot: SlotsOf<FeastFigure>;
}) => (
  <node {...where}>
    <Picture name="stand" frame="pedestal" size={[stand, stand * 0.3]} />
    <node name="figure" scale={size}>
      <FeastFigure slot={slot} />
      <node name="hero" scale={0.65}>
        <HeroCom slot={figure.heroCom} />
      </node>
      <node name="pet" scale={2}>
        <MonsterCom slot={figure.monsterCom} />
      </node>
      <PathPicture name="thing" size={[230, 230]} y={136} slot={figure.thing} />
    </node>
  </node>
);

/**
 * Width of a row, and the base for positions in row and header. Their origin is the middle, so 40
 * - WIDTH / 2 means 40 from the left edge, at -262.
 */
const WIDTH = 604;
/**
 * Side of an award cell. Three cells and 16 for the gaps make 178; centred at 302 - 14 - 89 = 199,
 * they end at 288, 14 short of the right edge.
 */
const CELL = 54;

/**
 * Makes a row with either component on its root. The held and free nodes cover the same part of
 * the row, one for a place somebody has taken and one for an empty place with its condition, so
 * the component must show one and hide the other. The medal and the rank label also share their x.
 */
const rankRow = (isWish: boolean): Prefab<CycleActUserVo> =>
  prefab(
    <node name="place" size={[WIDTH, 68]}>
      {isWish ? <CycleActPrayRankItem /> : <CycleActRankItem />}
      <node name="face" size={[WIDTH, 68]}>
        <Sprite picture="ui/cycleAct/cycleAct/list_cchd_005" slot={place.face} />
      </node>
      <node name="medal" size={[46, 50]} x={40 - WIDTH / 2}>
        <Sprite picture="ui/common/common/rank-1" slot={place.medal} />
      </node>
      <Text look="amount" color="body" x={40 - WIDTH / 2} maxWidth={60} slot={place.rankLab} />
      <node name="held" slot={place.normalNode}>
        <Head size={56} x={116 - WIDTH / 2} slot={place.head} />
        <Text color="name" x={158 - WIDTH / 2} y={13} anchor={[0, 0.5]} maxWidth={230} slot={place.nameLab} />
        <Text look="small" color="level" x={158 - WIDTH / 2} y={-15} anchor={[0, 0.5]} slot={place.scoreLab} />
      </node>
      <node name="free" x={90 - WIDTH / 2} slot={place.emptyNode}>
        <Text text="虚位以待" color="body" y={13} anchor={[0, 0.5]} />
        <Text text="上榜条件:" look="small" color="body" y={-15} anchor={[0, 0.5]} />
        <Text look="small" color="level" x={84} y={-15} anchor={[0, 0.5]} slot={place.upLab} />
      </node>
      <ItemCells size={[3 * CELL + 16, CELL]} align={1} x={WIDTH / 2 - 14 - (3 * CELL + 16) / 2} slot={place.items} />
    </node>,
    CycleActRankItem,
  );
export const rankItem = rankRow(false);
export const wishRankItem = rankRow(true);

/** Above a list of places. */
export const RankHead = (where: Omit<Place, 'size' | 'nodeSlot'>) => (
  <node {...where}>
    <Text text="排名" look="small" color="note" x={40 - WIDTH / 2} />
    <Text text="玩家信息" look="small" color="note" x={126 - WIDTH / 2} anchor={[0, 0.5]} />
    <Text text="排名奖励" look="small" color="note" x={WIDTH / 2 - 100} />
  </node>
);

/** A few words on a ribbon, as a picture. */
export const Ribbon = ({
  size = [320, 66],
  slot,
  ...where
}: Omit<Place, 'size'> & {
  /**
   * The picture on the ribbon is 90 narrower than the ribbon itself, so the default 320 leaves it
   * 230.
   */
  readonly size?: readonly [width: number, height: number];
  /**
   * Taken from PathPicture's own props, so the type follows if that component changes.
   */
  readonly slot: Parameters<typeof PathPicture>[0]['slot'];
}) => (
  <Picture name="ribbon" frame="ribbon" size={size} {...where}>
    <PathPicture size={[size[0] - 90, 40]} y={4} slot={slot} />
  </Picture>
);

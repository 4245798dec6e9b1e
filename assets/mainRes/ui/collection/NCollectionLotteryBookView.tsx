/*
 * Shows a preview of the prizes as a scrolling column of tiers, where each tier has a head and a
 * grid of prizes below it. The view receives the tier prefab, and the tier receives the prize
 * prefab, so cells are created from the outside in. Layouts size the grid and the column by their
 * contents.
 */
import { Dialog, ItemCell, Picture, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import {
  Collectioncellitem,
  NCollectionLotteryBookCell,
  NCollectionLotteryBookView,
} from '#src/game/modules/draw/view/NCollectionLotteryBookView';

/**
 * Four classes are wired here, and the column node goes to two of them: to the view, which puts
 * tiers into it, and to the ScrollView, which moves it.
 */
const $ = slots(NCollectionLotteryBookView);
const tier = slots(NCollectionLotteryBookCell);
const prize = slots(Collectioncellitem);
const scroll = slots(ScrollView);

/**
 * Also the width of the prize grid. With prizes of 92 and gaps of 8, eight fit in a row: 8 * 92 +
 * 7 * 8 = 792.
 */
const WIDTH = 800;
const HEIGHT = 424;
/**
 * The prize grid begins exactly this far below the top of a tier, so head and grid move together
 * when it changes.
 */
const HEADER = 52;

/**
 * Anchored at its top, so the item and the points are placed downwards from 0: the item covers -3
 * to -67 and the points sit at -72.
 */
const prizeCell = prefab(
  <node name="prize" size={[92, 78]} anchor={[0.5, 1]}>
    <Collectioncellitem />
    <ItemCell size={64} y={-35} slot={prize.cell} />
    <Text look="fieldSmall" color="level" y={-72} slot={prize.pointLab} />
  </node>,
  Collectioncellitem,
);

/** Its head stays where it is while the prizes unfold below it. */
const tierCell = prefab(
  <node name="tier" size={[WIDTH, HEADER]} anchor={[0.5, 1]}>
    <NCollectionLotteryBookCell cell={prizeCell} />
    <node name="head" size={[WIDTH, HEADER]} y={HEADER / -2}>
      <UIButton scaleMin={1} scaleMax={1} slot={tier.Btn} />
      <node name="bg" size={[WIDTH, HEADER]}>
        <Sprite />
        <ResSprite sizeType={ResSpriteSize.KEEP_SIZE} slot={tier.bg} />
      </node>
      <node name="title" x={20 - WIDTH / 2} anchor={[0, 0.5]}>
        <Label style={{ size: 22 }} />
        <QualityLabel slot={tier.qualityLab} />
      </node>
      <Text color="name" x={WIDTH / 2 - 56} anchor={[1, 0.5]} slot={tier.lab} />
      <Picture name="arrow" frame="arrow-down" x={WIDTH / 2 - 28} nodeSlot={tier.arrImg} />
    </node>
    <node name="content" size={[WIDTH, 0]} y={-HEADER} anchor={[0.5, 1]} slot={tier.content}>
      <Layout kind="grid" resize="container" gapX={8} gapY={8} />
    </node>
  </node>,
);

/**
 * The column starts with height 0 and its top at HEIGHT / 2, the upper edge of the mask. Being
 * anchored there, it grows downwards as tiers are added, and the first tier stays in sight.
 */
export default prefab(
  <node name="NCollectionLotteryBookView" size={[1366, 768]}>
    <NCollectionLotteryBookView cell={tierCell} />
    <Dialog title="奖励预览" size={[900, 520]} closes>
      <node name="scroll" size={[WIDTH, HEIGHT]} y={-28}>
        <ScrollView />
        <node name="view" size={[WIDTH, HEIGHT]}>
          <Mask />
          <node size={[WIDTH, 0]} y={HEIGHT / 2} anchor={[0.5, 1]} slot={[$.cont, scroll.content]}>
            <Layout resize="container" gapY={6} />
          </node>
        </node>
      </node>
    </Dialog>
  </node>,
);

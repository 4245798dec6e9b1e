import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { CommonIconLabelComp } from '#src/game/modules/commonComp/notices/CommonIconLabelComp';
import { AssetAddComp } from '#src/game/modules/commonComp/prices/AssetAddComp';
import { AssetComp } from '#src/game/modules/commonComp/prices/AssetComp';
import { AwardLabelCell } from '#src/game/modules/commonComp/prices/AwardLabelCell';
import { CommonAdBtn } from '#src/game/modules/commonComp/prices/CommonAdBtn';
import { ConsumeBtn } from '#src/game/modules/commonComp/prices/ConsumeBtn';
import { Picture, type Place, Text } from './basics';
import { Button } from './buttons';
import { PathPicture } from './items';
import { kit } from './looks';
import { Rich } from './texts';

const asset = slots(AssetComp);
const added = slots(AssetAddComp);
const award = slots(AwardLabelCell);
const line = slots(CommonIconLabelComp);
const consume = slots(ConsumeBtn);
const ad = slots(CommonAdBtn);

/** The picture of an amount, on the frame of its quality. */
export const AmountIcon = ({
  size = 36,
  tells = false,
  ...place
}: Omit<Place, 'size'> & {
  readonly size?: number;
  /** A tap tells what it is. */
  readonly tells?: boolean;
}) => (
  <node name="thing" size={[size, size]} {...place}>
    <PathPicture name="frame" size={[size * 1.2, size * 1.2]} slot={asset.qualityBg} />
    <node name="icon" size={[size, size]}>
      <Sprite />
      {tells ? <UIButton /> : null}
      <ResSprite sizeType={ResSpriteSize.FIT} slot={asset.assetIcon} />
    </node>
  </node>
);

/** On the picture of a currency that can't be traded. */
const Bound = ({ x }: { readonly x: number }) => (
  <Picture name="bound" frame="mark-lock" size={[14, 18]} x={x} y={-10} active={false} nodeSlot={asset.imgTag} />
);

type AmountProperties = Omit<Place, 'size'> & { readonly slot?: SlotsOf<AssetComp> | undefined };

/** How much the player has of a currency, on a plate; with "+" where more can be had. A tap tells how much is bound. */
export const Currency = ({ slot, nodeSlot, ...place }: AmountProperties) => (
  <node {...place} size={[189, 40]} slot={nodeSlot}>
    <AssetComp slot={slot} />
    <UIButton scaleMin={1} scaleMax={1} />
    <Picture frame="currency" size={[189, 40]} />
    <AmountIcon x={-75} />
    <Bound x={-62} />
    <Text name="amount" color="name" x={3} maxWidth={96} slot={asset.labNum} />
    <node name="add" size={[44, 44]} x={76} active={false}>
      <UIButton slot={asset.btnAdd} />
      <Picture frame="button-add" />
    </node>
  </node>
);

/** What something costs: the picture, and beside it the amount. */
export const Cost = ({ slot, nodeSlot, ...place }: AmountProperties) => (
  <node {...place} size={[189, 40]} slot={nodeSlot}>
    <AssetComp slot={slot} />
    <AmountIcon tells x={-70} />
    <Bound x={-57} />
    <Text name="amount" color="name" x={-46} anchor={[0, 0.5]} maxWidth={138} slot={asset.labNum} />
  </node>
);

/** A part of a price that the player puts together himself. */
export const CostSlot = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot?: SlotsOf<AssetAddComp> | undefined }) => (
  <node {...place} size={[88, 88]} slot={nodeSlot}>
    <AssetAddComp slot={slot} />
    <UIButton slot={added.btnAdd} />
    <PathPicture name="frame" size={[88, 88]} slot={added.qualityBg} />
    <PathPicture name="icon" size={[72, 72]} slot={added.assetIcon} />
    <Picture name="add" frame="button-add" size={[44, 44]} nodeSlot={added.addImg} />
    <Text name="amount" look="field" x={38} y={-30} anchor={[1, 0.5]} maxWidth={76} slot={added.labNum} />
  </node>
);

/** A material in a cell, and under it how many the player has and needs. */
export const Material = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot?: SlotsOf<AwardLabelCell> | undefined }) => (
  <node {...place} size={[64, 88]} slot={nodeSlot}>
    <AwardLabelCell slot={slot} />
    <Picture frame="cell-empty" size={[64, 64]} y={12} />
    <PathPicture name="icon" size={[52, 52]} y={12} slot={award.icon} />
    <Text name="amount" look="small" y={-33} maxWidth={80} slot={award.labCount} />
  </node>
);

/** A picture before a text over the battlefield. */
export const IconLine = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot?: SlotsOf<CommonIconLabelComp> | undefined }) => (
  <node {...place} size={[160, 32]} slot={nodeSlot}>
    <CommonIconLabelComp slot={slot} />
    <node name="icon" size={[30, 30]} x={-64}>
      <Sprite slot={line.icon} />
      <ResSprite />
    </node>
    <Text name="text" look="field" color="name" x={-44} anchor={[0, 0.5]} slot={line.label} />
  </node>
);

type CostButtonProperties = Place & {
  readonly kind?: 'gold' | 'plain';
  readonly label?: string;
  readonly slot?: SlotsOf<ConsumeBtn> | undefined;
};

/** A button with its price as a second line. */
export const CostButton = ({
  kind = 'gold',
  label = '',
  slot,
  nodeSlot,
  size = [216, 76],
  ...place
}: CostButtonProperties) => (
  <node {...place} size={size} slot={nodeSlot}>
    <Sprite picture={kit(`button-${kind}`)} slot={consume.ground} />
    <ConsumeBtn labTxtString={label} slot={slot} />
    <Text name="label" look="itemName" color="name" y={17} maxWidth={size[0] - 32} slot={consume.labTxt} />
    <PathPicture name="icon" size={[28, 28]} x={-26} y={-15} slot={consume.icon} />
    <Text name="price" look="price" color="name" x={-8} y={-15} anchor={[0, 0.5]} slot={consume.labNum} />
  </node>
);

/** Plays an advertisement, and says how many are left today. */
export const AdButton = ({
  kind = 'plain',
  slot,
  size = [188, 56],
  nodeSlot,
  ...place
}: Place & {
  readonly kind?: 'gold' | 'plain';
  readonly slot?: SlotsOf<CommonAdBtn> | undefined;
}) => (
  <node {...place} size={size} slot={nodeSlot}>
    <CommonAdBtn slot={slot} />
    <Button kind={kind} size={size} slot={ad.btn}>
      <Picture frame="func-ad" size={[32, 32]} x={30 - size[0] / 2} />
      <Rich name="text" x={14} slot={ad.descLab} />
    </Button>
  </node>
);

/*
 * Lays out the menu that opens at the right edge: a narrow column, and beside it a body with
 * banners, a grid of buttons, a divider and a bottom row. RightFuncCom gets four button templates
 * and the parents to put the buttons in. All templates take their insides from `parts`, so
 * RightFuncBtn finds the same marks in each, and the widths are worked out from one small button.
 * Column and body hang from their upper edge and grow downwards.
 */
import { IconButton, Pages, PathPicture, Picture, Rich } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Sprite } from '#src/engine/components/Sprite';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { BannerItem } from '#src/game/modules/main/view/menu/BannerItem';
import { RightFuncBtn } from '#src/game/modules/main/view/menu/RightFuncBtn';
import { RightFuncCom } from '#src/game/modules/main/view/menu/RightFuncCom';

const $ = slots(RightFuncCom);
/**
 * These marks are used once in every template, each time below that template's own RightFuncBtn.
 */
const btn = slots(RightFuncBtn);
const page = slots(BannerItem);

const SMALL = 88;
const GAP = 6;
/** Seven small buttons, or three large ones. With fewer the menu of somebody who has seen everything is too high. */
const INSIDE = 7 * SMALL + 6 * GAP;
const BANNER = [612, 96] as const;
/**
 * 652 inside and a padding of 24 at each side make 700. Change this together with the padding of
 * the body.
 */
const BODY = INSIDE + 48;
/**
 * A small button of 88 and a padding of 6 at each side take 100, which leaves 4 to spare.
 */
const COLUMN = 104;
/**
 * Three of them and two gaps fill the same width as seven small ones: (652 - 12) / 3 is about
 * 213.3.
 */
const LARGE = [(INSIDE - 2 * GAP) / 3, 84] as const;

/** What all kinds of buttons have. The icon is in the middle, or `iconX` beside it. */
const parts = (size: readonly [number, number], iconX = 0, isLarge = false): Children => [
  <RightFuncBtn />,
  <UIButton slot={btn.btn} />,
  <PathPicture name="icon" size={[54, 54]} x={iconX} y={12} slot={btn.iconSpr} />,
  <Rich name="name" look="fieldSmall" color="name" x={iconX} y={-28} slot={btn.nameLab} />,
  isLarge && <node name="content" x={38} slot={btn.contentNode} />,
  <Picture name="lock" frame="mark-lock" size={[22, 28]} x={iconX + 20} y={2} active={false} nodeSlot={btn.lockSpr} />,
  <Picture
    name="new"
    frame="state-new"
    size={[26, 26]}
    x={size[0] / 2 - 13}
    y={size[1] / 2 - 13}
    active={false}
    nodeSlot={btn.newRedPoint}
  />,
  <Picture
    name="full"
    frame="state-full"
    size={[26, 26]}
    x={size[0] / 2 - 13}
    y={size[1] / 2 - 13}
    active={false}
    nodeSlot={btn.fullRedPoint}
  />,
];

/**
 * The same as the small one but without a card behind it; used as the third template.
 */
const bare = prefab(
  <node name="funBtn" size={[SMALL, SMALL]}>
    {parts([SMALL, SMALL])}
  </node>,
);
/**
 * Used twice, as the first and the last template, so a change here shows in both places.
 */
const small = prefab(
  <Picture name="funBtn" frame="panel-card" size={[SMALL, SMALL]}>
    {parts([SMALL, SMALL])}
  </Picture>,
);
/**
 * The base picture comes first and lies behind everything else. The icon moves 70 to the left,
 * which makes room for the content node that just this kind has.
 */
const large = prefab(
  <node name="funBtn" size={LARGE}>
    <node name="base" size={LARGE}>
      <Sprite size="custom" />
      <ResSprite sizeType={ResSpriteSize.KEEP_SIZE} slot={btn.baseIcon} />
    </node>
    {parts(LARGE, -70, true)}
    {/* On the corner: what the panel says ends beside it. */}
    <Picture name="_redPoint_" frame="red-dot" size={[22, 22]} x={LARGE[0] / 2 - 4} y={38} active={false} />
  </node>,
);

/**
 * One page of the banners. Its size has to stay that of the Pages, which get the same constant.
 */
const banner = prefab(
  <node name="banner" size={BANNER}>
    <BannerItem />
    <UIButton slot={page.btn} />
    <PathPicture size={BANNER} slot={page.icon} />
  </node>,
  BannerItem,
);

/** Docked to the right edge, as high as it needs to be. */
export default prefab(
  <node name="rightFuncCom" size={[1366, 768]}>
    <Widget margins={{ left: 0, right: 0, top: 0, bottom: 0 }} />
    <RightFuncCom templates={[small, large, bare, small]} />
    <node name="place" size={[0, 0]}>
      <Widget margins={{ right: 20, top: 14 }} />
      <Picture
        name="column"
        frame="panel-window"
        size={[COLUMN, 200]}
        x={-BODY - 8 - COLUMN / 2}
        anchor={[0.5, 1]}
        nodeSlot={$.itemLeftParent}
      >
        <TouchBlock />
        <Layout kind="column" padding={[14, 6, 14, 6]} resize="container" />
      </Picture>
      <Picture name="body" frame="panel-window" size={[BODY, 200]} x={-BODY / 2} anchor={[0.5, 1]}>
        <TouchBlock />
        <Layout kind="column" gapY={10} padding={[22, 24, 18, 24]} resize="container" />
        <Pages size={BANNER} page={banner} marks={2} slot={$.pageView} />
        <node name="grid" size={[INSIDE, 0]} slot={$.itemParent}>
          <Layout kind="grid" gapX={GAP} gapY={8} resize="container" />
        </node>
        <Picture name="line" frame="divider" size={[INSIDE - 40, 2]} nodeSlot={$.line} />
        <node name="down" size={[INSIDE, SMALL]} slot={$.itemDownParent}>
          <Layout kind="row" gapX={GAP} />
        </node>
      </Picture>
      <IconButton name="closeBtn" frame="button-close" size={[48, 48]} x={-10} y={-10} />
    </node>
  </node>,
);

/*
 * Lays out the lost end of a campaign battle, driven by the same CampaignResultWin component as
 * the won one. A dimmed, slightly tinted land picture covers the screen, the title stands above
 * it, and the ViewStack holds the page that the component picks by number. The full-screen tap
 * area comes last, so it lies over the rest.
 */
import { FILL, Picture, TapArea, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ViewStack } from '#src/game/component/lists/ViewStack';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { Shade } from '#src/game/component/pictures/Shade';
import { CampaignResultWin } from '#src/game/modules/campaign/view/CampaignResultWin';
import { FillWindow } from '#src/manager/views/FillWindow';
import { pvpFail } from './pages';

/**
 * No node here takes the hero and title slots, which the winning layout does fill, so code in the
 * component can't count on those two.
 */
const $ = slots(CampaignResultWin);

/**
 * The five nulls keep pvpFail at index 5, since the place in the array is the page number.
 */
export default prefab(
  <node name="CampaignResultFail" size={[1366, 768]}>
    <CampaignResultWin />
    <Widget margins={FILL} />
    <node name="land" size={[1366, 768]}>
      <FillWindow scales />
      <node name="picture" size={[1366, 768]} color={0x8c93b0}>
        <Sprite />
        <ResSprite sizeType={ResSpriteSize.COVER} slot={$.land} />
      </node>
    </node>
    <node name="shade" size={[1366, 768]} opacity={180}>
      <FillWindow />
      <Shade fillColor={0x06080e} />
    </node>
    <Picture name="title" frame="ui/arena/arena/txt_jjc_002" size={[260, 134]} y={262} />
    <node name="pages" slot={$.pagesNode}>
      <ViewStack prefabs={[null, null, null, null, null, pvpFail]} slot={$.pages} />
    </node>
    <Text text="点击任意统计收益" look="small" color="note" y={-316} />
    <TapArea slot={$.closeMaskBtn} />
  </node>,
);

/*
 * Stacks rays, tinted sparks and a band behind the rewards, and hands AwardPopView the bag item
 * prefab for the cells. Three holders stand ready for them: a single row of no width, a grid with
 * a Layout, and a scrolling area that starts inactive. The band's edge node has no size and is
 * pinned to the band's top, so the title crest and the two lamps beside it straddle that edge.
 */
import { CloseArea, FILL, Picture, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import { Skeleton } from '#src/engine/components/Skeleton';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ViewSound } from '#src/game/component/buttons/ViewSound';
import { ComponentAnimation } from '#src/game/component/pictures/ComponentAnimation';
import { AwardPopView } from '#src/game/modules/tips/view/AwardPopView';
import cell from '../bag/bagItem';

const $ = slots(AwardPopView);
/**
 * The content node fills two fields at once, contentNode of the view and content of the
 * ScrollView, so that both work on the same node. Its anchor is at the top, so added height
 * extends it downwards.
 */
const scroll = slots(ScrollView);

/** Ten cells of 88, 10 apart. */
const ROW = 970;
/**
 * Three rows of 88 with two gaps of 10 make 284; the grid holds two rows, 88 + 10 + 88 = 186.
 */
const SCROLLED = 284;

/** What the player has just received. */
export default prefab(
  <node name="AwardPopView" size={[1366, 768]}>
    <AwardPopView bagItemPrefab={cell} />
    <ViewSound soundStr="gongxihuode" />
    <Widget margins={FILL} />
    <CloseArea />
    <node name="rays" y={180}>
      <ComponentAnimation opacityTime={0.2} startScale={0.6} scaleTime1={0.2} />
      <Picture frame="lamp-rays" size={[620, 620]} nodeSlot={$.rays[0]} />
      <Picture frame="lamp-rays" size={[480, 480]} nodeSlot={$.rays[1]} />
    </node>
    <node name="sparks" y={200} scale={1.7} color={0xffb070}>
      <Skeleton path="mapThing/other/fireflies/ske" slot={$.eff} />
    </node>
    <Picture name="band" frame="reward-band" size={[1366, 387]} nodeSlot={$.aniNode}>
      <Widget margins={{ left: 0, right: 0 }} />
      <node name="edge" size={[0, 0]}>
        <Widget margins={{ top: 0 }} />
        <Picture name="img1" frame="lamp-rays" size={[84, 84]} x={-150} nodeSlot={$.nodeImg1} />
        <Picture name="img2" frame="lamp-rays" size={[84, 84]} x={150} nodeSlot={$.nodeImg2} />
        <Picture name="title" frame="title-crest" size={[300, 56]} nodeSlot={$.titlenode}>
          <Text name="text" text="恭喜获得" look="title" color={0xffffff} y={2} nodeSlot={$.logoNode} />
        </Picture>
      </node>
    </Picture>
    <node name="row" size={[0, 88]} slot={$.singleRowContainer} />
    <node name="grid" size={[ROW, 186]}>
      <Layout slot={$.layout} />
    </node>
    <node name="scroll" size={[ROW, SCROLLED]} active={false}>
      <ScrollView slot={$.scrollView} />
      <node name="view" size={[ROW, SCROLLED]}>
        <Mask />
        <node name="content" size={[ROW, SCROLLED]} anchor={[0.5, 1]} slot={[$.contentNode, scroll.content]} />
      </node>
    </node>
    <Text text="点击空白区域关闭界面" look="small" color="note" y={-168} />
  </node>,
);

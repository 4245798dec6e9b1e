/*
 * Lays out three panels for one item: the main tip, a note about the safe box, and a side panel
 * with a title and rows. The main one stacks name and tags, the item itself, a scrolling
 * description and the worth. None of the three has a position here, and all are anchored at the
 * top, so they hang from the same point until the view places them.
 */
import { CloseArea, Cost, Divider, LOOKS, Panel, Picture, Rich, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { AbyssItemTipView } from '#src/game/modules/boxBag/view/tips/AbyssItemTipView';
import { Thing } from '../../boxBag/thing';
import { tipRow } from '../../boxBag/tips';
import { INNER, LEFT, TipColumn, TipPanel, WIDTH } from './pieces';

const $ = slots(AbyssItemTipView);
/**
 * Lower than the head of the other tips, which is why TipHead isn't used. The background is 96 - 3
 * = 93 high and moved down by 1.5, so it stays 3 below the upper edge and meets the lower one.
 */
const HEAD = 96;

/**
 * Tag i is bound to index i of the view's tags. Three chips take 3 × 88 + 2 × 8 = 280, which fits
 * the inner width of 312; a fourth would need 376 and stick out of the panel. The note has a fixed
 * height of 104 and y = -52 is its middle, so a longer text there needs a higher panel by hand.
 */
export default prefab(
  <node name="abyssItemTipView" size={[1366, 768]}>
    <AbyssItemTipView rowPrefab={tipRow} />
    <CloseArea />
    <TipPanel name="main" slot={$.main}>
      <node name="head" size={[WIDTH, HEAD]}>
        <node name="background" size={[WIDTH - 6, HEAD - 3]} y={-1.5}>
          <Sprite size="custom" />
          <ResSprite slot={$.headBg} />
        </node>
        <node name="name" y={20}>
          <Label style={LOOKS.itemName} maxWidth={INNER} />
          <QualityLabel slot={$.nameLab} />
        </node>
        <node name="tags" size={[0, 30]} y={-22}>
          <Layout kind="row" resize="container" gapX={8} />
          {[0, 1, 2].map((i) => (
            <Picture name={`tag${i}`} frame="chip" size={[88, 30]}>
              <Text look="small" color="name" maxWidth={76} slot={$.tags[i]} />
            </Picture>
          ))}
        </node>
      </node>
      <node name="stage" size={[INNER, 120]} slot={$.stage}>
        <Thing slot={$.cell} />
      </node>
      <TipColumn scroll={$.sv} content={$.contentNode}>
        <Rich look="body" color="body" x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} slot={$.descLab} />
      </TipColumn>
      <Divider width={INNER} />
      <node name="worth" size={[INNER, 40]} slot={$.worth}>
        <Text text="价值:" look="body" color="note" x={LEFT} anchor={[0, 0.5]} />
        <Cost x={180} slot={$.worthCom} />
      </node>
    </TipPanel>
    <Panel kind="tip" size={[WIDTH, 104]} anchor={[0.5, 1]} nodeSlot={$.safe}>
      <Picture frame="box-closed" size={[56, 56]} x={LEFT + 30} y={-52} />
      <Rich
        text="安全箱的物品能<color=#30e57c>100%撤离带走</color>，<color=#fb5762>局内效果失效</color>"
        outline="black"
        x={LEFT + 74}
        y={-52}
        anchor={[0, 0.5]}
        maxWidth={INNER - 74}
      />
    </Panel>
    <TipPanel name="side" slot={$.side}>
      <node name="gap" size={[INNER, 4]} />
      <Rich look="body" color="heading" x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} slot={$.sideTitle} />
      <node name="rows" size={[INNER, 0]} slot={$.rows}>
        <Layout kind="column" resize="container" gapY={6} />
      </node>
    </TipPanel>
  </node>,
);

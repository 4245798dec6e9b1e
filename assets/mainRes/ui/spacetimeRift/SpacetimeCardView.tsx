/*
 * Builds the card-flipping screen of the rift, with the count of flips above, the cards in the
 * middle and a timed caption and exit button below. SpacetimeCardView receives the card prefab and
 * an empty `content` node to hold the cards.
 */
import { Button, FILL, Picture, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { SpacetimeCardItem } from '#src/game/modules/spacetimeRift/view/SpacetimeCardItem';
import { SpacetimeCardView } from '#src/game/modules/spacetimeRift/view/SpacetimeCardView';
import { CARD, Card } from '../skill/drawResult';

const $ = slots(SpacetimeCardView);
const item = slots(SpacetimeCardItem);

/**
 * Both button scales are 1, so a press does not resize the card. The rays start inactive, and the
 * name label stays outside `body`, so whatever is done to that node leaves the label alone.
 */
const riftCard = prefab(
  <node name="SpacetimeCardItem" size={CARD}>
    <SpacetimeCardItem />
    <UIButton scaleMin={1} scaleMax={1} slot={item.btn} />
    <node name="body" slot={item.body}>
      <Picture name="rays" frame="lamp-rays" size={[420, 420]} active={false} nodeSlot={item.rays} />
      <node scale={0.94} y={8}>
        <Card icon="func-rift" slot={item.card} />
      </node>
    </node>
    <Text look="field" y={-122} maxWidth={170} slot={item.nameLab} />
  </node>,
);

/**
 * The two counts are anchored towards each other, one ending at x 32 and the other starting at 34,
 * so longer numbers grow outwards and never overlap.
 */
export default prefab(
  <node name="SpacetimeCardView" size={[1366, 768]}>
    <SpacetimeCardView cardPrefab={riftCard} />
    <Widget margins={FILL} />
    <Picture frame="title-crest" size={[364, 54]} y={330}>
      <Text text="翻牌次数:" look="itemName" color="heading" x={-122} anchor={[0, 0.5]} />
      <Text look="amount" x={32} anchor={[1, 0.5]} slot={$.leftLab} />
      <Text look="amount" color="name" x={34} anchor={[0, 0.5]} slot={$.mostLab} />
    </Picture>
    <node name="light" y={26} slot={$.light} />
    <node name="cards" y={26} slot={$.content} />
    <Text look="amount" color="gain" x={-36} y={-276} anchor={[1, 0.5]} slot={$.timeLab} />
    <Text look="toast" color="name" x={-26} y={-276} anchor={[0, 0.5]} slot={$.captionLab} />
    <Button kind="gold" label="退出" size={[198, 56]} y={-332} slot={$.quitBtn} />
  </node>,
);

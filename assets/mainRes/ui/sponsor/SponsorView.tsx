/*
 * Lists the privilege cards in one sideways row under a title. SponsorView feeds the list, and a
 * SponsorItem on each card fills its face, awards, cost and button.
 */
import { Cost, Crest, IconButton, ItemCells, List, Stamp, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { SponsorItem } from '#src/game/modules/shop/view/SponsorItem';
import { SponsorView } from '#src/game/modules/shop/view/SponsorView';
import { FaceCard } from '../Activity/offerParts';

const $ = slots(SponsorView);
const item = slots(SponsorItem);
/**
 * Title and red dot belong to the UIButton, not to SponsorItem, so they are bound through the
 * button's own slots.
 */
const button = slots(UIButton);
const CARD = [264, 560] as const;

/**
 * The activate button and the stamp overlap near the bottom of the card, so SponsorItem should
 * show only one at a time.
 */
const card = prefab(
  <node name="sponsorItem" size={[CARD[0], CARD[1] + 20]}>
    <SponsorItem />
    <FaceCard size={CARD} plateY={-46} slot={item.face}>
      <ItemCells size={[CARD[0] - 30, 76]} gap={12} y={-117} slot={item.awards} />
      <Cost x={54} y={-183} slot={item.cost} />
      <node name="activate" size={[CARD[0] - 50, 56]} y={-239}>
        <Sprite slot={item.btnFace} />
        <UIButton slot={item.btn} />
        <Text text="激活" look="itemName" color="name" y={2} slot={button.buttonTitle} />
        <node x={100} y={24}>
          <Sprite picture="ui/common/common/red-dot" slot={button.redPoint} />
        </node>
      </node>
      <Stamp kind="active" text="已激活" y={-222} nodeSlot={item.doneNode} />
    </FaceCard>
  </node>,
  SponsorItem,
);

/** As wide as the longest phone, so that no card is cut before its edge. The first one begins where the design does. */
const WIDTH = 1720;
/**
 * Half of the extra width plus an inset: (1720 - 1366) / 2 + 24 = 201. The same padding on the
 * right lets the last card scroll as far in as the first.
 */
const BESIDE = (WIDTH - 1366) / 2 + 24;

export default prefab(
  <node name="SponsorView" size={[1366, 768]}>
    <SponsorView />
    <Crest text="特权卡" y={328} />
    <List
      cell={card}
      size={[WIDTH, 584]}
      rows={1}
      gap={12}
      settings={{ paddingLeft: BESIDE, paddingRight: BESIDE }}
      y={-28}
      slot={$.list}
    />
    <IconButton name="closeBtn" frame="button-close" size={[52, 52]} x={635} y={334} />
  </node>,
);

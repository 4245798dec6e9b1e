/*
 * Lays out a pop-up that advertises offers: a hero on the left, a centred row of offer cards on
 * the right, lines of praise below them and a button that leads on. The blocker comes first in the
 * tree, so it covers the window beneath the controls and not over them. ActivityPopUpView reaches
 * the hero, title, list and buttons through slots.
 */
import { Button, IconButton, List, Picture, Rich, Text } from '#kit';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HorizontalAlignment } from '#src/framework/game/VirtualList/VirtualListTypes';
import { ActivityPopUpView } from '#src/game/modules/shop/view/ActivityPopUpView';
import { OfferFace } from '#src/game/modules/shop/view/OfferFace';
import { FillWindow } from '#src/manager/views/FillWindow';
import { FaceCard, Tick } from '../Activity/offerParts';
import { Figure } from '../hero2/parts';

const $ = slots(ActivityPopUpView);
/**
 * Width and height of one card; as const keeps it a pair, not an array of unknown length.
 */
const CARD = [216, 360] as const;
/**
 * Distance from one card to the next. With cards 216 wide it leaves a gap of 12, and the lines of
 * praise use the same step.
 */
const STEP = 228;
/**
 * How many cards the list has room for at once: it is 4 * 228 = 912 wide, and four cards with
 * three gaps take 900.
 */
const MOST = 4;

/**
 * The list makes its cells from this prefab, so the card takes its size from CARD, whose height is
 * also the height of the list.
 */
const card = prefab(<FaceCard size={CARD} plateY={-138} />, OfferFace);

/** What the gifts of the opening days are praised for. */
const PRAISE = [
  '<outline color=#4B317B width=3>深渊秘境<color=#EED757>多倍效率</color>特权</outline>',
  '<outline color=#4B317B width=3>超强<color=#EED757>战斗特效</color></outline>',
  '<outline color=#4B317B width=3>炫酷英雄外观</outline>',
] as const;

export default prefab(
  <node name="ActivityPopUpView" size={[1366, 768]}>
    <ActivityPopUpView />
    <node name="blocker">
      <FillWindow />
      <TouchBlock />
    </node>
    <Picture name="band" frame="reward-band" size={[1700, 470]} y={12} slot={$.band} />
    <Figure size={2.25} stand={330} light={0xffb880} x={-433} y={-196} slot={$.heroCom} />
    <Picture name="ribbon" frame="ribbon" size={[440, 70]} x={177} y={246}>
      <Text look="title" color={0xffffff} y={4} maxWidth={330} slot={$.titleLab} />
    </Picture>
    <node name="cards" x={192} y={18}>
      <List
        cell={card}
        size={[MOST * STEP, CARD[1]]}
        rows={1}
        gap={STEP - CARD[0]}
        settings={{ horizontalAlignment: HorizontalAlignment.CENTER }}
        slot={$.list}
      />
    </node>
    <node name="praise" x={186} y={-192} slot={$.praise}>
      {PRAISE.map((text, i) => (
        <Rich text={text} look="itemName" color="name" x={(i - 1) * STEP} align="center" />
      ))}
    </node>
    <Tick text="今日不再提示" x={-213} y={-280} slot={$.todayShowToggle} />
    <Button name="go" kind="gold" label="前往查看" size={[280, 68]} x={177} y={-280} slot={$.btnGo} />
    <IconButton name="next" frame="button-close" size={[52, 52]} x={557} y={246} slot={$.nextBtn} />
  </node>,
);

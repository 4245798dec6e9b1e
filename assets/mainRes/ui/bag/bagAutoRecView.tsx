/*
 * Lays out the dialog for automatic recycling as three nested levels. The list makes one `gear`
 * per kind of equipment, and BagAutoRecItem in it gets the `choice` prefab to fill the grid below
 * its heading. The measures of that grid come from CHOICES, which the component exports, so code
 * and layout share the same numbers.
 */
import { Dialog, FILL, List, PathPicture, Picture, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { BagAutoRecItem, CHOICES } from '#src/game/modules/bag/view/BagAutoRecItem';
import { BagAutoRecToggle } from '#src/game/modules/bag/view/BagAutoRecToggle';
import { BagAutoRecView } from '#src/game/modules/bag/view/BagAutoRecView';

const $ = slots(BagAutoRecView);
const row = slots(BagAutoRecItem);
const toggle = slots(BagAutoRecToggle);
const button = slots(UIButton);

const WIDTH = 860;
const HEAD = 70;

/**
 * The parts have fixed places, from the circle's left edge at -179 to the end of the longest name
 * at 171. If CHOICES.choice changes its width, they have to be moved by hand.
 */
const choice = prefab(
  <node name="choice" size={CHOICES.choice}>
    <BagAutoRecToggle />
    <UIButton buttonType={UIButtonType.Radio} slot={toggle.btn} />
    <Picture frame="radio" size={[28, 28]} x={-165} nodeSlot={button.normalNode} />
    <Picture frame="radio-on" size={[28, 28]} x={-165} active={false} nodeSlot={button.selectedNode} />
    <Text x={-139} anchor={[0, 0.5]} maxWidth={310} slot={toggle.nameLab} />
  </node>,
);

/**
 * The height of 100 is just a start. The background is stretched to the cell, the head sticks to
 * the top, and the choices begin HEAD below it. Their node starts with no height and takes it from
 * the grid.
 */
const gear = prefab(
  <node name="gear" size={[WIDTH, 100]}>
    <BagAutoRecItem itemPrefab={choice} />
    <Picture frame="row" size={[WIDTH, 100]}>
      <Widget margins={FILL} />
    </Picture>
    <node name="head" size={[WIDTH, HEAD]}>
      <Widget margins={{ top: 0 }} />
      <PathPicture size={[34, 34]} x={47 - WIDTH / 2} slot={row.iconSpr} />
      <Text look="itemName" color="heading" x={73 - WIDTH / 2} anchor={[0, 0.5]} slot={row.titleLab} />
    </node>
    <node name="choices" size={[CHOICES.width, 0]} anchor={[0.5, 1]} slot={row.layout}>
      <Widget margins={{ top: HEAD }} />
      <Layout
        kind="grid"
        gapX={CHOICES.gapX}
        gapY={CHOICES.gapY}
        padding={[CHOICES.above, 0, 0, 0]}
        resize="container"
      />
    </node>
  </node>,
  BagAutoRecItem,
);

export default prefab(
  <node name="bagAutoRecView" size={[1366, 768]}>
    <BagAutoRecView />
    <Dialog size={[930, 676]} title="自动回收" closes>
      <Text
        text="开启自动分解后，所选武器/防具/附灵/神器/魂卡进入背包时将自动分解转化为对应奖励"
        look="small"
        y={258}
        maxWidth={860}
      />
      <List size={[WIDTH, 536]} y={-34} cell={gear} gap={10} slot={$.scrollView} />
    </Dialog>
  </node>,
);

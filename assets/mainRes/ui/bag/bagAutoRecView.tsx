import { Dialog, List, PathPicture, Picture, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { BagAutoRecItem } from '#src/game/modules/bag/view/BagAutoRecItem';
import { BagAutoRecToggle } from '#src/game/modules/bag/view/BagAutoRecToggle';
import { BagAutoRecView } from '#src/game/modules/bag/view/BagAutoRecView';

const $ = slots(BagAutoRecView);
const row = slots(BagAutoRecItem);
const toggle = slots(BagAutoRecToggle);
const button = slots(UIButton);

const WIDTH = 860;
const CHOICE = [264, 44] as const;

const choice = prefab(
  <node name="choice" size={CHOICE}>
    <BagAutoRecToggle />
    <UIButton buttonType={UIButtonType.Radio} slot={toggle.btn} />
    <Picture frame="radio" size={[28, 28]} x={-110} nodeSlot={button.normalNode} />
    <Picture frame="radio-on" size={[28, 28]} x={-110} active={false} nodeSlot={button.selectedNode} />
    <Text x={-84} anchor={[0, 0.5]} maxWidth={200} slot={toggle.nameLab} />
  </node>,
);

const gear = prefab(
  <node name="gear" size={[WIDTH, 152]}>
    <BagAutoRecItem itemPrefab={choice} />
    <Picture frame="row" size={[WIDTH, 152]} />
    <PathPicture size={[34, 34]} x={34 - WIDTH / 2} y={52} slot={row.iconSpr} />
    <Text look="itemName" color="heading" x={60 - WIDTH / 2} y={52} anchor={[0, 0.5]} slot={row.titleLab} />
    <node size={[WIDTH - 40, 100]} y={30} anchor={[0.5, 1]} slot={row.layout}>
      <Layout kind="grid" gapX={10} gapY={4} />
    </node>
  </node>,
  BagAutoRecItem,
);

export default prefab(
  <node name="bagAutoRecView" size={[1366, 768]}>
    <BagAutoRecView />
    <Dialog size={[930, 620]} title="自动回收" closes>
      <Text
        text="开启自动分解后，所选武器/防具/附灵/神器/魂卡进入背包时将自动分解转化为对应奖励"
        look="small"
        y={230}
        maxWidth={860}
      />
      <List size={[WIDTH, 480]} y={-40} cell={gear} gap={10} slot={$.scrollView} />
    </Dialog>
  </node>,
);

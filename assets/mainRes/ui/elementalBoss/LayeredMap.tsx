/*
 * Lays out a dialog that reads from left to right: layer tabs, the bosses, the figure of one boss,
 * then its drops and the player's remaining details with a button to go there. LayeredMap holds
 * the slots of the bar, the lists and the labels. The two prefabs above the main one are the cells
 * that the bar and the boss list are given.
 */
import { BossRow, Button, Dialog, Heading, IconButton, List, LongTabs, Panel, Picture, Rich, Stage, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButtonType } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { BossSysItem } from '#src/game/modules/bossSys/view/BossSysItem';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { LayeredMap } from '#src/game/modules/elementalBoss/view/LayeredMap';
import { LayeredMapPlaceItem } from '#src/game/modules/elementalBoss/view/LayeredMapPlaceItem';
import { itemSlot } from '../bag/cells';

const $ = slots(LayeredMap);
const tab = slots(LayeredMapPlaceItem);
const boss = slots(BossSysItem);
/**
 * CustomTimeLab has its text on a separate node, so the text is bound here while the component
 * itself goes to $.countdownLab.
 */
const time = slots(CustomTimeLab);
/**
 * Shared by the tab and its two backgrounds. With a gap of 12, six tabs need 6 * 72 + 5 * 12 = 492
 * of the bar's 560, and a seventh would need 576.
 */
const TAB = [134, 72] as const;

/**
 * The selected picture starts inactive and lies over the normal one at the same size. Both are
 * slots of LayeredMapPlaceItem, as is the lock.
 */
const layerTab = prefab(
  <node name="layer" size={TAB}>
    <LayeredMapPlaceItem buttonType={UIButtonType.Radio} selectColor={0xfff3d0} />
    <Picture name="normal" frame="panel-card" size={TAB} nodeSlot={tab.normalNode} />
    <Picture name="selected" frame="panel-card-selected" size={TAB} active={false} nodeSlot={tab.selectedNode} />
    <Text look="tab" slot={tab.buttonTitle} />
    <Picture name="lock" frame="mark-lock" size={[20, 22]} x={50} nodeSlot={tab.lock} />
  </node>,
  LayeredMapPlaceItem,
);

/**
 * Eight rows fit the list without scrolling: 8 * 62 + 7 * 8 = 552 of 560.
 */
const bossCell = prefab(
  <node name="boss" size={[300, 62]}>
    <BossSysItem />
    <BossRow width={300} timeColor="gain" slot={boss.card} />
  </node>,
  BossSysItem,
);

/**
 * The Mask keeps the figure inside the well, 5 short of its edge on each side. The count and the
 * countdown are both anchored at their right end at x 120, so they stay in line as their texts
 * change length. The close button stands outside the Dialog, 20 in from its top and right edges,
 * and has to follow if the Dialog is moved or resized.
 */
export default prefab(
  <node name="LayeredMap" size={[1366, 768]}>
    <LayeredMap />
    <Dialog size={[1236, 652]} y={-8}>
      <LongTabs size={[140, 560]} gap={12} kind="side" tab={layerTab} x={-532} y={10} slot={$.bar} />
      <List name="bosses" cell={bossCell} gap={8} size={[304, 560]} x={-296} y={10} slot={$.List} />
      <Panel kind="well" size={[450, 612]} x={86}>
        <node name="inside" size={[440, 602]}>
          <Mask />
          <Stage width={332} y={-230}>
            <node name="figure" x={-10} y={-4}>
              <MonsterCom room={300} slot={$.mon} />
            </node>
          </Stage>
        </node>
        <Picture frame="name-plate" tint={0xc4813c} size={[230, 42]} y={264}>
          <Text look="title" maxWidth={210} slot={$.nameLab} />
        </Picture>
      </Panel>
      <Heading text="掉落预览" width={262} x={326} y={272} />
      <List name="drops" cell={itemSlot} columns={3} gap={12} size={[266, 180]} x={462} y={160} slot={$.drops} />
      <Heading text="元素首领归属" width={262} x={326} y={32} />
      <Panel kind="well" size={[268, 116]} x={462} y={-58}>
        <Text text="归属次数" color="name" x={-118} y={20} anchor={[0, 0.5]} />
        <Rich look="amount" color="name" x={120} y={20} anchor={[1, 0.5]} slot={$.descLab} />
        <node name="next" x={120} y={-24}>
          <CustomTimeLab slot={$.countdownLab} />
          <Rich look="fieldSmall" color="name" anchor={[1, 0.5]} slot={time.lab} />
        </node>
      </Panel>
      <Text text="组队时归属个人，" look="small" color="note" x={462} y={-138} />
      <Text text="扣除归属者次数" look="small" color="note" x={462} y={-164} />
      <Button name="goBtn" kind="gold" label="立即前往" size={[268, 56]} x={462} y={-262} slot={$.goBtn} />
    </Dialog>
    <IconButton name="closeBtn" frame="button-close" x={598} y={298} />
  </node>,
);

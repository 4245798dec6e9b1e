/*
 * Composes the window for sorting loot after a stage: the chest at the left, the two bags in the
 * middle, the hero with his bonds at the right, and the estimated income above. The static parts
 * are built once as constants and joined in the export at the end. The view reaches them through
 * its slots, and gets the line prefab as a property, with an empty node to hold the lines.
 */
import { Button, Cells, Cost, Heading, Panel, PathPicture, Picture, Rich, RoundButton, Text, Window } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { BagType } from '#src/game/modules/boxBag/model/grid';
import { BoxBagGridView } from '#src/game/modules/boxBag/view/BoxBagGridView';
import { BoxBagTxItem } from '#src/game/modules/boxBag/view/cell/BoxBagTxItem';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { AssetComp } from '#src/game/modules/commonComp/prices/AssetComp';
import { Bag } from './thing';

const $ = slots(BoxBagGridView);
const bond = slots(BoxBagTxItem);

/**
 * Handed to the view as a prefab instead of being placed here, so the view can make as many lines
 * as it needs.
 */
const line = prefab(<Picture name="line" frame="merge-line" size={[100, 14]} opacity={222} />);
const income = prefab(<Cost />);
const LEFT = [0, 0.5] as const;
const RIGHT = [1, 0.5] as const;

/**
 * Stays outside the boards node in the export, so whatever the view does to boards leaves the
 * chest alone.
 */
const chest = (
  <Panel kind="window" size={[280, 672]} x={-515} y={-38} nodeSlot={$.chest}>
    <Picture frame="func-depot" size={[30, 30]} x={-112} y={310} />
    <Text text="宝箱战利品" look="heading" color="heading" x={-90} y={310} anchor={LEFT} />
    <Bag type={BagType.TEMP} x={-124} y={-328} slot={$.tempCom} />
  </Panel>
);

/**
 * Caption and number of the weapon limit are both anchored at their right ends, 222 and 280, so a
 * longer number grows leftward into the 58 between them and never past 280. The ad block sits
 * beside the safe box under one slot, which takes the card and its button together.
 */
const bags = (
  <Panel kind="window" size={[590, 672]} x={-62} y={-38}>
    <Picture frame="func-bag" size={[32, 32]} x={-264} y={308} />
    <Text text="作战背包" look="heading" color="heading" x={-240} y={308} anchor={LEFT} />
    <Text text="作战背包可携带武器：" look="small" color="note" x={222} y={308} anchor={RIGHT} />
    <Text look="field" color="name" x={280} y={308} anchor={RIGHT} slot={$.weaponLab} />
    <Bag type={BagType.FIGHT} x={-279} y={-28} slot={$.fightCom} />
    <Picture frame="mark-lock" size={[22, 25]} x={-264} y={-60} />
    <Text text="安全箱" look="heading" color="heading" x={-240} y={-60} anchor={LEFT} />
    <Bag type={BagType.SAFE} x={-279} y={-272} slot={$.safeCom} />
    <node name="ad" x={160} y={-160} slot={$.ad}>
      <Panel kind="card" size={[232, 96]}>
        <Picture frame="func-ad" size={[46, 46]} x={-78} />
        <Rich look="body" color="name" x={-42} anchor={LEFT} slot={$.adLab} />
      </Panel>
      <Button label="观看扩容" size={[232, 52]} y={-84} slot={$.adBtn} />
    </node>
  </Panel>
);

/**
 * The panel is sized from the text, since nothing here measures it: 18 for each character plus 28
 * for the margins. The first hint has 12 characters, its space included, and gets 12 * 18 + 28 =
 * 244. The 18 suits full-width characters; narrow letters would leave spare room.
 */
const Hint = ({ text, x, y }: { readonly text: string; readonly x: number; readonly y: number }) => (
  <Panel kind="hud" size={[text.length * 18 + 28, 44]} x={x} y={y}>
    <Text text={text} look="small" color="level" />
  </Panel>
);

/**
 * Steps are the tile size of 91 by 78 plus 6. Index 6 gives column 2 and row 1, so x = 194 and y =
 * -84, and the twelve tiles fill three rows. Every tile uses the same bond slots, bound to the
 * BoxBagTxItem on its own node. A change in the number of tiles has to match the view's bonds
 * field.
 */
const [COLUMNS, STEP_X, STEP_Y] = [4, 97, 84] as const;
const Bonds = () => (
  <node name="bonds" x={-146} y={-46}>
    {Array.from({ length: 12 }, (_, i) => (
      <node name={`bond${i}`} size={[91, 78]} x={(i % COLUMNS) * STEP_X} y={-Math.floor(i / COLUMNS) * STEP_Y}>
        <BoxBagTxItem slot={$.bonds[i]} />
        <UIButton slot={bond.btn} />
        <Picture frame="panel-card" size={[91, 78]} nodeSlot={bond.bgSpr} />
        <node name="content" slot={bond.content}>
          <PathPicture size={[34, 34]} x={-20} y={13} slot={bond.icon} />
          <Text look="fieldSmall" color="level" x={20} y={13} slot={bond.lab} />
          <Text look="fieldSmall" color="name" y={-23} maxWidth={84} slot={bond.nameLab} />
        </node>
      </node>
    ))}
  </node>
);

/**
 * The stage scale enlarges glow, pedestal and hero together, so their offsets to each other hold.
 * The overview link is a button on a 150 by 44 node, which makes the tap area independent of the
 * text's own size. The next button also hands over its label, so the view can replace the caption
 * given here.
 */
const hero = (
  <Panel kind="window" size={[408, 672]} x={453} y={-38}>
    <node name="stage" x={-54} y={96} scale={1.1}>
      <Picture frame="lamp-glow" size={[300, 300]} y={60} opacity={130} />
      <Picture frame="pedestal" size={[170, 51]} />
      <node name="hero">
        <HeroCom slot={$.hero} />
      </node>
    </node>
    <Heading text="羁绊" width={370} x={-192} y={18} />
    <node name="overview" size={[150, 44]} x={116} y={18}>
      <UIButton slot={$.overviewBtn} />
      <Rich text="<u>加成总览>></u>" look="small" outline="black" color="player" />
    </node>
    <Bonds />
    <Button
      name="takeAll"
      label="全部拿走"
      size={[184, 60]}
      x={-98}
      y={-294}
      nodeSlot={undefined}
      slot={$.takeAllBtn}
    />
    <Button
      name="next"
      kind="gold"
      label="下一关"
      size={[184, 60]}
      x={98}
      y={-294}
      slot={$.nextBtn}
      labelSlot={$.nextLab}
    />
  </Panel>
);

/**
 * Stacking rests on zIndex as well as order: income and hints at 1 stand above chest and boards,
 * and the lines at 2 above those. The hints start inactive and stay unseen until the node is
 * switched on. In the income row the first well ends at 60 and the second begins at 138, and the
 * money button at 98 fills the space between.
 */
export default prefab(
  <Window name="BoxBagGridView">
    <BoxBagGridView linePrefab={line} />
    {chest}
    <node name="boards" slot={$.boards}>
      {bags}
      {hero}
    </node>
    <node name="worth" size={[0, 0]} x={250} y={345} zIndex={1}>
      <Panel kind="well" size={[420, 52]} x={-150}>
        <Text text="收益预估：" look="small" color="note" x={-196} anchor={LEFT} />
        <Cells of={AssetComp} cell={income} size={[320, 40]} gap={-52} align={0} x={46} slot={$.incomes} />
      </Panel>
      <Panel kind="well" size={[220, 52]} x={248} nodeSlot={$.rate}>
        <Text text="钞票加成：" look="small" color="note" x={-96} anchor={LEFT} />
        <Text look="itemName" color="gain" x={96} anchor={RIGHT} slot={$.rateLab} />
      </Panel>
      <RoundButton name="money" icon="image/item/abyss_coin" x={98} slot={$.moneyBtn} />
    </node>
    <node name="hints" zIndex={1} active={false} slot={$.hints}>
      <Hint text="这里是通关后的 收益预估" x={-40} y={304} />
      <Hint text="除了武器还有可提供 属性加成的道具" x={-500} y={-150} />
    </node>
    <node name="lines" slot={$.lines} zIndex={2} />
  </Window>,
);

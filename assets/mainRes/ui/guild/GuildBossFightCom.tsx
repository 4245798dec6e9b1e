/*
 * Builds the layer over a guild boss fight: the boss's bar at the top, a clock below it, a panel
 * on the left with fear, damage and rules, and a button to quit. GuildBossFightCom on the root
 * node holds the clock, texts and button, while the bar has its own script, TargetBoxHpBar, tied
 * as `$.bar`. Widgets hold the groups to the edges of the screen by margins, so most of them need
 * no x or y here.
 */
import { Button, Clock, Divider, FILL, Panel, Picture, type Place, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { Sprite } from '#src/engine/components/Sprite';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { StandsOnTop, TopPlace } from '#src/game/component/base/TopPlaces';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { GuildBossFightCom } from '#src/game/modules/guild/view/GuildBossFightCom';
import { TargetBoxHpBar } from '#src/game/modules/guild/view/TargetBoxHpBar';
import { UnitBuffIconList } from '#src/game/unit/base/UnitBuffIconList';
import unitBuffIcon from '../common/prefab/UnitBuffIcon';
import { LastSeconds } from '../lastSeconds';

const $ = slots(GuildBossFightCom);
/**
 * Slots of the script on the bar's root. The parts inside BossBar use these, and the view reaches
 * them through `$.bar`.
 */
const bar = slots(TargetBoxHpBar);
/**
 * The buff list has its own script inside the bar: `bar.buffIconList` ties that script, and
 * `icons.buffLayout` ties the row that its icons go into.
 */
const icons = slots(UnitBuffIconList);
/**
 * Shared by the three layers of the bar, so they cover each other exactly. The fills start at x
 * -256, which is half of 512, and must move if this width changes.
 */
const SIZE = [512, 16] as const;
/**
 * Anchors at the left edge, so that a bar, a text or the row of buffs changes its width to the
 * right while its start stays in place.
 */
const LEFT = [0, 0.5] as const;

/**
 * Three layers of one size lie in order: the background, the slow bar with a fixed picture for
 * lost health, and the health bar itself. The pictures of the first and last are set through
 * slots. The anchor at 22 / 72 makes the node reach from -22 to 50 around its place, so the frame,
 * 44 high, fills the lower part and the name at y 36 the upper one. The buffs hang below at y -42,
 * outside the node's size. The tie to `$.bar` is fixed inside, so one prefab has room for one
 * BossBar.
 */
const BossBar = (place: Place) => (
  // The name stands over the bar, the middle of which is the node's place.
  <node name="bossBar" {...place} size={[560, 72]} anchor={[0.5, 22 / 72]} slot={place.nodeSlot}>
    <TargetBoxHpBar slot={$.bar} />
    <Widget margins={{ centerX: 0, top: 26 }} />
    <StandsOnTop place={TopPlace.OwnBar} />
    <Text look="itemName" color="name" y={36} slot={bar.lblName} />
    <Picture frame="boss-bar-frame" size={[560, 44]} />
    <node name="before" size={SIZE}>
      <Sprite size="custom" />
      <ResSprite slot={bar.barBg2} />
    </node>
    <node name="ahead" size={SIZE}>
      <ProgressBar slot={bar.hpBarSlow} />
      <Picture name="bar" frame="unit-bar-lost" size={SIZE} x={-256} anchor={LEFT} />
    </node>
    <node name="done" size={SIZE}>
      <ProgressBar slot={bar.hpBar} />
      <node name="bar" size={SIZE} x={-256} anchor={LEFT}>
        <Sprite size="custom" />
        <ResSprite slot={bar.barPicture} />
      </node>
    </node>
    <Picture frame="badge-level" size={[40, 40]} x={-284}>
      <Text look="fieldSmall" color="level" maxWidth={34} slot={bar.lblLevel} />
    </Picture>
    <Text look="field" color="name" slot={bar.labPro} />
    <node name="buffs" x={-254} y={-42} size={[0, 34]} anchor={LEFT}>
      <UnitBuffIconList buffPrefab={unitBuffIcon} slot={bar.buffIconList} />
      <node size={[0, 34]} anchor={LEFT} slot={icons.buffLayout}>
        <Layout kind="row" gapX={4} resize="container" />
      </node>
    </node>
    <Picture name="chest" frame="box-ready" size={[62, 62]} x={318} nodeSlot={bar.boxBtn} />
    <Text text="X0" look="itemName" color="name" x={344} y={-20} slot={bar.boxNum} />
  </node>
);

/**
 * The boss's bar begins 26 from the top and is 72 high, so it ends at 98 and the clock at 102
 * leaves 4 between them. Moving the bar or adding to its height means moving the clock as well.
 * The rules are anchored at their top at y -26 in a panel 212 high, so they have 80 to grow
 * downward before they leave it.
 */
export default prefab(
  <node name="GuildBossFightCom" size={[1366, 768]}>
    <GuildBossFightCom />
    <Widget margins={FILL} />
    <LastSeconds top={104} slot={$.last} />
    <BossBar />
    <Picture name="clock" frame="badge-plate" size={[106, 36]} nodeSlot={$.clock}>
      <Widget margins={{ centerX: 0, top: 102 }} />
      <Clock size={20} color="loss" anchor={[0.5, 0.5]} slot={$.time} />
    </Picture>
    <Panel kind="hud" size={[248, 212]}>
      <Widget margins={{ left: 12, top: 150 }} />
      <Text text="公会首领" look="title" y={80} />
      <Picture name="fear" size={[34, 34]} x={-84} y={80} slot={$.fearIcons[0]} />
      <Picture name="fear" size={[28, 28]} x={-98} y={45} slot={$.fearIcons[1]} />
      <Text color="name" x={-78} y={45} anchor={LEFT} maxWidth={180} slot={$.fearLab} />
      <Text text="伤害统计" look="small" color="note" x={-110} y={11} anchor={LEFT} />
      <Text look="itemName" color="level" x={110} y={11} anchor={[1, 0.5]} slot={$.damageLab} />
      <Divider width={220} y={-16} />
      <Text look="small" x={-110} y={-26} anchor={[0, 1]} wrap={220} slot={$.ruleLab} />
    </Panel>
    <node name="quit" size={[120, 46]}>
      <Widget margins={{ right: 20, top: 16 }} />
      <Button label="退出" size={[120, 46]} slot={$.quitBtn} />
    </node>
  </node>,
);

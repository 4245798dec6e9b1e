/*
 * Builds the detailed map window. On the left a masked LandMap lies under a point layer with the
 * way, the target and the hero; on the right a panel describes the map. Below the description, the
 * boss lists and the legend of signs take the same space, so they are alternatives: the lists
 * start active and the legend does not. MiniMapDetails receives these parts through slots, and the
 * member prefab as a property.
 */
import { Button, Dialog, FILL, Heading, List, Panel, PathPicture, Picture, Rich, Text } from '#kit';
import { Graphics } from '#src/engine/components/Graphics';
import { Mask } from '#src/engine/components/Mask';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { BossLineItem } from '#src/game/modules/bossSys/view/BossLineItem';
import { bossBtnCell as BossBtnCell } from '#src/game/modules/map/view/bossBtnCell';
import { MiniMapDetails } from '#src/game/modules/map/view/MiniMapDetails';
import { LandMap } from './landMap';

const $ = slots(MiniMapDetails);
/**
 * The class is imported under a capitalised name because JSX reads a lower-case tag as a built-in
 * element, like node.
 */
const boss = slots(BossBtnCell);
const line = slots(BossLineItem);
/**
 * Needed beside the line's slots: line.timeLab binds the CustomTimeLab itself, time.lab the text
 * that it writes to.
 */
const time = slots(CustomTimeLab);

/** A head in a ring. */
const Face = ({ size, slot }: { readonly size: number; readonly slot: Parameters<typeof PathPicture>[0]['slot'] }) => (
  <node name="face" size={[size, size]}>
    <node size={[size * 0.86, size * 0.86]}>
      <Mask kind="ellipse" />
      <PathPicture size={[size * 0.94, size * 0.94]} slot={slot} />
    </node>
    <Picture frame="head-frame" size={[size, size]} />
  </node>
);

/**
 * Side of the square map. The mask has this size, so whatever leaves the map is cut; the well
 * behind is 12 larger and shows a rim of 6.
 */
const MAP = 536;
/**
 * Width of the right panel. Its contents are placed from the left edge, as in 34 - WIDTH / 2 =
 * -207.
 */
const WIDTH = 482;
/**
 * Leaves 14 on either side of the lists in the panel.
 */
const ROW = WIDTH - 28;

/**
 * One boss of the list, which has room for two: 66 + 6 + 66 = 138 of 140. The note of defeat and
 * the sign of a living boss lie at the same end of the row, so one of them should show at a time.
 * Face at 56 cuts the head to an ellipse about 48 across and lays the ring over the cut edge.
 */
const bossCell = prefab(
  <node name="bossCell" size={[ROW, 66]}>
    <BossBtnCell />
    <UIButton slot={boss.Btn} />
    <Picture frame="row" size={[ROW, 66]} />
    <node x={36 - ROW / 2}>
      <Face size={56} slot={boss.head} />
    </node>
    <Text look="toast" color="name" x={76 - ROW / 2} y={12} anchor={[0, 0.5]} maxWidth={230} slot={boss.monNameLab} />
    <Text look="small" color="level" x={76 - ROW / 2} y={-15} anchor={[0, 0.5]} slot={boss.monLvLab} />
    <Text text="已击败" look="body" color="note" x={ROW / 2 - 20} anchor={[1, 0.5]} nodeSlot={boss.isDie} />
    <Picture frame="ui/worldMap/map/icon_dt_002" size={[36, 36]} x={ROW / 2 - 40} nodeSlot={boss.isAlive} />
  </node>,
  BossBtnCell,
);

/**
 * One line of a boss. Two columns of 222 with a gap of 8 make 452, which just fits ROW at 454, so
 * a wider cell would break the grid. The countdown is anchored at its right end, x 92, where the
 * boss icon ends too, so the two share one place. The selected background starts inactive and lies
 * over the plain one.
 */
const lineCell = prefab(
  <node name="BtnCell" size={[222, 46]}>
    <BossLineItem />
    <UIButton slot={line.btn} />
    <Picture frame="chip" size={[222, 46]} />
    <Picture frame="chip-selected" size={[222, 46]} active={false} nodeSlot={line.selectBg} />
    <Text x={-90} y={9} anchor={[0, 0.5]} slot={line.lineLab} />
    <Text look="tiny" color="level" x={-90} y={-11} anchor={[0, 0.5]} slot={line.stateLab} />
    <node x={92}>
      <CustomTimeLab isUseHtml={false} slot={line.timeLab} />
      <Rich look="tiny" color="loss" anchor={[1, 0.5]} slot={time.lab} />
    </node>
    <Picture frame="ui/worldMap/map/icon_dt_002" size={[28, 28]} x={78} nodeSlot={line.bossIcon} />
  </node>,
  BossLineItem,
);

/**
 * Marks a team member on the map; the leader's flag starts inactive.
 */
const member = prefab(
  <node name="member">
    <Picture frame="button-round" size={[34, 34]} />
    <Picture frame="func-team" size={[22, 22]} />
    <Picture name="leader" frame="flag-blue" size={[18, 18]} x={12} y={14} active={false} />
  </node>,
);

/**
 * Picture, text and text colour of each entry in the legend. They stand 52 apart from 110
 * downwards, at 110, 58 and 6.
 */
const SIGNS = [
  ['ui/worldMap/map/icon_dt_020', '宝箱（已开启）', 'gain'],
  ['ui/worldMap/map/icon_dt_019', '宝箱（未开启）', 'level'],
  ['image/head/icon_boss_002', '精英怪', 'loss'],
] as const;

/**
 * In the point layer the way comes first and so lies lowest, while zIndex 1 keeps the hero above
 * the target sign. The map's well ends at 16 and the right panel begins at 44.
 */
export default prefab(
  <node name="MiniMapDetails" size={[1366, 768]}>
    <MiniMapDetails memberPrefab={member} />
    <Widget margins={FILL} />
    <Dialog size={[1100, 636]} titleSlot={$.titleLab} closes>
      <Panel kind="well" size={[MAP + 12, MAP + 12]} x={-258} y={-22} />
      <node name="map" size={[MAP, MAP]} x={-258} y={-22}>
        <Mask />
        <LandMap slot={$.miniMap} />
        <node name="pointNode" slot={$.pointNode}>
          <node name="way">
            <Graphics slot={$.way} />
          </node>
          <Picture frame="func-location" size={[34, 34]} y={12} active={false} nodeSlot={$.targetPointNode} />
          <node name="heroNode" zIndex={1} slot={$.heroNode}>
            <Face size={48} slot={$.heroHead} />
          </node>
        </node>
      </node>
      <Panel kind="window" size={[WIDTH, 548]} x={285} y={-22}>
        <PathPicture size={[30, 30]} x={34 - WIDTH / 2} y={240} slot={$.typeIcon} />
        <Text look="tab" x={58 - WIDTH / 2} y={240} anchor={[0, 0.5]} slot={$.Typelab} />
        <Rich
          look="small"
          maxWidth={WIDTH - 44}
          lineHeight={27}
          x={22 - WIDTH / 2}
          y={216}
          anchor={[0, 1]}
          slot={$.lab}
        />
        <node name="bosses" slot={$.bossBg}>
          <Heading text="BOSS列表" width={260} x={12 - WIDTH / 2} y={128} />
          <List cell={bossCell} size={[ROW, 140]} gap={6} y={36} slot={$.bossList} />
          <Heading text="BOSS线路" width={260} x={12 - WIDTH / 2} y={-58} />
          <List cell={lineCell} size={[ROW, 100]} columns={2} gap={8} y={-128} slot={$.list} />
        </node>
        <node name="signs" active={false} slot={$.svNode}>
          {SIGNS.map(([picture, text, color], i) => (
            <node name="secretItem" x={40 - WIDTH / 2} y={110 - i * 52}>
              <Picture name="img" frame={picture} size={[36, 36]} />
              <Text name="lab" text={text} color={color} x={34} anchor={[0, 0.5]} />
            </node>
          ))}
        </node>
        <Text
          text="首领死亡后，可切换其他线路继续挑战。"
          look="small"
          color="level"
          y={-192}
          active={false}
          nodeSlot={$.tipsNode}
        />
        <Button name="btnHome" kind="gold" label="返回小镇" size={[220, 56]} y={-232} slot={$.btnHome} />
      </Panel>
    </Dialog>
  </node>,
);

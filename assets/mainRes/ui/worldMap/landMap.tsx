/*
 * Provides the small map as an element to be set into other windows, not as a prefab of its own.
 * LandMap puts a MiniMap on the outer node and gives it two prefabs, one for ordinary marks and
 * one for bosses. Inside, RadarGround holds the paths and the picture, and the layers above are
 * slotted into MiniMap. Their order matters: hideMap covers the picture, but marks and hero come
 * after it and stay visible.
 */
import { PathPicture, Picture, type Place, Rich, Text } from '#kit';
import { Graphics } from '#src/engine/components/Graphics';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { MapMark } from '#src/game/modules/map/view/MapMark';
import { MiniMap } from '#src/game/modules/map/view/MiniMap';
import { MonsterTips } from '#src/game/modules/map/view/MonsterTips';
import { RadarGround } from '#src/game/modules/map/view/RadarGround';

const $ = slots(MiniMap);
/**
 * RadarGround sits on mapNode, and its paths and picture are on children of that node.
 */
const land = slots(RadarGround);
const mark = slots(MapMark);
const boss = slots(MonsterTips);
const time = slots(CustomTimeLab);

/**
 * Side of a mark's round seat; names and times are placed just outside its edge at 20.
 */
const SEAT = 40;
/**
 * The picture within the seat, with a rim of 6 around it.
 */
const SIGN = 28;

/**
 * The name has a node around it with its own slot, so MapMark can reach the names without touching
 * the sign.
 */
const mapMark = prefab(
  <node name="mark" size={[SEAT, SEAT]}>
    <MapMark />
    <Picture frame="button-round" size={[SEAT, SEAT]} />
    <PathPicture name="npcImg" size={[SIGN, SIGN]} slot={mark.npcImg} />
    <node name="names" slot={mark.names}>
      <Text name="npcNameLab" look="fieldSmall" color="name" y={-30} slot={mark.npcNameLab} />
    </node>
  </node>,
);

/**
 * A boss mark has its name and level below the seat and its time above. Number and unit meet at x
 * 0, anchored right and left, so 150 and 级 read as one word however many digits there are. The
 * plain time text and the countdown lie at the same height and both start inactive, so they are
 * alternatives. Everything but the sign hangs under names, so hiding that node hides the times as
 * well.
 */
const bossMark = prefab(
  <node name="boss" size={[SEAT, SEAT]}>
    <MonsterTips />
    <Picture frame="button-round" size={[SEAT, SEAT]} />
    <PathPicture name="monImg" size={[SIGN, SIGN]} slot={boss.monImg} />
    <node name="names" slot={boss.names}>
      <Text text="名字" look="fieldSmall" color="body" y={-30} slot={boss.monNameLab} />
      <node name="level" y={-48}>
        <Text text="150" look="fieldSmall" color="body" anchor={[1, 0.5]} slot={boss.monLvLab} />
        <Text text="级" look="fieldSmall" color="body" anchor={[0, 0.5]} slot={boss.lab} />
      </node>
      <Text look="fieldSmall" color="loss" y={31} active={false} slot={boss.timeTxt} />
      <node name="time" y={31} active={false} slot={boss.timeNode}>
        <node>
          <CustomTimeLab isUseHtml={false} slot={boss.timeLab} />
          <Rich size={22} outline="black" color="loss" align="center" slot={time.lab} />
        </node>
      </node>
    </node>
  </node>,
);

/**
 * Whatever Place holds goes on to the outer node, except nodeSlot, which is taken out and passed
 * as that node's slot.
 */
type LandMapProperties = Place & {
  /** Of the marks: 1, or less on a map without names. */
  readonly markScale?: number;
  /**
   * Binds the MiniMap component, where nodeSlot binds the node it sits on.
   */
  readonly slot?: SlotsOf<MiniMap>;
};

/** The land made small, from its lower left corner. */
export const LandMap = ({ markScale = 1, slot, nodeSlot, ...place }: LandMapProperties) => (
  <node name="MiniMap" {...place} slot={nodeSlot}>
    <MiniMap markPrefab={mapMark} bossPrefab={bossMark} markScale={markScale} slot={slot} />
    <node name="mapNode" anchor={[0, 0]} slot={$.mapNode}>
      <RadarGround slot={$.land} />
      <node name="paths">
        <Graphics slot={land.paths} />
      </node>
      <node name="mapImg" anchor={[0, 0]}>
        <Sprite size="custom" slot={land.picture} />
      </node>
      <node name="hideMap">
        <Graphics slot={$.hideMap} />
      </node>
      <node name="marks" slot={$.marks} />
      <node name="heroNode" slot={$.heroNode}>
        <node name="face" size={[32, 32]}>
          <PathPicture size={[24, 24]} slot={$.heroHead} />
          <Picture frame="head-frame" size={[32, 32]} />
        </node>
      </node>
    </node>
  </node>
);

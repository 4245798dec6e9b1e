import { PathPicture, Picture, type Place, Rich, Text } from '#kit';
import { Graphics } from '#src/engine/components/Graphics';
import { Mask } from '#src/engine/components/Mask';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { MapMark } from '#src/game/modules/map/view/MapMark';
import { MiniMap } from '#src/game/modules/map/view/MiniMap';
import { MonsterTips } from '#src/game/modules/map/view/MonsterTips';
import { RadarGround } from '#src/game/modules/map/view/RadarGround';

const $ = slots(MiniMap);
const land = slots(RadarGround);
const mark = slots(MapMark);
const boss = slots(MonsterTips);
const time = slots(CustomTimeLab);

const SEAT = 40;
const SIGN = 28;

/** A head in a ring. */
export const Face = ({
  size,
  slot,
}: {
  readonly size: number;
  readonly slot: Parameters<typeof PathPicture>[0]['slot'];
}) => (
  <node name="face" size={[size, size]}>
    <node size={[size * 0.86, size * 0.86]}>
      <Mask kind="ellipse" />
      <PathPicture size={[size * 0.94, size * 0.94]} slot={slot} />
    </node>
    <Picture frame="head-frame" size={[size, size]} />
  </node>
);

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
          <Rich look="fieldSmall" color="loss" align="center" slot={time.lab} />
        </node>
      </node>
    </node>
  </node>,
);

type LandMapProperties = Place & {
  /** Of the marks: 1, or less on a map without names. */
  readonly markScale?: number;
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
        <Face size={32} slot={$.heroHead} />
      </node>
    </node>
  </node>
);

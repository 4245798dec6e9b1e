/*
 * Builds the scrolling campaign map and the prefab of one thing on it. The map is a plain tree,
 * not a prefab, so that a page can place it within its own. Its layers lie in drawing order:
 * ground, held cells, numbers, then the things, which the map view gets as a prefab to place.
 * Sizes come from the map helper, so the drawing and the model agree.
 */
import { FILL, kit, Picture } from '#kit';
import { ScrollView } from '#src/engine/components/ScrollView';
import { Sprite } from '#src/engine/components/Sprite';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CampaignMapHelper } from '#src/game/modules/campaign/model/CampaignMapHelper';
import { CamMapGrid } from '#src/game/modules/campaign/view/CamMapGrid';
import { CampaignMapView } from '#src/game/modules/campaign/view/CampaignMapView';
import { CellNumbers } from '#src/game/modules/campaign/view/CellNumbers';
import { HexLayer } from '#src/game/modules/campaign/view/HexLayer';
import { MapScroll } from '#src/game/modules/campaign/view/MapScroll';
import { Building } from './building';

const $ = slots(CampaignMapView);
/**
 * The content slot is ScrollView's, though MapScroll is the component placed below; it works as
 * long as MapScroll keeps that field.
 */
const scroll = slots(ScrollView);
const cell = slots(CamMapGrid);

const { size, GRID_WIDTH, GRID_HEIGHT } = CampaignMapHelper;
/** So far the map's edges come out from below what lies over them. */
const [LEFT, RIGHT, ABOVE] = [300, 80, 100];
/**
 * Start of the path of the cell pictures; the `held` layer adds the ending for each of its three
 * kinds.
 */
const CELLS = 'ui/campaign/campaign/box_xhyz_';

/**
 * As large as one grid cell. The flag and the red dot come after the building and so lie over it.
 */
const thing = prefab(
  <node name="thing" size={[GRID_WIDTH, GRID_HEIGHT]}>
    <CamMapGrid />
    <Building size={90} cityScale={1.5} nameWidth={108} y={-23} slot={cell.build} />
    <node name="flag" size={[44, 56]}>
      <Sprite slot={cell.missionImg} />
    </node>
    <Picture name="dot" frame="red-dot" x={30} y={34} nodeSlot={cell.redPoint} />
  </node>,
);

/**
 * The content is wider than the map by 300 + 80, and the map is moved by (300 - 80) / 2 = 110.
 * That leaves 300 free at its left and 80 at its right; without the shift it would be 190 on both
 * sides. Above and below it is 100 each.
 */
export const map = (
  <node name="campaignMap" size={[1366, 768]}>
    <Widget margins={FILL} />
    <CampaignMapView thing={thing} />
    <MapScroll slot={$.scroll} />
    <node name="content" size={[size.width + LEFT + RIGHT, size.height + 2 * ABOVE]} slot={scroll.content}>
      <node name="map" size={[size.width, size.height]} x={(LEFT - RIGHT) / 2} slot={$.map}>
        <node name="ground">
          <HexLayer pictures={[kit('hex-fog'), kit('hex-land')]} slot={$.ground} />
        </node>
        <node name="held" opacity={224}>
          <HexLayer pictures={[`${CELLS}zhongli_001`, `${CELLS}hong_001`, `${CELLS}lan_001`]} slot={$.held} />
        </node>
        <node name="numbers" opacity={150}>
          <CellNumbers slot={$.numbers} />
        </node>
        <node name="emptyCell" size={[GRID_WIDTH, GRID_HEIGHT]} slot={$.emptyCell} />
        <node name="things" slot={$.things} />
      </node>
    </node>
  </node>
);

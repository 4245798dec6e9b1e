/*
 * Keeps a small map moving under a fixed corner of the screen and shows the land's name, type and
 * the hero's cell. The start of a map load puts the small map to rest, and the end of it gives it
 * a new size and content. MiniMap places the hero's marker, and update here shifts the whole map
 * against it. A tap opens the detailed map where the scene allows it.
 */
import { App } from '../../../../App';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { MapEvent } from '../../../../config/MapEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { MapManager } from '../../../map/MapManager';
import { cellOf } from '../../../map/road/cellOf';
import { Bundles } from '../../../utils/Bundles';
import type { MiniMap } from './MiniMap';

/** Pixels of the corner's map for one of the land's. */
const SCALE = 64 / 1400;
const ATLAS = `${Bundles.MAIN_UI}mainUI2`;
const USUAL_SIGN = 'icon_zjm_031';

/** How dangerous a land is, by the number in its row. */
const KINDS: Readonly<Record<number, { readonly text: string; readonly color: number; readonly sign: string }>> = {
  1: { text: '和平', color: 0x30e57c, sign: USUAL_SIGN },
  2: { text: '纷争', color: 0xeed757, sign: 'icon_zjm_030' },
  3: { text: '险恶', color: 0xfb5762, sign: 'icon_zjm_013' },
};

/** The corner of the main screen through which one sees the land around the hero. It opens the map of the whole land. */
export class RadarMap extends BComponent {
  posLab!: Label;
  typeLab!: Label;
  typeIcon!: ResSprite;
  clickNode!: UIButton;
  miniMap!: MiniMap;

  protected override onLoad(): void {
    this.listen(MapEvent.Map_INIT_COMPLETE, this.refresh);
    this.listen(MapEvent.START_MAP_LOAD, () => this.miniMap.clearMap());
    this.listen(GameEvent.ENTER_WORLD_COMP, this.showKind);
    this.clickNode.setOnClick(this.open, this);
  }
  protected override start(): void {
    this.refresh();
    this.showKind();
  }

  private open(): void {
    // Only a limit of exactly 0 opens the map; a scene without a row gets the tip as well.
    if (CFG_Scene.getOrNull(MapManager.curMapId)?.minimap_limit === 0) App.ViewManager.show(ViewId.MINIMAP_DETAILS);
    else App.showTip('当前场景无法打开迷你地图');
  }

  private refresh(): void {
    const { width = 0, height = 0 } = MapManager.curMap?.data ?? {};
    // The size comes before initMap, which scales ground and marks by it. Without map data both
    // calls change nothing, as the size is 0.
    this.miniMap.setMapNodeSize(width * SCALE, height * SCALE);
    this.miniMap.initMap();
  }
  private showKind(): void {
    const scene = CFG_Scene.getOrNull(MapManager.curMapId);
    if (!scene) return;
    // A type outside the table falls back to an empty text, white and the usual sign.
    const { text = '', color = 0xffffff, sign = USUAL_SIGN } = KINDS[scene.scene_type] ?? {};
    this.typeLab.string = text;
    this.typeLab.node.color = color;
    this.typeIcon.setSpriteFrame(ATLAS, sign);
  }

  protected override update(): void {
    const hero = MapManager.curMap?.mainPlayer;
    if (!hero?.isValidUnit()) return;
    const name = CFG_Scene.getOrNull(MapManager.curMapId)?.name ?? '';
    const cell = cellOf(hero.node);
    this.posLab.string = `${name}:(${cell.x},${cell.y - 1})`;
    const { x, y } = this.miniMap.heroNode;
    // Moving the map by the opposite of the marker's place keeps the hero at the parent's origin:
    // with the marker at 30, 20 the map lies at -30, -20.
    this.miniMap.node.setPosition(-x, -y);
  }
}

import { App } from '../../../App';
import { CFG_SceneFog_Int } from '../../../config/autoCFG/ConfigInterface';
import { Component } from '../../../engine/node/Component';
import { Node } from '../../../engine/node/Node';
import { tween } from '../../../engine/tween/Tween';
import { ResSprite } from '../../component/pictures/ResSprite';
import { NpcManager } from '../../unit/npc/NpcManager';
import type { Matrix } from '../MapDefine';
import { MapManager } from '../MapManager';
import { MapRoadUtils } from '../road/MapRoadUtils';
import type { TileMapData } from '../tiled/TileMapData';
import { FogNodePool, fogAreaName } from './FogNodePool';

const CLOUD = 'mapThing/fog';
const CLOUD_SCALE = 0.85;
const WHITE = 0xffffff;
const PALE = 0xf1f3ff;
/** Seconds between two looks at whether the player has come, and until the clouds are gone. */
const LOOK = 0.5;
const PARTING = 1.2;
/** Cells before the first cloud. */
const EDGE = 2;
/** The whole bank sways by so many pixels. */
const SWAY = 14;

/** Clouds lie over a part of the map. They give way to whoever comes to their edge and is far enough on his journey. */
export class FogArea extends Component {
  private id = 0;
  private cells: Matrix = [];
  private home = 0;
  private time = 0;
  private untilLook = 0;
  /** Level of a player who stands at its edge and isn't far enough: he's told once. 0 if nobody does. */
  private refused = 0;

  protected override onLoad(): void {
    this.home = this.node.x;
  }
  protected override onDisable(): void {
    this.refused = 0;
  }

  /** Clouds on every other cell, the lower ones in front. */
  cover(id: number, data: TileMapData): void {
    this.id = id;
    this.cells = data.fogAreas.get(id)?.matrix ?? [];
    this.cells.forEach((row, cy) => {
      row.forEach((cell, cx) => {
        if (cell && (cx + cy) % 2 === 0) this.addCloud(cx, cy);
      });
    });
  }

  private addCloud(cx: number, cy: number): void {
    const cloud = FogNodePool.instance.createNode();
    const { x, y } = MapRoadUtils.instance.getPixelByWorldPoint(cx, cy);
    const uneven = ((cx * 37 + cy * 91) % 7) - 3;
    cloud.setPosition(x + uneven * 7, y + uneven * 4);
    cloud.scale = CLOUD_SCALE + uneven * 0.04;
    cloud.opacity = 255;
    cloud.color = uneven % 2 ? PALE : WHITE;
    this.node.addChild(cloud);
    cloud.getComponent(ResSprite)?.setSpriteFrame(CLOUD);
  }

  protected override update(dt: number): void {
    this.time += dt;
    this.node.x = this.home + Math.sin(this.time * 0.6) * SWAY;
    this.untilLook -= dt;
    if (this.untilLook > 0) return;
    this.untilLook = LOOK;
    const player = MapManager.curMap?.mainPlayer;
    if (!player?.isValidUnit()) return;
    const { x, y } = MapRoadUtils.instance.getWorldPointByPixel(player.node.x, player.node.y);
    const isNear = this.cells
      .slice(Math.max(0, y - EDGE), y + EDGE + 1)
      .some((row) => row.slice(Math.max(0, x - EDGE), x + EDGE + 1).some(Boolean));
    const { level } = player.data;
    if (isNear && level !== this.refused) this.lift(level);
    this.refused = isNear ? level : 0;
  }

  private lift(level: number): void {
    const row = CFG_SceneFog_Int.getList().find(({ fogId }) => fogId === this.id);
    if (!row || (row.unlockArea && !NpcManager.instance.isActiveFogNpc(row.unlockArea))) return;
    if (row.openLevel > level) return App.showTip(App.getLanCustom('fog_unlocked_level', [row.openLevel]));
    this.enabled = false;
    this.part();
    MapManager.curMap?.unlockFog(this.id);
  }

  /** The clouds drift apart while the ground can already be walked on. */
  private part(): void {
    const { node } = this;
    const bank = new Node('partingFog');
    bank.setPosition(node.x, node.y);
    node.parent!.addChild(bank);
    const clouds = [...node.children];
    const middle = clouds.reduce((sum, { x }) => sum + x, 0) / clouds.length;
    for (const cloud of clouds) {
      bank.addChild(cloud);
      tween(cloud)
        .by(PARTING, { x: cloud.x - middle, y: 60 }, 'quadIn')
        .start();
    }
    const store = (): void => {
      for (const cloud of clouds) FogNodePool.instance.cacheNode(cloud);
      bank.destroy();
    };
    tween(bank).to(PARTING, { opacity: 0 }, 'quadIn').call(store).start();
  }
}

/** A fog that the player hasn't lifted comes into view. */
export function coverWithClouds(layer: Node, data: TileMapData | null, id: number): void {
  const node = layer.isValid ? layer.getChildByName(fogAreaName(id)) : null;
  if (!node?.active || node.children.length || !data) return;
  (node.getComponent(FogArea) ?? node.addComponent(FogArea)).cover(id, data);
}

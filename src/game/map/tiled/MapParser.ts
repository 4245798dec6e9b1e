import { CFG_SceneFog_Int } from '../../../config/autoCFG/ConfigInterface';
import type { MapObject } from '../../../engine/assets/tileMap';
import { Animation, type AnimationClip } from '../../../engine/components/Animation';
import { Sprite } from '../../../engine/components/Sprite';
import type { TileMap } from '../../../engine/components/TileMap';
import type { Node } from '../../../engine/node/Node';
import { BaseClass } from '../../../framework/assets/BaseClass';
import { framework } from '../../../framework/Framework';
import { Bundles } from '../../utils/Bundles';
import type { MapConfig } from '../MapDefine';
import { QuadtreeManager } from '../quadtree/QuadtreeManager';
import { TileMapData } from './TileMapData';
import { TouchPlayerCom } from './TouchPlayerCom';

/** Where the things of the map's file go. Units stand among those of the entity layer, and under those of the build layer. */
interface MapLayers {
  readonly entityLayer: Node;
  readonly buildLayer: Node;
}

/** Milliseconds after the hero has arrived: first what lies at his feet, then the rest. */
const TALL_AFTER = 100;
const TOP_AFTER = 200;
const WATER_AFTER = 100;

/** How things move: written beside their pictures, by the names that the map's file gives. */
const MOVES = 'effect/tree/';
const WATER = 'effect/shader/wave';
const WAVES = 'effect/shader/waveBoard';

/** Things with wheels, cloth or fire: a figure of the same name takes the place of the picture. */
const BUSY: readonly string[] = [
  'windmill',
  'mill',
  'campfire',
  'flag',
  'sunbowl',
  'carpets',
  'bunting',
  'torch',
  'incense',
  'bell',
];

/** Reads a map's file, and sets up what stands on it. */
export class MapParser extends BaseClass {
  private map: TileMap | null = null;

  /** Sizes, points and people. */
  parse(map: TileMap, config: MapConfig): TileMapData {
    this.map = map;
    const { width, height, tileWidth, tileHeight } = map.data!;
    const data = new TileMapData(width, height, tileWidth, tileHeight, config);
    for (const { node, objects } of map.groupsOf('entity')) {
      for (const thing of objects) data.place(thing);
      node.active = false;
    }
    // A fog that nobody could ever lift isn't one.
    const fogs = CFG_SceneFog_Int.getList().map(({ fogId }) => fogId);
    for (const id of data.fogAreas.keys()) if (!fogs.includes(id)) data.fogAreas.delete(id);
    return data;
  }

  /** Trees and houses stand among the units, so that a hero can go behind them. */
  parseSurface({ entityLayer, buildLayer }: MapLayers): void {
    const { map } = this;
    if (!map) return;
    for (const { node, objects } of map.groupsOf('object_low')) for (const thing of objects) this.show(node, thing);
    this.move('normal', entityLayer);
    const { timer } = framework;
    timer.once(TALL_AFTER, this, () => this.move('object_high', entityLayer), null, false);
    timer.once(TOP_AFTER, this, () => this.move('object_top', buildLayer), null, false);
    timer.once(WATER_AFTER, this, () => this.flow('water', WATER), null, false);
    timer.once(WATER_AFTER, this, () => this.flow('wave', WAVES), null, false);
  }

  private move(group: string, layer: Node): void {
    if (!this.map?.isValid || !layer.isValid) return;
    for (const { node, objects } of this.map.groupsOf(group)) {
      for (const thing of objects) {
        const picture = this.show(node, thing);
        if (!picture) continue;
        picture.name = 'map_object';
        // Who stands lower is in front: a thing stands where its foot is.
        const { foot = 0, ani, touchAni } = thing.properties;
        picture.zIndex = -Math.round(thing.y + Number(foot));
        layer.addChild(picture);
        if (ani || touchAni) takeBy(picture, Number(foot));
        if (ani) void this.animate(picture, `${MOVES}${ani}`, true);
        if (touchAni) void this.animate(picture, `${MOVES}${touchAni}`, false);
        if (BUSY.includes(thing.name)) void this.enliven(picture, thing.name, Number(foot));
      }
    }
  }

  /** The picture's foot is in the middle of its width. */
  private async enliven(picture: Node, name: string, foot: number): Promise<void> {
    const path = `${Bundles.MAP_OTHER}${name}/`;
    // The skeleton first: a figure without it would leave a hole where the picture was.
    const figure = await this.getSpineAsset(`${path}ske`)
      .then(() => this.getPrefabNode(path + name))
      .catch(() => null);
    if (!figure) return;
    if (!picture.isValid) return figure.destroy();
    figure.setPosition(picture.width / 2, foot);
    picture.addChild(figure);
    picture.getComponent(Sprite)!.enabled = false;
  }

  /** It sways all the time, or when the player runs into it. */
  private async animate(node: Node, path: string, always: boolean): Promise<boolean> {
    const clip = (await this.getAsset(path, 'json').catch(() => null)) as AnimationClip | null;
    if (!clip || !node.isValid) return false;
    const animation = node.getComponent(Animation) ?? node.addComponent(Animation);
    animation.playsOnLoad = false;
    animation.clips = [...animation.clips, { ...clip, repeats: always }];
    // Not all trees of a wood in step.
    if (always) animation.play(clip.name, Math.random() * clip.seconds);
    else node.addComponent(TouchPlayerCom).clipName = clip.name;
    return true;
  }

  /** Water is seen as soon as it moves. */
  private flow(group: string, path: string): void {
    if (!this.map?.isValid) return;
    for (const { node: parent, objects } of this.map.groupsOf(group))
      for (const thing of objects) {
        const node = this.find(parent, thing);
        if (!node) continue;
        node.active = false;
        takeBy(node, node.height / 2);
        void this.animate(node, path, true).then((moves) => {
          if (moves) QuadtreeManager.instance.addTree(thing, node);
          else if (this.map) console.error('加载雾化材质失败');
        });
      }
  }

  private show(group: Node, thing: MapObject): Node | null {
    const node = this.find(group, thing);
    if (node) QuadtreeManager.instance.addTree(thing, node);
    return node;
  }
  private find(group: Node, { id, picture }: MapObject): Node | null {
    const node = picture && group.getChildByName(`img${id}`);
    if (!node) console.warn(`地图object缺失:${id}`);
    return node;
  }

  override destroy(): void {
    framework.timer.clearAll(this);
    this.map = null;
    super.destroy();
  }
}

/** It turns around its middle, so far above its lower edge. */
function takeBy(node: Node, foot: number): void {
  node.setPosition(node.x + node.width / 2, node.y + foot);
  node.setAnchor(0.5, foot / node.height);
}

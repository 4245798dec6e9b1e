/*
 * Rebuilds what hangs under stage.root as a tree of Pixi objects. copy walks the nodes from the
 * root and asks twinsOf for the objects that stand for each component. On the way the two fill
 * `moving` and `figures`, the lists that the returned step advances. MapManager.curMap must be set
 * before the call, since its layers decide which twins move.
 */
import { Spine } from '@esotericsoftware/spine-pixi-v8';
import { BitmapText, Container, Sprite as Picture, Rectangle, Graphics as Shapes, Texture } from 'pixi.js';
import { Drawing } from '../src/engine/components/Drawing';
import { Graphics } from '../src/engine/components/Graphics';
import { Label } from '../src/engine/components/Label';
import { Skeleton } from '../src/engine/components/Skeleton';
import type { Component } from '../src/engine/node/Component';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { Quads } from '../src/engine/parts/Quads';
import { MapManager } from '../src/game/map/MapManager';

/** Over a head: the track, and what is left. */
const BARS = 2;

/**
 * Everything that the game shows now, as Pixi's own objects: each figure, picture, text and bar once, in the groups in which
 * the game has them. What shows nothing or lies out of
 * sight is left out. What belongs to a unit moves with it.
 */
export function plainWorld(): { root: Container; step(frame: number): void } {
  const { source } = Texture.from(Object.assign(document.createElement('canvas'), { width: 64, height: 64 }));
  // Every picture shares this one texture, a 32 by 8 corner of a blank 64 by 64 canvas, so Pixi
  // can draw many of them in one batch.
  const texture = new Texture({ source, frame: new Rectangle(0, 0, 32, 8) });
  const figures: Spine[] = [];
  const moving: Container[] = [];
  const map = MapManager.curMap!;
  const layersOfUnits: readonly unknown[] = [map.entityLayer, map.skillBottomLayer, map.infoImgLayer, map.infoLabLayer];

  const twinsOf = (part: Component): Container[] => {
    if (part instanceof Skeleton && part.data) {
      // Without autoUpdate the figure stays off Pixi's shared ticker, so its time passes only in
      // step.
      const figure = new Spine({ skeletonData: part.data, autoUpdate: false });
      // setAnimation throws for a name that the skeleton lacks. Such a figure stays in its setup
      // pose.
      if (part.animation && part.has(part.animation)) figure.state.setAnimation(0, part.animation, part.loop);
      figures.push(figure);
      return [figure];
    }
    if (part instanceof Label && part.string)
      return [new BitmapText({ text: part.string, style: { fontFamily: 'hud', fontSize: 16, fill: 0xffffff } })];
    if (part instanceof Graphics) {
      const shapes = new Shapes();
      for (let i = 0; i < BARS; i++) shapes.rect(0, 0, 78 - i, 10 - i).fill(0xe5484d);
      return [shapes];
    }
    if (!(part instanceof Drawing)) return [];
    // One picture for each quad: Quads with counts 3 and 5 give 8 pictures, and other parts add
    // none.
    const pictures = part.parts.reduce((sum, piece) => sum + (piece instanceof Quads ? piece.count : 0), 0);
    return Array.from({ length: pictures }, () => new Picture(texture));
  };
  const copy = (node: Node): Container[] => {
    // An empty list here also drops all children, which are never visited.
    if (!node.view.visible || !node.view.renderable) return [];
    const shown = [...node.components.flatMap(twinsOf), ...node.drawOrder.flatMap(copy)];
    if (!shown.length) return [];
    // A single object can stand for its node without a container. Not so if the node has children:
    // the object may then be a child's twin, and the position set below would overwrite the
    // child's own.
    const twin =
      shown.length === 1 && !node.children.length && !node.mask ? shown[0]! : new Container({ children: shown });
    if (node.mask) {
      const { x, y, width, height } = node.mask.box;
      // Here y points up, in Pixi down. A box from y 10 with height 30 reaches up to 40, so its
      // top edge in Pixi is -40.
      const mask = new Shapes().rect(x, -y - height, width, height).fill(0xffffff);
      twin.addChild(mask);
      twin.mask = mask;
    }
    twin.position.set(node.x, -node.y);
    twin.scale.set(node.scaleX, node.scaleY);
    if (layersOfUnits.includes(node.parent) && node.name !== 'map_object') moving.push(twin);
    return [twin];
  };
  const root = new Container({ children: copy(stage.root) });
  const step = (frame: number): void => {
    // The offsets add up: counted from frame 0, a twin drifts up to about 40 to the right and is
    // back after some 126 frames.
    for (const twin of moving) twin.x += Math.sin(frame / 20);
    for (const figure of figures) figure.update(1 / 60);
  };
  return { root, step };
}

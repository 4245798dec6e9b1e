/*
 * Builds two layers of walking skeletons on the same stage, one without batching and one with both
 * kinds, and puts them side by side. Each layer hands back a function that moves its own units and
 * renders them through the one shared renderer. The draw calls of a frame are counted first, while
 * drawing still works, and only then are the two timed against each other. The figures end up on
 * globalThis together with a ready flag.
 */
import type { SkeletonData } from '@esotericsoftware/spine-core';
import type { Container } from 'pixi.js';
import { assets } from '../src/engine/assets/Assets';
import { host } from '../src/engine/assets/source';
import { Skeleton } from '../src/engine/components/Skeleton';
import { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { MultBatch2D } from '../src/engine/parts/MultBatch2D';
import { PageSource } from '../src/engine/pixi/PageSource';
import { Screen } from '../src/engine/pixi/Screen';
import { BatchCommponent } from '../src/framework/batching/BatchCommponent';
import { MyAtlasManager } from '../src/framework/batching/MyAtlasManager';
import { Logger } from '../src/framework/log/Logger';
import { compare, countDraws, silenceDrawing } from './measure';

/** A hundred units of thirty kinds, with both kinds of batching and with none. */
const KINDS = [
  ...[2001, 2002, 2003, 2004, 2005, 2006, 2007, 2008, 2009, 2051, 2052, 2061, 2062, 2063, 2091],
  ...[2101, 2102, 2103, 2104, 2105, 2151, 2161, 2162, 2163, 2201, 2202, 2203, 2204, 2205, 2251],
];
const UNITS = 100;
const SMALL = 0.1;

Logger.setTags(0);
host.source = new PageSource({});
const { renderer } = await Screen.open({ text: 'SIZE sans-serif', title: 'SIZE serif' }, SMALL);
const kinds = await Promise.all(KINDS.map((kind) => assets.load('skeleton', `mapThing/model/${kind}/ske`)));

function crowdOf(data: readonly SkeletonData[], isBatched: boolean): () => void {
  const layer = stage.root.addChild(new Node('crowd'));
  layer.view.isRenderGroup = true;
  MultBatch2D.enable = isBatched;
  if (isBatched) {
    layer.addComponent(BatchCommponent);
    // Nothing here turns this off again, so the crowd without batching has to be built before the
    // one with it.
    MyAtlasManager.enabled = true;
  }
  const units = Array.from({ length: UNITS }, (_, i) => {
    const unit = layer.addChild(new Node()).addComponent(Skeleton);
    unit.data = data[i % data.length]!;
    unit.play('walk', true);
    // Each unit starts 0.03 seconds further into its walk, up to 2.97 for the last, so that they
    // differ in pose.
    unit.step(i * 0.03);
    // Twenty to a row: unit 23 stands at x 60 + 3 * 65 = 255 and y 100 + 130 = 230.
    unit.node.setPosition(60 + (i % 20) * 65, 100 + Math.floor(i / 20) * 130);
    return unit;
  });
  stage.step(1 / 60); // the atlases take them up
  const root = layer.view as unknown as Container;
  const draw = (): void => {
    for (const unit of units) {
      unit.node.x += 0.1;
      unit.step(1 / 60);
    }
    renderer.render(root);
  };
  draw(); // what it was built with stays
  return draw;
}

/**
 * The elements are evaluated from left to right, which gives the order the switches need.
 */
const [off, on] = [crowdOf(kinds, false), crowdOf(kinds, true)];
const draws = countDraws();
const count = (draw: () => void): number => {
  draws.reset();
  draw();
  return draws.count;
};
const figures: Record<string, number> = { 'crowd-calls-on': count(on), 'crowd-calls-off': count(off) };
// This replaces the counting functions as well, so both counts have to be taken by now.
silenceDrawing();
// The plain crowd is the first side, so a figure below 1 means that batching takes less time.
figures['crowd-frame'] = compare(renderer, 600, off, on);
Object.assign(globalThis, { ready: true, figures });

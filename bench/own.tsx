/*
 * Builds the game's side of several comparisons: a battle with its interface, a prefab of sixty
 * cells, and a crowd of sprites. The interface and the cells are described as prefabs, which share
 * a helper for rows of icons. The battle and the crowd put their nodes on the global stage at once
 * and return a function that changes them for a given frame. That of the battle also steps the
 * stage, while that of the crowd leaves this to its caller.
 */
import type { SkeletonData } from '@esotericsoftware/spine-core';
import { Label } from '../src/engine/components/Label';
import { Skeleton } from '../src/engine/components/Skeleton';
import { Sprite } from '../src/engine/components/Sprite';
import { Component } from '../src/engine/node/Component';
import { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import type { Frame } from '../src/engine/parts/Frame';
import { instantiate, prefab } from '../src/engine/prefab/prefab';

const style = { size: 18, outline: [1.5, 0x000000] } as const;

/**
 * Lets a unit sway: the step is at most half a pixel, and as the sine changes its sign after some
 * 63 frames, the unit goes about 20 pixels out and then back again.
 */
class Walk extends Component {
  private frame = 0;
  protected override update(): void {
    this.node.x += Math.sin(this.frame++ / 20) * 0.5;
  }
}

/**
 * A row of icons that begins at from and starts over at the end of the list. Of 16 icons, nine
 * from number 10 on are 10 to 15 and then 0 to 2.
 */
const iconsFrom = (icons: readonly Frame[], amount: number, from: number, step: number, scale: number) =>
  Array.from({ length: amount }, (_, j) => (
    <node x={j * step} scale={scale}>
      <Sprite frame={icons[(from + j) % icons.length]!} />
    </node>
  ));

/**
 * The groups have to come before the labels, because ownBattle takes the first sixty children for
 * the groups.
 */
const hudOf = (icons: readonly Frame[]) =>
  prefab(
    <node>
      {Array.from({ length: 60 }, (_, i) => (
        <node x={(i % 15) * 90} y={768 - Math.floor(i / 15) * 60}>
          {iconsFrom(icons, 9, i, 9, 0.3)}
        </node>
      ))}
      {Array.from({ length: 150 }, (_, i) => (
        <node name="label" x={(i % 15) * 90} y={368 - Math.floor(i / 15) * 30} anchor={[0, 1]} color={0xffee88}>
          <Label string={`生命${i}`} style={style} />
        </node>
      ))}
    </node>,
  );

/** 100 walking units of six kinds, 600 nodes of interface and 150 labels, on the game's stage. */
export function ownBattle(kinds: readonly SkeletonData[], icons: readonly Frame[]): (frame: number) => void {
  for (let i = 0; i < 100; i++) {
    const unit = stage.root.addChild(new Node());
    const skeleton = unit.addComponent(Skeleton);
    skeleton.data = kinds[i % kinds.length]!;
    skeleton.play('walk', true);
    // A different start for each unit, so that they do not all walk in step.
    skeleton.step(i * 0.03);
    unit.setPosition(60 + (i % 20) * 65, 618 - Math.floor(i / 20) * 130);
    unit.scale = 0.6;
    unit.addComponent(Walk);
  }
  const screen = stage.root.addChild(instantiate(hudOf(icons)));
  // Nine icon nodes in each of sixty groups, 540 in all, in the order of the groups.
  const sprites = screen.children.slice(0, 60).flatMap((group) => group.children);
  // All 150 labels bear this name; the one that is found here is the one that changes.
  const label = screen.find('label')!.getComponent(Label)!;
  return (frame) => {
    // Every seventh icon up to number 133 changes its width, from 0.2 to 0.29 and over again every
    // ten frames.
    for (let i = 0; i < 20; i++) sprites[i * 7]!.scaleX = 0.2 + (frame % 10) / 100;
    // Stays between 100 and 999, so the text changes but keeps its length.
    label.string = `生命${100 + (frame % 900)}`;
    stage.step(1 / 60);
  };
}

/** 60 cells of a group, three sprites and a label. */
export const cellsOf = (icons: readonly Frame[]) =>
  prefab(
    <node>
      {Array.from({ length: 60 }, (_, i) => (
        <node x={i} y={i}>
          {iconsFrom(icons, 3, 0, 1, 1)}
          <node x={3} y={4} color={0xffee88}>
            <Label string={`生命${i}`} style={style} />
          </node>
        </node>
      ))}
    </node>,
  );

/** 2,000 sprites, and a way to move all of them. */
export function ownCrowd(icons: readonly Frame[]): (frame: number) => void {
  const nodes = Array.from({ length: 2000 }, (_, i) => {
    const node = stage.root.addChild(new Node());
    // The factors scatter the sprites over 1366 by 768 without chance, so every run has the same
    // picture: number 37 stands at x 3 and y 295.
    node.setPosition((i * 37) % 1366, (i * 91) % 768);
    node.addComponent(Sprite).frame = icons[i % icons.length]!;
    return node;
  });
  return (frame) => {
    // One pixel to the right in odd frames and back in even ones, so nobody drifts away. Negative
    // frames, which time passes while it warms up, work too: -1 % 2 is -1 and counts as odd.
    for (const node of nodes) node.x += frame % 2 ? 1 : -1;
  };
}

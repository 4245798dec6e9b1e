/*
 * Builds the same battle and cells as the game's side, but directly from Pixi containers, sprites,
 * bitmap texts and Spine objects. The battle returns its root together with a step function, and
 * rendering is left to the caller. installFont has to run first, because every label here uses the
 * font it installs.
 */
import type { SkeletonData } from '@esotericsoftware/spine-core';
import { Spine } from '@esotericsoftware/spine-pixi-v8';
import { BitmapFont, BitmapText, Container, Sprite, type Texture } from 'pixi.js';

/** The pictures of `own.tsx`, made of Pixi's own objects. */
export function installFont(): void {
  // White letters, so that the fill of each text can tint them. The characters are all that the
  // labels here and in the list need.
  BitmapFont.install({
    name: 'hud',
    style: { fontFamily: 'sans-serif', fontSize: 36, fill: 0xffffff, stroke: { color: 0, width: 3 } },
    dynamicFill: true,
    skipKerning: true, // quadratic in the number of letters
    chars: '0123456789生命',
  });
}

const label = (text: string): BitmapText =>
  new BitmapText({ text, style: { fontFamily: 'hud', fontSize: 18, fill: 0xffee88 } });

export function plainBattle(
  kinds: readonly SkeletonData[],
  icons: readonly Texture[],
): { root: Container; step: (frame: number) => void } {
  const root = new Container();
  const units = Array.from({ length: 100 }, (_, i) => {
    // Without autoUpdate only step moves the animation on, so it advances once per measured frame.
    const unit = new Spine({ skeletonData: kinds[i % kinds.length]!, autoUpdate: false });
    unit.state.setAnimation(0, 'walk', true);
    unit.update(i * 0.03);
    // The y grows downwards here, so further rows stand lower on the screen.
    unit.position.set(60 + (i % 20) * 65, 150 + Math.floor(i / 20) * 130);
    unit.scale.set(0.6);
    return root.addChild(unit);
  });
  // Flattened group by group, 540 in all, so that index i * 7 means the same icon as on the game's
  // side.
  const sprites = Array.from({ length: 60 }, (_, i) => {
    const group = root.addChild(new Container({ x: (i % 15) * 90, y: Math.floor(i / 15) * 60 }));
    return Array.from({ length: 9 }, (_, j) =>
      group.addChild(new Sprite({ texture: icons[(i + j) % icons.length]!, x: j * 9, scale: 0.3, anchor: 0.5 })),
    );
  }).flat();
  const labels = Array.from({ length: 150 }, (_, i) => {
    const text = root.addChild(label(`生命${i}`));
    text.position.set((i % 15) * 90, 400 + Math.floor(i / 15) * 30);
    return text;
  });
  const step = (frame: number): void => {
    for (const unit of units) {
      // The same sway as Walk, but taken from the frame that is passed in instead of a counter in
      // each unit.
      unit.x += Math.sin(frame / 20) * 0.5;
      unit.update(1 / 60);
    }
    for (let i = 0; i < 20; i++) sprites[i * 7]!.scale.x = 0.2 + (frame % 10) / 100;
    // One label changes in each frame and the other 149 stay, as on the game's side.
    labels[0]!.text = `生命${100 + (frame % 900)}`;
  };
  return { root, step };
}

/** 60 cells of a group, three sprites and a label. */
export function plainCells(icons: readonly Texture[]): Container {
  const list = new Container();
  for (let i = 0; i < 60; i++) {
    const cell = list.addChild(new Container({ x: i, y: i }));
    // Takes the first three icons without starting over, so the list must have at least three.
    for (let j = 0; j < 3; j++) cell.addChild(new Sprite({ texture: icons[j]!, x: j, y: 3, anchor: 0.5 }));
    const text = cell.addChild(label(`生命${i}`));
    text.position.set(3, 4);
  }
  return list;
}

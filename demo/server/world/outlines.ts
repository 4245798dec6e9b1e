import { existsSync, readFileSync } from 'node:fs';
import { AtlasAttachmentLoader, TextureAtlas } from '@esotericsoftware/spine-core';
import { FigureReader } from '../../../src/engine/assets/FigureReader';
import { reachOf } from '../../../src/engine/parts/reach';

/** What is seen of somebody who stands there, in pixels. */
export interface Outline {
  /** Of its width. */
  readonly half: number;
  /** From the ground up, also if it flies. */
  readonly height: number;
}

const MODELS = ['res', 'mainRes'].map(
  (bundle) => new URL(`../../../assets/${bundle}/mapThing/model/`, import.meta.url),
);
/** No clip moves it. */
const AS_MADE = '';
const outlines = new Map<number, Outline>();

/** The measures of a model, as the client draws it. */
export function outlineOf(model: number): Outline {
  const known = outlines.get(model);
  if (known) return known;
  const folder = MODELS.map((models) => new URL(`${model}/`, models)).find((one) => existsSync(one))!;
  const read = (name: string): string => readFileSync(new URL(name, folder), 'utf8');
  const pictures = new AtlasAttachmentLoader(new TextureAtlas(read(`${model}.atlas`)));
  const body = new FigureReader(pictures).readSkeletonData(JSON.parse(read('ske.json')));
  const shadow = body.findSlot('shadow');
  if (shadow) shadow.attachmentName = null;
  const reach = (clip: string) => reachOf([body], 'root', body, [clip]);
  // Spread wings hide nobody for long, but it often rises.
  const [{ left, right }, { top, bottom }] = [reach(AS_MADE), reach('idle')];
  // Up is where most of it is: a client in the same process turns the space of all skeletons over.
  const outline = { half: (left + right) / 2, height: Math.max(top, bottom) };
  outlines.set(model, outline);
  return outline;
}

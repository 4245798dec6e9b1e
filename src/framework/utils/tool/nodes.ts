import type { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { type Box, contains, type Point, toWorld, worldBox } from '../../../engine/node/space';
import type { Ease } from '../../../engine/tween/easing';
import { type Part, stopTweens, type Tween, tween } from '../../../engine/tween/Tween';
import { getDistance } from './geometry';

/** Units a second, when a movement has no duration. */
const SPEED = 1800;

type Step = Part<Node> | readonly Part<Node>[];

/** Calls the visitor on nodes and everything below them, each node before its children. */
export function nodeRecursive(nodes: Node | readonly Node[], visitor: (node: Node) => void, target?: unknown): void {
  for (const node of 'length' in nodes ? nodes : [nodes]) {
    visitor.call(target, node);
    nodeRecursive(node.children, visitor, target);
  }
}

export const getNodeSelfBoundingBoxToWorld = (node: Node): Box => worldBox(node);

export const isPosOnNodeRect = (point: Point, node: Node): boolean => contains(worldBox(node), point);

export const nodeWorldPos = (node: Node, point: Point = { x: node.width / 2, y: node.height }): Point =>
  toWorld(node, point);

export function clearChildren(destroySelf: boolean, ...nodes: readonly Node[]): void {
  for (const node of nodes) {
    if (destroySelf) node.destroy();
    else if (node.isValid) node.destroyChildren();
  }
}

const finished = (chain: Tween<Node>): Promise<void> => new Promise((resolve) => chain.call(resolve).start());

/** Runs the steps one after the other. The promise waits for ever if the node ends before. */
export const runTweenSync = (node: Node, ...steps: readonly Step[]): Promise<void> =>
  finished(tween(node).sequence(...steps.flat()));

/** Below 0 times it goes on for ever, and so does the promise. */
export async function runRepeatTweenSync(node: Node, times: number, ...steps: readonly Step[]): Promise<true> {
  await finished(tween(node).repeat(times < 0 ? Infinity : times, (round) => round.sequence(...steps.flat())));
  return true;
}

/** Without a duration it takes as long as the way is. A scale or opacity of 0 stays as it is. */
export function moveTo(node: Node, place: Point, duration = 0, scale = 0, opacity = 0): Promise<void> {
  const seconds = duration || getDistance(node.x, node.y, place.x, place.y) / SPEED;
  const values = { x: place.x, y: place.y, scaleX: scale || node.scaleX, scaleY: scale || node.scaleY };
  return runTweenSync(node, (steps) =>
    steps.to(Math.max(0, seconds), { ...values, opacity: opacity || node.opacity }, 'cubicOut'),
  );
}

const scaling =
  (scale: number, duration: number, ease: Ease): Part<Node> =>
  (steps) =>
    steps.to(duration, { scaleX: scale, scaleY: scale }, ease);

export const scaleTo = (node: Node, scale: number, duration = 0.1, delay = 0): Promise<void> =>
  runTweenSync(node, (steps) => steps.delay(delay), scaling(scale, duration, 'cubicIn'));

export function nodeScaleTo(node: Node, scale: number, duration = 0.1): void {
  void runTweenSync(node, scaling(scale, duration, 'cubicIn'));
}

/** Throws the node about its place, each time 135 degrees further round, and ends where it began. */
export function shake(node: Node, duration = 1, count = 8, amplitude = 5): Promise<void> {
  stopTweens(node);
  const { x, y } = node;
  const throws = Array.from({ length: count }, (_, index) => {
    const angle = (index + 1) * 0.75 * Math.PI;
    return { x: x - amplitude * Math.sin(angle), y: y + amplitude * Math.cos(angle) };
  });
  const seconds = duration / (count + 1);
  return runTweenSync(node, (steps) => {
    for (const place of [...throws, { x, y }]) steps.to(seconds, place);
  });
}

/** The promise waits for ever if the component's node has ended by then. */
export const sleepSync = (seconds: number, component?: Component): Promise<true> =>
  new Promise((resolve) => {
    tween({})
      .delay(seconds)
      .call(() => component?.node.isValid !== false && resolve(true))
      .start();
  });

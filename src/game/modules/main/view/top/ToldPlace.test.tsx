/*
 * Plays windows, a walking hero, a guide's ring and a fight's clock on a bare stage, and checks
 * where ToldPlace puts notices and offers among them. Helpers add a notice, open or close a window
 * and write words on it, then let the stage run until timers have fired. Positions are compared as
 * whole pixels from the upper left corner, though nodes count from the middle and upwards. The
 * stage, its two layers and the map of views are shared by the tests, and before each one the
 * views and the top layer are emptied.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { Label } from '../../../../../engine/components/Label';
import { Skeleton } from '../../../../../engine/components/Skeleton';
import { type Margins, Widget } from '../../../../../engine/components/Widget';
import { Node } from '../../../../../engine/node/Node';
import { stage } from '../../../../../engine/node/Stage';
import { worldBox } from '../../../../../engine/node/space';
import { windowSize } from '../../../../../engine/node/windowSize';
import { instantiate, prefab } from '../../../../../engine/prefab/prefab';
import { EventManager } from '../../../../../manager/event/EventManager';
import { coveredBy } from '../../../../../manager/views/freePlace';
import { BaseView } from '../../../../component/base/BaseView';
import { StandsOnTop, TopPlace } from '../../../../component/base/TopPlaces';
import { CustomTimeLab } from '../../../../component/numbers/CustomTimeLab';
import { MainUIControler } from '../MainUIControler';
import { NoticeStack } from './NoticeStack';
import { ToldPlace } from './ToldPlace';

const { width, height } = windowSize;
const root = new Node('screen');
root.setSize(width, height);
root.setPosition(width / 2, height / 2);
/**
 * Its height starts at 0, which ToldPlace takes as having nothing to tell. The two places differ
 * in both directions, so a result shows which of them was chosen.
 */
const notice = (isOffer: boolean) =>
  prefab(
    <node size={[300, 0]} anchor={[0, 1]}>
      <Widget />
      <ToldPlace overWorld={{ right: 10, top: 200 }} overWindows={{ left: 300, top: 0 }} isOffer={isOffer} />
      <node name="text" anchor={[0, 1]}>
        <Label string="立即装备" />
      </node>
    </node>,
  );
class Gains extends NoticeStack {
  tell(more = 0): void {
    this.showNotice(Label, () => {}, more);
  }
}
const gain = prefab(
  <node size={[280, 34]} anchor={[0.5, 0]}>
    <Label />
  </node>,
);
const gains = prefab(
  <node size={[280, 0]} anchor={[0.5, 0]}>
    <Widget />
    <ToldPlace overWorld={{ left: 243, bottom: 283 }} overWindows={{ left: 338, top: 2 }} />
    <Gains cellPrefab={gain} />
  </node>,
);
const views = new Map<string, BaseView<undefined>>();
App.register({ EventManager: () => EventManager.getInstance(), ViewManager: () => ({ views }) } as never);
stage.run(root);
const screens = root.addChild(new Node('screens'));
const top = root.addChild(new Node('top'));
top.setSize(width, height);
beforeEach(() => {
  views.clear();
  top.destroyChildren();
});

const tell = (isOffer = false): Node => {
  const node = top.addChild(instantiate(notice(isOffer)));
  // The height is set after the node has joined the stage: the change from 0 to 48 is what makes a
  // loaded ToldPlace choose its place.
  node.height = 48;
  return node;
};
const settle = (): void => {
  // 90 frames are 1.5 seconds, longer than the 0.3 that a window gets to settle and the 1 second
  // between two looks.
  for (let frames = 0; frames < 90; frames++) stage.step(1 / 60);
};
const open = (name: string, settings: Partial<BaseView<undefined>>): Node => {
  const view = screens.addChild(new Node(name)).addComponent(BaseView<undefined>);
  Object.assign(view, settings);
  views.set(name, view);
  App.EventManager.emitEvent(GameEvent.VIEW_SHOW, view);
  settle();
  return view.node;
};
const close = (name: string): void => {
  views.get(name)!.node.destroy();
  views.delete(name);
  App.EventManager.emitEvent(GameEvent.VIEW_CLOSE, name);
  settle();
};
const write = (screen: Node, x: number): Node => {
  const words = screen.addChild(new Node('words'));
  words.addComponent(Label).string = '3420';
  // Turns x from the left edge into a distance from the middle: on a screen 1000 wide, 400 becomes
  // -100. The words stand 30 below the upper edge.
  words.setPosition(x - width / 2, height / 2 - 30);
  return words;
};
/** From the upper left corner. */
const placeOf = ({ x, y }: Node): readonly number[] => [x + width / 2, height / 2 - y].map(Math.round);

test('what is told covers no word of a window, and stays where it is until another one opens or closes', () => {
  const page = open('page', { isBaseView: true });
  write(page, 400);
  const gains = tell();
  const [x, y] = placeOf(gains);
  // The words at 400 lie inside 300 to 600, where the notice would go over windows, so it has to
  // move aside while keeping its height at the top.
  expect([y, x! >= 300 && x! < 420]).toEqual([0, false]);
  // These words land on the notice itself, yet it stays, since new words in an open window are no
  // reason to choose again.
  write(page, x! + 100);
  settle();
  expect(placeOf(gains)).toEqual([x, y]);
  open('dialog', { showMask: true });
  expect(placeOf(gains)).toEqual([300, 0]);
  close('dialog');
  expect(placeOf(gains)).toEqual([80, 0]); // the words of the page are seen again
  open('journey', { shows: 'journey' });
  expect(placeOf(gains)[0]).toBeGreaterThanOrEqual(width);
  close('journey');
  expect(placeOf(gains)[0]).toBeLessThan(width);
  close('page');
  // With no window left it returns to its place over the world: 10 from the right and 300 wide
  // puts its left edge at width - 310.
  expect(placeOf(gains)).toEqual([width - 310, 200]);
});

test('gains give way to the hero where he stands, to what a guide points to, and to figures in windows', () => {
  const box = (parent: Node, name: string, place: Margins): Node => {
    const node = parent.addChild(new Node(name));
    node.setSize(100, 200);
    node.addComponent(Widget).margins = place;
    return node;
  };
  const meets = (one: Node, other: Node): boolean => coveredBy(worldBox(one), [worldBox(other)]) > 0;
  const gains = tell();
  const hero = box(top, 'hero', { right: 100, top: 100 });
  Object.assign(hero.addComponent(StandsOnTop), { place: TopPlace.Hero, givesWay: false });
  const place = placeOf(gains);
  // 150 frames take him 150 pixels in 2.5 seconds. Each look finds him at another x than the last,
  // so the notice doesn't move.
  for (let frames = 0; frames < 150; frames++) {
    hero.x--; // he walks through
    stage.step(1 / 60);
  }
  expect(placeOf(gains)).toEqual(place);
  // He has to be found at the same spot in two looks, a second apart, before the notice leaves
  // him. Three seconds are enough for that.
  settle();
  settle();
  expect(meets(gains, hero)).toBe(false);
  const page = open('page', { isBaseView: true });
  // The ring lies exactly where notices go over windows, so the notice can't keep to that place.
  const ring = box(top, 'guideCircle', { left: 300, top: 0 });
  settle();
  expect(meets(gains, ring)).toBe(false);
  ring.destroy();
  const skin = box(page, 'Skin', { left: 300, top: 0 });
  skin.addChild(new Node('ske')).addComponent(Skeleton);
  expect(meets(tell(), skin)).toBe(false);
  hero.destroy();
});

test('many gains that follow a single one stay below the upper edge of the screen', () => {
  open('page', { isBaseView: true });
  const stack = top.addChild(instantiate(gains)).getComponent(Gains)!;
  for (let i = 0; i < 10; i++) {
    stack.tell();
    // Ten frames between gains are a sixth of a second, so each comes while the earlier ones are
    // still seen.
    for (let frames = 0; frames < 10; frames++) stage.step(1 / 60);
  }
  const tops = stack.node.children.map(worldBox).map((box) => box.y + box.height);
  // The count of ten makes sure that the highest edge is measured with the whole stack present.
  expect([tops.length, Math.max(...tops) <= height]).toEqual([10, true]);
});

test('gains keep off the panels of a fight, also when more come than there was room for', () => {
  const clock = write(screens, 250);
  clock.y = 500 - height / 2;
  MainUIControler.instance = { node: clock } as MainUIControler;
  // The instance is shared by all tests here, so it's reset even when this one fails. Otherwise
  // the clock would count as a panel in the next.
  onTestFinished(() => {
    MainUIControler.instance = null;
    clock.destroy();
  });
  const stack = top.addChild(instantiate(gains)).getComponent(Gains)!;
  settle();
  const covers = (): boolean => coveredBy(worldBox(stack.node), [worldBox(clock)]) > 0;
  stack.tell();
  const { x } = stack.node;
  // Announces eight more after this one. At 34 each, nine gains need 306, from 283 up to 589, and
  // so would reach the clock at 500, which a single gain stays below.
  stack.tell(8);
  settle();
  expect([covers(), stack.node.x > x]).toEqual([false, true]);
});

test('offers lie side by side over the world, and those without a countdown wait for it', () => {
  const offers = [tell(true), tell(true)];
  const places = (): readonly unknown[] => offers.map(placeOf);
  // Both want the same place, and the second moves aside by the width of the first: 310 + 300 =
  // 610 from the right.
  const overWorld = [
    [width - 310, 200],
    [width - 610, 200],
  ];
  settle();
  expect(places()).toEqual(overWorld);
  open('page', { isBaseView: true });
  for (const offer of offers) expect(placeOf(offer)[0]).toBeGreaterThanOrEqual(width);
  // A countdown on the first offer lets it show over windows. It's noticed at the next look,
  // within a second.
  offers[0]!.addComponent(CustomTimeLab);
  settle();
  expect(placeOf(offers[0]!)).toEqual([300, 0]);
  close('page');
  expect(places()).toEqual(overWorld);
});

/*
 * Checks planned heights against worked numbers and a real layout, then text measuring, chat line
 * estimates, the window scale and a swinging node. The tests share one stage, emptied before each,
 * and time passes for the swing through stage.step.
 */
import { beforeEach, expect, test } from 'vitest';
import { Label } from '../../engine/components/Label';
import { Layout } from '../../engine/components/Layout';
import { RichText } from '../../engine/components/RichText';
import { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { windowSize } from '../../engine/node/windowSize';
import { Pendulum2D } from './TweenTool';
import { ViewUtil } from './ViewUtil';

beforeEach(() => stage.clear());

test('the height of a layout is known before its children are made', () => {
  const plan = { childrenHeights: [10, -5, 20], spacingY: 4, paddingTop: 2, paddingBottom: 3 };
  // The negative height counts as 0 but keeps its gaps: 10+0+20, two gaps of 4, and padding 5.
  expect(ViewUtil.calLayoutHeight({ ...plan, layoutType: 'column' })).toBe(43);
  expect(ViewUtil.calLayoutHeight({ ...plan, layoutType: 'row' })).toBe(25);
  expect([ViewUtil.calLayoutHeight({ ...plan, childrenHeights: [] }), ViewUtil.calLayoutHeight(null)]).toEqual([5, 0]);

  const grid = stage.root.addChild(new Node());
  grid.width = 100;
  const layout = grid.addComponent(Layout);
  Object.assign(layout, { kind: 'grid', resize: 'container', gapX: 5, gapY: 4, padding: [2, 6, 3, 7] });
  const sizes = [40, 42, 30, 90, 10].map((width, i) => [width, 10 + i] as const);
  for (const size of sizes) grid.addChild(new Node()).setSize(...size);
  const [childrenWidths, childrenHeights] = [sizes.map(([width]) => width), sizes.map(([, height]) => height)];
  const sides = { layoutWidth: 100, paddingLeft: 7, paddingRight: 6, spacingX: 5 };
  // The room is 100-7-6 = 87, which 40+5+42 just fills. The other three take a row each, even the
  // one of 90 that is too wide: 11+12+13+14, three gaps of 4 and padding 5 make 67.
  const planned = ViewUtil.calLayoutHeight({ ...plan, ...sides, layoutType: 'grid', childrenWidths, childrenHeights });
  expect(planned).toBe(ViewUtil.refreshLayout(layout));
});

test('measuring a text changes nothing', () => {
  for (const Type of [Label, RichText]) {
    const text = stage.root.addChild(new Node()).addComponent<Label | RichText>(Type);
    text.string = 'one line';
    const { width, height } = text.node;
    expect(ViewUtil.calTextHeight(text, '一二三四五六', 41)).toBeCloseTo(3 * height);
    // An empty text is measured as such; only a missing one falls back to the label's own.
    expect(ViewUtil.calTextHeight(text, '')).toBe(0);
    expect([text.string, text.node.width, text.node.height]).toEqual(['one line', width, height]);
  }
});

test('lines of chat messages are estimated without a font', () => {
  expect(ViewUtil._getTextLines('', 20, 100)).toEqual(['']);
  // A Latin letter takes 0.6*10 = 6, so five fill 30 exactly, and a row breaks only beyond the
  // limit.
  expect(ViewUtil._getTextLines('abcdefghij', 10, 30)).toEqual(['abcde', 'fghij']);
  expect(ViewUtil._getTextLines('中文\r\n\na', 22, 30)).toEqual(['中', '文', 'a']);
  expect(ViewUtil._getTextLines('好！？……', 10, 30)).toEqual(['好！？', '……']);
  expect(ViewUtil._stripHtmlTags(' <b>a</b>[x]<gr>b</gr> ')).toBe('ab');
  // The upper-case tag also keeps its content, brackets included, while "[x]" before it goes.
  expect(ViewUtil._stripHtmlTagsCustom('<b>a</b>[x]<GR><u>[剑]</u></GR>')).toBe('a<u>[剑]</u>');
  const signs = '<gr><['.repeat(50_000); // if each sign were followed to the end, this would take a minute
  expect([ViewUtil._stripHtmlTags(signs), ViewUtil._stripHtmlTagsCustom(`a]>${signs}`)]).toEqual(['<[', 'a]><[']);
});

test('a full-screen picture covers every window', () => {
  windowSize.fit(1366, 1000);
  // This window is narrower in shape than the design, so the height decides and the picture runs
  // past the sides.
  expect(ViewUtil.resizeScale().x).toBeCloseTo(1000 / 768);
  windowSize.fit(1366, 768);
  expect(ViewUtil.resizeScale()).toEqual({ x: 1, y: 1 });
});

test('a bell swings about its angle, and stops where it was', () => {
  const bell = stage.root.addChild(new Node());
  bell.angle = 30;
  const run = (seconds: number): number[] =>
    Array.from({ length: seconds * 20 }, () => {
      stage.step(0.05);
      return Math.round(bell.angle);
    });
  Pendulum2D.play({ target: bell, count: 1, interval: 0.1, loopInterval: 1 });
  // Playing again under the same tag stops the first swing and restores 30, so the two don't add
  // up.
  Pendulum2D.play({ target: bell, count: 1, interval: 0.1, loopInterval: 1 });
  // One round is four steps of 0.1 s: +10, -20, +20, -10.
  const angles = run(0.4);
  expect([Math.max(...angles), Math.min(...angles), bell.angle]).toEqual([40, 20, 30]);
  expect(new Set(run(0.9))).toEqual(new Set([30]));
  // The rest of 1 s ends during this run, so the bell is already in its next round.
  run(0.2);
  expect(bell.angle).not.toBe(30);
  Pendulum2D.stop(bell);
  expect(new Set([bell.angle, ...run(1)])).toEqual(new Set([30]));
});

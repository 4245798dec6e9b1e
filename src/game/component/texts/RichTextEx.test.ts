import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { ViewId } from '../../../config/ViewConst';
import { assets } from '../../../engine/assets/Assets';
import { host } from '../../../engine/assets/source';
import { DiskSource } from '../../../engine/host/DiskSource';
import { Component } from '../../../engine/node/Component';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { escape, type Markup, markup } from '../../../engine/parts/markup';
import { TimeManager } from '../../../manager/TimeManager';
import type { ViewManager } from '../../../manager/views/ViewManager';
import { Guild11 } from '../../net/protocol/Guild11';
import { HyperlinkHandler } from '../../utils/HyperlinkHandler';
import { RichTextComponent } from './RichTextComponent';
import { RichTextEx } from './RichTextEx';

host.source = new DiskSource('assets');
assets.bundleOf = (path) => (path.startsWith('ui/') ? 'mainRes' : 'res');
// Item 7 is reached as the currency 2005 through its row in `CFG_PropId`, item 8 directly by its
// own id.
testTables({
  CFG_Item_Int: {
    7: { id: 7, type: 1000, icon: 'coin', name: '金币' },
    8: { id: 8, type: 0, icon: 'weapon_3101010', name: '剑' },
  },
  CFG_PropId: { 2005: { id: 2005, item: 7 } },
});

const show = vi.fn();
const tip = vi.fn();
const teleProtNpc = vi.fn();
/**
 * Item 8 alone gets the item type 0, and its links are expected to open the equipment tip; item 7
 * opens the plain one.
 */
const make = (id: number, type: number, count: number) => ({ id, type, count, itemType: id === 8 ? 0 : 1000 }) as never;
App.register({
  VoItemData: () => ({ parse: make }),
  EquipmentData: () => ({ parse: make }),
  // Both ways to open a view share one mock, so a test sees the views in one list whichever way a
  // link took.
  ViewManager: () => ({ show, showByLink: show }) as never as ViewManager,
  Teleport: () => ({ teleProtNpc, navToFunc: () => {} }),
  MessageTipManager: () => ({ showTip: ({ text }) => tip(text) }),
  TimeManager: () => TimeManager.getInstance(),
  UserController: () => ({ heroInfo: { getMainHero: () => null } }) as never,
});

function label(text: Markup = '', Type = RichTextEx): RichTextEx {
  const rich = stage.root.addChild(new Node('label')).addComponent(Type);
  // With the anchor in the lower left corner, `tap` can count from the node's position without an
  // offset.
  rich.node.setAnchor(0, 0);
  rich.string = text;
  return rich;
}

/** Touches the middle of the first piece. */
function tap({ segments, node }: RichTextEx): void {
  const [{ left, top, width, height }] = segments as [(typeof segments)[number]];
  // Segments measure `top` downwards from the upper edge, while the stage counts upwards. In a
  // node 40 high at y 0, a piece with top 0 and height 20 has its middle at 40 - 0 - 10 = 30.
  const place = [node.x + left + width / 2, node.y + node.height - top - height / 2] as const;
  stage.touches.send('start', 1, ...place);
  stage.touches.send('end', 1, ...place);
}

beforeEach(() => {
  stage.clear();
  vi.clearAllMocks();
});

test('a tagged name has the colour of its grade and no more room than it needs', () => {
  const [rich, plain] = [label(markup`<gr>@@item,[裂风],5</gr><gr>@@item,幻,10</gr>`), label(markup`[裂风]幻`)];
  expect(rich.segments.map(({ text, piece }) => [text, piece.color, !!piece.gradient])).toEqual([
    ['[裂风]', 0xfe7d23, false],
    ['幻', 0xffffff, true],
  ]);
  expect(rich.getRealWidth()).toBeCloseTo(plain.getRealWidth());
  rich.maxWidth = 50;
  expect(rich.getRealWidth()).toBe(50);
});

test('pictures are found by what they stand for, and the latest text wins', async () => {
  const rich = label(markup`old`);
  rich.setImageString(markup`a<img src='{type=2005,id=0,count=3}' width=20 click='clickHandler'/>`);
  // This second request overtakes the first, whose pictures must be given back when they arrive
  // instead of being shown.
  rich.setImageString(markup`b<img src='ui/shop/shop.plist/btn_sc_001'/><img src='{type=1002,id=8,count=1}'/>`);
  expect(rich.string).toBe('old');
  await vi.waitFor(() => expect(rich.string).toMatch(/^b/));
  expect(rich.segments.every(({ width }) => width > 0)).toBe(true);
  // Gives the overtaken request time to arrive late; it must not bring back the text that begins
  // with "a".
  await new Promise((done) => setTimeout(done, 20));
  expect(rich.string).toMatch(/^b/);

  // The link has no parameter of its own, so `refine` hands over the picture's record. That is how
  // the handler learns of type 2005 and count 3, and finds item 7.
  rich.setImageString(markup`<img src='{type=2005,id=0,count=3}' width=20 click='clickHandler'/>`);
  await vi.waitFor(() => expect(rich.segments).toHaveLength(1));
  tap(rich);
  expect(show.mock.lastCall).toMatchObject([ViewId.ITEM_TIPS_VIEW, { data: { id: 7, count: 3 } }, {}]);
  rich.setImageString('');
  expect(rich.string).toBe('');
  // An empty text doesn't release the pictures of the last one; the label holds them until it is
  // destroyed. After that no frame may still be counted, those of the overtaken request included.
  rich.node.destroy();
  expect([...assets.references.keys()].filter((key) => key.startsWith('frame:'))).toEqual([]);
});

const link = (command: string): Markup => markup`<on click="onClickFunc" param="${escape(command)}">go</on>`;
const day = (seconds: number): Markup => markup`<on click='onClickGuildBargain' param='${seconds}'>cut</on>`;

// Columns are the command, the views it opens in a text of the game, and those in a text of a
// player, where only links to items work. "constructor" is a name that plain objects inherit, so
// it must not pass for a view.
test.each([
  ['@@showWin,SKILL_DRAW', [ViewId.SKILL_DRAW], []],
  ['#@showWin,SKILL_DRAW,1,2', [ViewId.SKILL_DRAW], []],
  ['@@showWin,constructor', [], []],
  ['@@openTips,1002,7,1', [ViewId.ITEM_TIPS_VIEW], [ViewId.ITEM_TIPS_VIEW]],
  ['##showItemPanel,1002,8,1,3', [ViewId.EQUIPMENT_TIP_VIEW], [ViewId.EQUIPMENT_TIP_VIEW]],
  ['@xshowWin,SKILL_DRAW', [], []],
])('%s opens %j from the game, %j from a player', (command, fromGame, fromPlayer) => {
  const rich = label(link(command));
  const clicked = vi.fn();
  rich.getComponent(RichTextComponent)!.setOnClickCallback(clicked);
  tap(rich);
  expect(show.mock.calls.map(([view]) => view)).toEqual(fromGame);
  // The callback hears of the command even if it opened nothing, as in the row with the unknown
  // prefix.
  expect(clicked).toHaveBeenCalledExactlyOnceWith(command);
  show.mockClear();
  rich.fromPlayer = true;
  tap(rich);
  expect(show.mock.calls.map(([view]) => view)).toEqual(fromPlayer);
});

test('a text calls nothing but what a component offers to links', () => {
  const secret = vi.fn();
  class Neighbour extends Component {
    _grant = secret;
    override destroy = secret;
    open(): void {
      secret();
    }
  }
  // The first three belong to the neighbour, which offers no `links`; "constructor" is inherited
  // by both, and `setImageText` is a public method of the label itself that its `links` leave out.
  for (const method of ['_grant', 'destroy', 'open', 'constructor', 'setImageText']) {
    const rich = label(markup`<on click="${escape(method)}">x</on>`);
    rich.node.addComponent(Neighbour);
    tap(rich);
    // A destroyed label would give false here, and `toContain` fails on that.
    expect(rich.isValid && rich.string).toContain(method);
    // The labels all stand at the same place, so one left on the stage would lie where the next
    // tap goes.
    rich.node.detach();
  }
  expect(secret).not.toHaveBeenCalled();
});

test('a bargain is cut on the day it was sent', () => {
  const send = vi.spyOn(Guild11, 'sendGuildBargain').mockImplementation(() => {});
  const now = TimeManager.getInstance().serverTime;
  const rich = label(day(now));
  rich.fromPlayer = true;
  tap(rich);
  expect(send).toHaveBeenCalledExactlyOnceWith(1);
  // A full day of 86400 seconds lands on the day before at whatever hour the test runs.
  rich.string = day(now - 86400);
  tap(rich);
  expect([send.mock.calls.length, tip.mock.calls]).toEqual([1, [['砍价信息已过期']]]);
});

test('links carry numbers, items with their whole state, and places to go', () => {
  // Taken off its object, so `handleLink` has to work without being called on `HyperlinkHandler`.
  const run = HyperlinkHandler.handleLink;
  run('@@showWin,SKILL_DRAW', { numbers: [3] });
  run('@@showWin,SKILL_DRAW,1,x', { numbers: [3] });
  run('@@showWin,SKILL_DRAW');
  // Numbers of the caller follow those of the command, and one that can't be read counts as 0:
  // "1,x" with [3] gives [1, 0, 3].
  expect(show.mock.calls).toEqual([[3], [1, 0, 3], []].map((numbers) => [ViewId.SKILL_DRAW, numbers]));

  // After the count 1 come quality 12, suit 7, strength 3, an empty star that is read as 0, then 4
  // and 5. Of the attributes, "1#9#120" is complete; "2#3" lacks its value and is dropped, since
  // the expected list has one entry.
  run('##showItemPanel,1002,8,1,12,7,3,,4,5,1#9#120]2#3]');
  const [, { data, position }] = show.mock.lastCall as [string, { data: object; position: object }];
  expect(data).toMatchObject({ itemQuality: 12, suitId: 7, strong: 3, star: 0, refineLv: 4, blessLv: 5 });
  expect(data).toMatchObject({ attr: [{ show_type: 1, type: 9, value: 120 }] });
  expect(position).toEqual({ x: 683, y: 384 });

  run('@@tpFunc,33,1');
  run('@@tpFunc,33,2', { showGuide: true });
  // The last field decides about the server: 1 sends to it, 2 doesn't. The guide comes from the
  // caller's option alone.
  expect(teleProtNpc.mock.calls).toEqual([
    [33, { sendToServer: true, guide: false }],
    [33, { sendToServer: false, guide: true }],
  ]);
  run(undefined); // of a function without a command
  run('0');
  expect(tip).toHaveBeenCalledWith('运营活动暂未开放');
});

/*
 * Checks which views, masks and layers are seen when screens open over each other, close, fail or
 * come late. A disk source is extended with small made-up screens, so that they pass through the
 * same loading as real ones. The tests open them by name through the view manager, wait until it
 * has them, and compare the `active` flags and parents of their nodes. The client is booted once
 * and shared, and all views are closed before each test. The last test replaces the scene that the
 * others run in.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { ViewId } from '../src/config/ViewConst';
import { host } from '../src/engine/assets/source';
import { DiskSource } from '../src/engine/host/DiskSource';
import type { ComponentClass } from '../src/engine/node/Component';
import { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { type Prefab, prefab } from '../src/engine/prefab/prefab';
import { LoadUtils } from '../src/framework/assets/LoadUtils';
import { Logger } from '../src/framework/log/Logger';
import { BaseView, PlainView } from '../src/game/component/base/BaseView';
import { ExampleScene } from '../src/game/modules/gallery/ExampleScene';
import type { ViewOptions } from '../src/manager/views/View';
import { boot, pass, tap, tapAt, until } from './boot';

/**
 * Asks for the close node, which the full screen test looks up as `closeNode` and taps. Both
 * `page` and `last` are of this type, so one full screen can cover another.
 */
class Page extends PlainView {
  override isShowCloseNode(): boolean {
    return true;
  }
}

/**
 * A screen of 400 by 300 with a single component. The flags become pairs that the prefab sets on
 * it: `{ showMask: true }` turns into `[['showMask', true]]`.
 */
const view = (type: ComponentClass, flags: Partial<PlainView> = {}): Prefab =>
  prefab({ node: { size: [400, 300] }, components: [{ type, values: Object.entries(flags) }], children: [] });

/** It's opened with the tab that it begins with. */
class Tabs extends BaseView<{ readonly tab: number }> {
  /**
   * The numbers of a link become the view's data: `[3]` gives `{ tab: 3 }`, and an empty list
   * gives `{ tab: 0 }` by the default.
   */
  override fromLink([tab = 0]: readonly number[]): { readonly tab: number } {
    return { tab };
  }
}

/**
 * The keys serve as file names in `files`, as names in `prefab` and as the end of the ids in
 * `idOf`, so a screen added here can be opened without further steps.
 */
const SCREENS: Readonly<Record<string, Prefab>> = {
  plain: view(BaseView),
  other: view(BaseView),
  dialog: view(BaseView, { showMask: true, maskOpacity: 191 }),
  notice: view(BaseView, { showMask: true, canClickBgClose: true }),
  page: view(Page),
  last: view(Page),
  message: view(BaseView, { showMask: true, isMessage: true }),
  tabs: view(Tabs),
  late: view(BaseView),
};

/** The game's files, and the screens above as if they were there. */
class Screens extends DiskSource {
  /**
   * Name of the one screen whose prefab fails to load. A test sets it and has to reset it, as the
   * source is shared.
   */
  missing = '';
  /**
   * Must stand before `late`: fields are set in order, and the promise runs its function at once,
   * which puts its `resolve` here. The other way round this empty function would replace it, and
   * `late` could never arrive.
   */
  arrive = (): void => {};
  private readonly late = new Promise<void>((resolve) => {
    this.arrive = resolve;
  });
  /**
   * Adds the made-up screens to the list of `mainRes`, for example `ui/test/plain.tsx`. Other
   * addresses keep just their real files.
   */
  override async files(address: string): Promise<readonly string[]> {
    const own = address === 'mainRes' ? Object.keys(SCREENS).map((name) => `ui/test/${name}.tsx`) : [];
    return [...(await super.files(address)), ...own];
  }
  override async prefab(address: string, file: string): Promise<Prefab> {
    // The loading screen is a bare view here, so its real prefab isn't read from disk.
    if (file.startsWith(ViewId.MAP_LOADING)) return SCREENS.plain!;
    // Takes `late` out of `ui/test/late.tsx`. For files elsewhere there is no match, and they are
    // read from disk as usual.
    const name = /^ui\/test\/(\w+)/.exec(file)?.[1];
    if (name && name === this.missing) throw new Error('No network.');
    // Holds back this one screen until `arrive` is called. From then on the promise stays
    // resolved, and later loads go straight through.
    if (name === 'late') await this.late;
    return name ? SCREENS[name]! : super.prefab(address, file);
  }
}

/** As if they stood in the catalogue, like screens that need no data. */
const idOf = (name: string) => `ui/test/${name}` as typeof ViewId.GM;
const source = new Screens('assets');
/**
 * Stands for the world behind the views. It is called with `false` when a full screen covers it
 * and with `true` when it may be seen again.
 */
const world = vi.fn();

beforeAll(async () => {
  Logger.setTags(0);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await boot(source);
  App.ViewManager.behind.add(world);
});
// Views left open by one test would otherwise cover or hide those of the next.
beforeEach(() => App.ViewManager.closeAll());

async function open(name: string, options?: ViewOptions): Promise<Node> {
  App.ViewManager.show(idOf(name), undefined, options);
  // `show` only starts the opening, so the node is there once the manager has the view.
  return (await until(() => App.ViewManager.hasView(idOf(name)))).node;
}
const close = (name: string): void => App.ViewManager.closeByUri(idOf(name));

/** Where no dialog lies. */
const tapBeside = (): void => tapAt(20, 20);

test('a single view hides the others until it is closed', async () => {
  const plain = await open('plain');
  const first = await open('other', { single: true });
  const second = await open('dialog', { single: true });
  expect([plain.active, first.active, second.active]).toEqual([false, false, true]);
  App.ViewManager.show(idOf('plain')); // stays hidden as long as another single view is open
  expect(plain.active).toBe(false);
  // The first single view is still open, so it comes back alone, and the plain one has to wait
  // until that is closed too.
  close('dialog');
  expect([plain.active, first.active]).toEqual([false, true]);
  close('other');
  expect(plain.active).toBe(true);
});

test('a full screen hides the world and the view before it, and brings a title bar that closes it', async () => {
  const plain = await open('plain');
  const page = await open('page');
  expect(world).toHaveBeenLastCalledWith(false);
  expect([plain.active, page.children[0]!.name]).toEqual([false, 'blackBg']);
  tap(page.getChildByName('closeNode')!.find('closeBtn')!);
  expect(page.isValid).toBe(false);
  expect(world).toHaveBeenLastCalledWith(true);
  expect(plain.active).toBe(true);
});

test('who has made room for a screen that is gone again stays to be seen', async () => {
  const page = await open('page');
  await open('last');
  // The page is hidden while `last` covers it, and `last` goes right after. The half second gives
  // a delayed hiding the time to do harm, which must not happen.
  App.ViewManager.hideView(idOf('page'));
  close('last');
  await pass(0.5);
  expect(page.active).toBe(true);
});

test('the mask lies under the topmost view that wants it, and closes it if it may', async () => {
  const notice = await open('notice');
  const mask = await until(() => stage.root.find('_mainMask'));
  const dialog = await open('dialog');
  const order = (): readonly string[] => {
    // Either view may be gone by the time this is asked, so the siblings are read from the one
    // that is still valid.
    const { children } = dialog.isValid ? dialog.parent! : notice.parent!;
    return children.map((node) => (node === notice ? 'notice' : node === dialog ? 'dialog' : node.name));
  };
  expect(order()).toEqual(['notice', '_mainMask', 'dialog']);
  expect(mask.find('maskBg')!.opacity).toBe(191);
  tapBeside(); // this dialog wants an answer
  expect(dialog.isValid).toBe(true);
  close('dialog');
  expect(order()).toEqual(['_mainMask', 'notice']);
  // The notice has `canClickBgClose`, the dialog hadn't. With the notice gone no open view wants a
  // mask, so it is switched off as well.
  tapBeside();
  expect([notice.isValid, mask.active]).toEqual([false, false]);
});

test('the mask comes back from another layer', async () => {
  const notice = await open('notice');
  const mask = await until(() => stage.root.find('_mainMask'));
  // There is one mask for all layers. It has to move to the tips layer with the dialog, and back
  // to the notice's layer afterwards.
  const dialog = await open('dialog', { layer: App.LayerManager.getTipsLayer() });
  expect(mask.parent).toBe(dialog.parent);
  close('dialog');
  expect(mask.parent).toBe(notice.parent);
});

test('a message lies over all layers, and stays when the game is there, which then is seen', async () => {
  const cover = App.gameScene!.node.addChild(new Node('cover'));
  cover.zIndex = 100;
  App.LayerManager.cover = cover;
  const { view } = App.gameScene!.node;
  App.LayerManager.hide(App.gameScene!.node);
  expect(view.visible).toBe(false);
  const message = await open('message');
  const mask = await until(() => stage.root.find('_mainMask'));
  // The dialog wants a mask too and opens later, yet the message on the cover keeps it, directly
  // below itself.
  await open('dialog'); // opens under it
  expect([message.parent, mask.parent, mask.siblingIndex]).toEqual([cover, cover, message.siblingIndex - 1]);
  App.LayerManager.uncover();
  expect(view.visible).toBe(true);
  // The cover is destroyed, so the message must have been moved to the tips layer first, or it
  // would have gone with its parent.
  expect([cover.isValid, message.isValid, message.parent]).toEqual([false, true, App.LayerManager.getTipsLayer()]);
});

test('a full screen that opens from a dialog takes its mask away until it is closed', async () => {
  const dialog = await open('dialog', { layer: App.LayerManager.getTipsLayer() });
  const mask = await until(() => stage.root.find('_mainMask'));
  await open('page');
  // The page is in another layer than the dialog. Still both dialog and mask have to go, or they
  // would lie over the full screen.
  expect([dialog.active, mask.active]).toEqual([false, false]);
  close('page');
  expect([dialog.active, mask.active]).toEqual([true, true]);
});

test('so it does with all dialogs above other windows; a message stays, and nothing comes back too early', async () => {
  const layer = App.LayerManager.getTipsLayer();
  const window = await open('plain');
  const dialogs = [await open('notice', { layer }), await open('dialog', { layer })];
  const mask = await until(() => stage.root.find('_mainMask'));
  const page = await open('page');
  const shown = (nodes: readonly Node[]): boolean[] => nodes.map(({ active }) => active);
  // A window that opens and closes over the page, single or not, makes the manager work out anew
  // what is seen. The dialogs must stay hidden in both cases, because the page still covers them.
  for (const single of [false, true]) {
    await open('other', { single });
    close('other');
    expect(shown([...dialogs, mask, page])).toEqual([false, false, false, true]);
  }
  const message = await open('message');
  const last = await open('last');
  expect(shown([...dialogs, page, message, last])).toEqual([false, false, false, true, true]);
  // The lower of two full screens closes first. The dialogs stay away, since `last` still covers
  // them; only when that closes does everything return.
  close('page');
  expect(shown([...dialogs, message, last])).toEqual([false, false, true, true]);
  close('last');
  expect(shown([window, ...dialogs, message, mask])).toEqual(Array(5).fill(true));
});

test('a notice that comes on the way to another map leaves the loading screen', async () => {
  App.ViewManager.show(ViewId.MAP_LOADING, undefined);
  const cover = (await until(() => App.ViewManager.hasView(ViewId.MAP_LOADING))).node;
  const window = await open('plain');
  await open('notice', { single: true });
  // The notice is single and therefore hides the window, but the loading screen is exempt: without
  // it the half-built map would be seen.
  expect([cover.active, window.active]).toEqual([true, false]);
  App.ViewManager.closeByUri(ViewId.MAP_LOADING);
});

test('a full screen under a notice brings back the one before it', async () => {
  const page = await open('page');
  await open('last');
  await open('notice', { single: true });
  // This one is already hidden by the notice when it closes. The page must come back even so,
  // although a single view is still open above.
  close('last');
  expect(page.active).toBe(true);
});

test('a link opens screens that know what its numbers mean, each time anew', async () => {
  const tip = vi.spyOn(App, 'showTip').mockImplementation(() => {});
  const opened = () => App.ViewManager.hasView(idOf('tabs'))?.viewData;
  App.ViewManager.showByLink(idOf('tabs'), []);
  expect(await until(opened)).toEqual({ tab: 0 });
  App.ViewManager.showByLink(idOf('tabs'), [3]);
  // If the second link left the old view open, `until` would return at once with `{ tab: 0 }`, and
  // this would fail.
  expect(await until(opened)).toEqual({ tab: 3 });
  // This screen has no `fromLink` of its own, so a link cannot open it and the player gets a tip
  // instead.
  App.ViewManager.showByLink(idOf('plain'), [3]);
  await until(() => tip.mock.calls.length);
  App.ViewManager.showByLink('ui/nowhere' as ViewId, []); // isn't built yet
  // Just `tabs` is left: neither refused link has left a view behind, and the second `tabs` has
  // replaced the first.
  expect([tip.mock.calls, App.ViewManager.views.size]).toEqual([
    [['该界面无法从这里打开'], ['该功能暂未开放，敬请期待']],
    1,
  ]);
  tip.mockRestore();
});

test('a view that could not be loaded can be opened again', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const failed = vi.fn();
  source.missing = 'plain';
  App.ViewManager.show(idOf('plain'), undefined, { onFailed: failed });
  await until(() => failed.mock.calls.length);
  // Nothing half-built may stay in the scene after the failure.
  expect(App.gameScene!.node.getComponentInChildren(BaseView)).toBeNull();
  source.missing = '';
  error.mockRestore();
  const shown = vi.fn();
  App.EventManager.addEventListener(GameEvent.VIEW_SHOW, shown);
  await open('plain');
  App.ViewManager.show(idOf('plain')); // open already: nothing happens
  // One event for two calls of `show`: the second finds the view open.
  expect(shown).toHaveBeenCalledTimes(1);
});

test('code that does not come lets the player go on, and opens its window only for who asks again', async () => {
  const tip = vi.spyOn(App, 'showTip').mockImplementation(() => {});
  const gone = vi.fn();
  const { isBusy } = host;
  // Each round moves the date by a whole second but the stage by only 0.1, so long waits are over
  // quickly.
  const wait = (seconds: number): void => {
    for (let i = 0; i < seconds; i++) {
      vi.setSystemTime(Date.now() + 1000);
      stage.step(0.1);
    }
  };
  // Only the date is replaced. Real timers go on, so that loads and the waiting in between still
  // work.
  vi.useFakeTimers({ toFake: ['Date'] });
  App.ViewManager.show(idOf('late'), undefined, { onGone: gone });
  host.isBusy = () => true; // it waits for its turn behind other files
  wait(60);
  host.isBusy = isBusy;
  // Busy seconds don't count towards the limit. After 60 busy and 19 idle ones the view is still
  // opening; the twentieth idle second below ends it.
  wait(19);
  await pass(0.1);
  expect([App.ViewManager.isOpening, gone.mock.calls.length]).toEqual([true, 0]);
  wait(1);
  vi.useRealTimers();
  await until(() => gone.mock.calls.length);
  expect([App.ViewManager.isOpening, tip.mock.calls]).toEqual([false, [['暂时无法打开，请稍后再试']]]);
  App.ViewManager.show(idOf('other'));
  // The late screen arrives after it was given up, while another one is opening. It must not open
  // by itself, as the player has gone on.
  source.arrive();
  await until(() => App.ViewManager.hasView(idOf('other')));
  await pass(0.1);
  expect(App.ViewManager.isOpened(idOf('late'))).toBe(false);
  // Asked for again, it opens normally, and `onGone` isn't called a second time.
  await open('late');
  expect(gone).toHaveBeenCalledTimes(1);
  tip.mockRestore();
});

test('a short wait shows nothing', async () => {
  const scene = App.gameScene as ExampleScene;
  const spinner = (): Node | null => scene.networkLayer!.getChildByName('LOADING');
  scene.showWaiting();
  scene.hideWaiting();
  // As long as the spinner's asset is listed here, a late arrival could still add it, and the next
  // line would prove nothing.
  await until(() => !LoadUtils.assetInfoMap.has(`mainRes:${ViewId.UIWaiting}`));
  expect(spinner()).toBeNull();
  scene.showWaiting();
  const node = await until(spinner);
  // The spinner is in the tree early but transparent, and becomes opaque only when the wait lasts
  // about a second.
  expect(node.opacity).toBe(0);
  await pass(1.1);
  expect(node.opacity).toBe(255);
  scene.hideWaiting();
  expect(node.isValid).toBe(false);
});

test('the next scene begins with empty layers, and opens what was on its way in the last one', async () => {
  const page = await open('page');
  // Not awaited on purpose: the view is still on its way when the scene is replaced.
  App.ViewManager.show(idOf('plain'));
  const scene = new Node('scene');
  scene.addComponent(ExampleScene);
  stage.run(scene);
  expect([page.isValid, App.ViewManager.views.size]).toEqual([false, 0]);
  // What was on its way ends up in the new scene, not in the one that was left.
  expect((await open('plain')).isChildOf(scene)).toBe(true);
  expect(stage.root.children.filter(({ name }) => name === 'GameManager').length).toBe(1);
});

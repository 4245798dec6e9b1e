import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { ViewId } from '../src/config/ViewConst';
import { DiskSource } from '../src/engine/host/DiskSource';
import { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { type Prefab, prefab } from '../src/engine/prefab/prefab';
import { LoadUtils } from '../src/framework/assets/LoadUtils';
import { Logger } from '../src/framework/log/Logger';
import { BaseView } from '../src/game/component/base/BaseView';
import { ExampleScene } from '../src/game/modules/gallery/ExampleScene';
import { boot, pass, tap, tapAt, until } from './boot';

class Page extends BaseView {
  override isShowCloseNode(): boolean {
    return true;
  }
}

const view = (type: typeof BaseView, flags: Partial<BaseView> = {}): Prefab =>
  prefab({ node: { size: [400, 300] }, components: [{ type, values: Object.entries(flags) }], children: [] });

const SCREENS: Readonly<Record<string, Prefab>> = {
  plain: view(BaseView),
  other: view(BaseView),
  dialog: view(BaseView, { showMask: true, maskOpacity: 191 }),
  notice: view(BaseView, { showMask: true, canClickBgClose: true }),
  page: view(Page),
};

/** The game's files, and the screens above as if they were there. */
class Screens extends DiskSource {
  missing = '';
  override async files(address: string): Promise<readonly string[]> {
    const own = address === 'mainRes' ? Object.keys(SCREENS).map((name) => `ui/test/${name}.tsx`) : [];
    return [...(await super.files(address)), ...own];
  }
  override async prefab(address: string, file: string): Promise<Prefab> {
    const name = /^ui\/test\/(\w+)/.exec(file)?.[1];
    if (name && name === this.missing) throw new Error('No network.');
    return name ? SCREENS[name]! : super.prefab(address, file);
  }
}

const idOf = (name: string): string => `ui/test/${name}`;
const source = new Screens('assets');
const world = vi.fn();

beforeAll(async () => {
  Logger.setTags(0);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await boot(source);
  App.ViewManager.behind.add(world);
});
beforeEach(() => App.ViewManager.closeAll());

async function open(name: string, single = false, parent?: Node | null): Promise<Node> {
  App.ViewManager.show(idOf(name), {}, single, parent);
  return (await until(() => App.ViewManager.hasView(idOf(name)))).node;
}
const close = (name: string): void => App.ViewManager.closeByUri(idOf(name));

/** Where no dialog lies. */
const tapBeside = (): void => tapAt(20, 20);

test('a single view hides the others until it is closed', async () => {
  const plain = await open('plain');
  const first = await open('other', true);
  const second = await open('dialog', true);
  expect([plain.active, first.active, second.active]).toEqual([false, false, true]);
  App.ViewManager.show(idOf('plain')); // stays hidden as long as another single view is open
  expect(plain.active).toBe(false);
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

test('the mask lies under the topmost view that wants it, and closes it if it may', async () => {
  const notice = await open('notice');
  const mask = await until(() => stage.root.find('_mainMask'));
  const dialog = await open('dialog');
  const order = (): readonly string[] => {
    const { children } = dialog.isValid ? dialog.parent! : notice.parent!;
    return children.map((node) => (node === notice ? 'notice' : node === dialog ? 'dialog' : node.name));
  };
  expect(order()).toEqual(['notice', '_mainMask', 'dialog']);
  expect(mask.find('maskBg')!.opacity).toBe(191);
  tapBeside(); // this dialog wants an answer
  expect(dialog.isValid).toBe(true);
  close('dialog');
  expect(order()).toEqual(['_mainMask', 'notice']);
  tapBeside(); // the second half of a double tap
  expect(notice.isValid).toBe(true);
  await new Promise((resolve) => setTimeout(resolve, 310));
  tapBeside();
  expect([notice.isValid, mask.active]).toEqual([false, false]);
});

test('the mask comes back from another layer', async () => {
  const notice = await open('notice');
  const mask = await until(() => stage.root.find('_mainMask'));
  const dialog = await open('dialog', false, App.LayerManager.getTipsLayer());
  expect(mask.parent).toBe(dialog.parent);
  close('dialog');
  expect(mask.parent).toBe(notice.parent);
});

test('a view that could not be loaded can be opened again', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  source.missing = 'plain';
  App.ViewManager.show(idOf('plain'));
  await until(() => error.mock.calls.some(([text]) => String(text).startsWith('打开面板失败')));
  expect(App.gameScene!.node.getComponentInChildren(BaseView)).toBeNull();
  source.missing = '';
  error.mockRestore();
  const shown = vi.fn();
  App.EventManager.addEventListener(GameEvent.VIEW_SHOW, shown);
  await open('plain');
  App.ViewManager.show(idOf('plain')); // open already: nothing happens
  expect(shown).toHaveBeenCalledTimes(1);
});

test('a short wait shows nothing', async () => {
  const scene = App.gameScene as ExampleScene;
  const spinner = (): Node | null => scene.networkLayer!.getChildByName('LOADING');
  scene.showWaiting();
  scene.hideWaiting();
  await until(() => !LoadUtils.assetInfoMap.has(`mainRes:${ViewId.UIWaiting}`));
  expect(spinner()).toBeNull();
  scene.showWaiting();
  const node = await until(spinner);
  expect(node.opacity).toBe(0);
  await pass(1.1);
  expect(node.opacity).toBe(255);
  scene.hideWaiting();
  expect(node.isValid).toBe(false);
});

test('the next scene begins with empty layers, and opens what was on its way in the last one', async () => {
  const page = await open('page');
  App.ViewManager.show(idOf('plain'));
  const scene = new Node('scene');
  scene.addComponent(ExampleScene);
  stage.run(scene);
  expect([page.isValid, App.ViewManager.views.size]).toEqual([false, 0]);
  expect((await open('plain')).isChildOf(scene)).toBe(true);
  expect(stage.root.children.filter(({ name }) => name === 'GameManager').length).toBe(1);
});

/*
 * Runs the real SoundManager with a made-up source of files and a made-up player, and checks what
 * sounds and which files stay loaded. A file's content is its own name: the source encodes it,
 * `decode` puts it on the clip and `play` writes it into `heard`. Loading goes through promises,
 * so tests that load something wait with `settle` before they look. The singleton and the
 * `settings` object are shared by the tests and reset before each.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../App';
import { testTables } from '../../config/autoCFG/testTables';
import { assets } from '../../engine/assets/Assets';
import { host } from '../../engine/assets/source';
import { Node } from '../../engine/node/Node';
import { type Clip, sound } from '../../engine/sound/sound';
import { framework } from '../../framework/Framework';
import type { UserController, UserInfo } from '../Player';
import { SoundId, SoundType } from './SoundId';
import { SoundManager } from './SoundManager';

testTables({ CFG_Scene: { 7: { id: 7, music: 'cave' } } });

const OTHERS = Array.from({ length: 16 }, (_, i) => `hit/${i}`);
const FILES = ['bg/city', 'bg/cave', 'bg/lo', 'common/click2', 'skill/fire', ...OTHERS].map(
  (name) => `sound/${name}.mp3`,
);

interface Heard {
  readonly name: string;
  readonly end: () => void;
  volume: number;
  stopped: boolean;
}

/** Everything that was played since the test began. */
let heard: Heard[] = [];
/** Files that come only when the test says so. */
const slow = new Map<string, Promise<void>>();
/** Holds a file back until the answer is called. */
const hold = (name: string): (() => void) => {
  let open = (): void => {};
  slow.set(`sound/${name}.mp3`, new Promise((resolve) => (open = resolve)));
  return () => open();
};
const settings = { bgMusicSwitch: true, audioEffectSwitch: true, bgMusicVolume: 50, audioEffectVolume: 100 };
const manager = SoundManager.getInstance();

const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
const sounding = () => heard.filter(({ stopped }) => !stopped).map(({ name }) => name);
const held = () => [...assets.references.keys()].map((key) => key.replace('sound:res:sound/', ''));

App.register({ UserController: () => ({ userInfo: settings as UserInfo }) as UserController });
host.source = {
  ...host.source,
  files: async () => FILES,
  async bytes(_address, file) {
    await slow.get(file);
    return new TextEncoder().encode(file.slice('sound/'.length, -'.mp3'.length));
  },
};
sound.player = {
  ready: true,
  whenReady: (action) => action(),
  decode: async (bytes) => ({ duration: 1, name: new TextDecoder().decode(bytes) }) as Clip,
  play(clip, { volume, onEnd }) {
    const one: Heard = { name: (clip as Clip & { name: string }).name, volume, end: onEnd, stopped: false };
    heard.push(one);
    // The caller gets the same object that `heard` keeps, not a copy: a volume that is set later
    // can be read there.
    return Object.assign(one, { stop: () => void (one.stopped = true) });
  },
};

beforeEach(() => {
  // The old sounds go first, so that no count of a file is left over. `init` comes last because it
  // takes the volumes from the settings.
  manager.stopAllMusicAndSound();
  heard = [];
  slow.clear();
  Object.assign(settings, { bgMusicSwitch: true, audioEffectSwitch: true, bgMusicVolume: 29, audioEffectVolume: 100 });
  manager.init();
});

test('a slow track plays only if it is still the wanted one', async () => {
  const caveComes = hold('bg/cave');
  // Scene 7 asks for the cave, which is held back; 404 has no row and falls back to the city. When
  // the cave arrives, its request is no longer the latest, so it is released instead of played.
  manager.playMusicByScene(7);
  manager.playMusicByScene(404);
  await settle();
  caveComes();
  await settle();
  expect(sounding()).toEqual(['bg/city']);
  expect(held()).toEqual(['bg/city']);

  const caveComesAgain = hold('bg/cave');
  manager.playMusicByScene(7);
  // Ends the city's music and outdates the request for the cave, yet the cave stays the remembered
  // track: switching on again starts it.
  manager.setBgOn(false);
  caveComesAgain();
  await settle();
  expect(sounding()).toEqual([]);
  expect(held()).toEqual([]);

  manager.setBgOn(true);
  await settle();
  expect(sounding()).toEqual(['bg/cave']);
});

test('the music of the login screen ends when the settings say so', async () => {
  settings.bgMusicSwitch = false;
  // Plays although the switch is off, because a request of the login doesn't ask for it. `init`
  // does, and stops the track at once.
  manager.playLoginMusic(SoundId.LOGIN);
  await settle();
  expect(sounding()).toEqual(['bg/lo']);
  manager.init();
  expect(sounding()).toEqual([]);
});

test('volumes stay within their range, and a stored one comes back as it was', () => {
  expect([manager.getBgVolume(), settings.bgMusicVolume]).toEqual([0.29, 29]);
  manager.setBgVolume(1.7);
  manager.setEffectVolume(-0.2);
  expect([manager.getBgVolume(), settings.bgMusicVolume, settings.audioEffectVolume]).toEqual([1, 100, 0]);
});

test('an effect tells its end once, and its file waits for the next time', async () => {
  const onEnd = vi.fn();
  manager.playEffect('skill/fire', SoundType.SKILL, false, onEnd);
  await settle();
  expect(held()).toEqual(['skill/fire']);
  expect(onEnd).not.toHaveBeenCalled();
  heard[0]!.end();
  expect(held()).toEqual(['skill/fire']);
  settings.audioEffectSwitch = false;
  manager.playEffect('skill/fire', SoundType.SKILL, false, onEnd);
  expect(onEnd).toHaveBeenCalledTimes(2);

  settings.audioEffectSwitch = true;
  manager.playEffect('hit/0', SoundType.SKILL, true, onEnd);
  manager.stopEffect('hit/0'); // while it loads
  await settle();
  expect(heard).toHaveLength(1);

  // Each ended effect rests with one count. With these 16, `skill/fire` is the oldest of 17, one
  // over the limit, and is let go.
  for (const name of OTHERS) {
    manager.playEffect(name, SoundType.SKILL);
    await settle();
    heard.at(-1)!.end();
  }
  expect(held()).toEqual(OTHERS);
  manager.stopAllMusicAndSound();
  expect(held()).toEqual([]);
});

test('clicks within 300 ms sound once', async () => {
  const now = vi.spyOn(Date, 'now');
  // The second click is dropped without moving the remembered time. So the third is measured from
  // the first: 350 ms, enough to sound.
  for (const time of [1e13, 1e13 + 200, 1e13 + 350]) {
    now.mockReturnValue(time);
    manager.playClickEffect();
  }
  now.mockRestore();
  await settle();
  expect(sounding()).toEqual(['common/click2', 'common/click2']);
});

test('a unit is heard while the hero is near', async () => {
  const hero = { node: new Node() };
  const monster = { node: new Node() };
  manager.getMainPlayer = () => hero;
  manager.playEffectByDist(monster, 'skill/fire', SoundType.SKILL);
  await settle();
  // The distance is checked in every tenth frame, hence ten updates for each place. 700 lies
  // beyond the default hearing distance of 683, 600 within it.
  const volumes = [700, 600].map((x) => {
    monster.node.x = x;
    for (let frame = 0; frame < 10; frame++) framework.timer._update();
    return heard[0]!.volume;
  });
  expect(volumes).toEqual([0, 1]);
});

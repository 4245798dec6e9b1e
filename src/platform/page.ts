import { host } from '../engine/assets/source';
import { usePageFields } from '../engine/host/pageFields';
import { stage } from '../engine/node/Stage';
import { windowSize } from '../engine/node/windowSize';
import { atlas } from '../engine/parts/font';
import { PageSource } from '../engine/pixi/PageSource';
import { Screen } from '../engine/pixi/Screen';
import { PagePlayer } from '../engine/sound/PagePlayer';
import { sound } from '../engine/sound/sound';
import { listenToKeys } from '../engine/touch/keyboard';
import { calm } from '../engine/tween/calm';
import { PlatFormUtils } from './PlatFormUtils';

export const FONTS = {
  text: "600 SIZE 'Barlow Semi Condensed', 'Noto Sans SC'",
  title: "900 SIZE 'Noto Serif SC'",
} as const;

/** What the first screen shows, so that it opens with its letters. Others follow when they are first drawn. */
const FIRST_LETTERS = { text: '0123456789 灯火旅人', title: '灯火旅人' } as const;
const FACES = ['text', 'title'] as const;

async function loadFonts(): Promise<void> {
  await Promise.all(FACES.map((face) => document.fonts.load(FONTS[face].replace('SIZE', '36px'), FIRST_LETTERS[face])));
}

/** Opens the game's canvas in the page and runs its frames. */
export async function openPage(...prefabs: ConstructorParameters<typeof PageSource>): Promise<Screen> {
  const source = new PageSource(...prefabs);
  host.source = source;
  host.whenIdle = source.whenIdle;
  host.isBusy = source.isBusy;
  sound.player = new PagePlayer();
  await import('../../assets/fonts/fonts.css'); // in the page's head it would keep the cover from being drawn
  if (PlatFormUtils.isWebPlatform()) document.documentElement.classList.add('page');
  const place = document.getElementById('game')!;
  windowSize.fit(place.clientWidth, place.clientHeight);
  // The sheet of the rare letters is larger than the fonts of all others.
  const loadRare = () => import('../../assets/fonts/rare.css');
  const opening = Screen.open(FONTS, devicePixelRatio * windowSize.scale, loadRare);
  const [screen] = await Promise.all([opening, loadFonts()]);
  // Letters are drawn elsewhere, with fonts of their own: these, too, are to be there before the login's texts.
  for (const face of FACES) for (const letter of FIRST_LETTERS[face]) atlas.glyph?.(face, letter, 0);
  screen.fill(place);
  screen.listen();
  usePageFields(screen.canvas, FONTS.text);
  listenToKeys(window);
  const lessMovement = matchMedia('(prefers-reduced-motion: reduce)');
  calm.isOn = lessMovement.matches;
  lessMovement.addEventListener('change', () => (calm.isOn = lessMovement.matches));
  runFrames(screen);
  return screen;
}

/** While the player waits, the machine loads: half its frames are enough for a bar. */
const LOADING_RATE = 30;

/** At 30 frames a second, every other call of a screen of 60 is left out. */
function runFrames(screen: Screen): void {
  let last = performance.now();
  requestAnimationFrame(function frame(now) {
    if (stage.hasEnded) return;
    requestAnimationFrame(frame);
    const passed = now - last;
    if (passed < 1000 / (stage.isLoading ? LOADING_RATE : stage.frameRate) - 4) return;
    last = now;
    screen.fit();
    stage.step(passed / 1000);
    screen.draw();
  });
}

import { host } from '../engine/assets/source';
import { usePageFields } from '../engine/host/pageFields';
import { stage } from '../engine/node/Stage';
import { PageSource } from '../engine/pixi/PageSource';
import { Screen } from '../engine/pixi/Screen';
import { PagePlayer } from '../engine/sound/PagePlayer';
import { sound } from '../engine/sound/sound';
import { listenToKeys } from '../engine/touch/keyboard';

export const FONTS = {
  text: "600 SIZE 'Barlow Semi Condensed', 'Noto Sans SC'",
  title: "900 SIZE 'Noto Serif SC'",
} as const;

/** Fonts come in slices by character. What isn't loaded when it is first drawn would appear in another font. */
export async function loadFonts(letters: string): Promise<void> {
  await Promise.all(Object.values(FONTS).map((font) => document.fonts.load(font.replace('SIZE', '36px'), letters)));
}

/** Opens the game's canvas in the page and runs its frames. */
export async function openPage(prefabs: ConstructorParameters<typeof PageSource>[0]): Promise<Screen> {
  host.source = new PageSource(prefabs);
  sound.player = new PagePlayer();
  await import('../../assets/fonts/fonts.css'); // in the page's head it would keep the cover from being drawn
  await loadFonts('0123456789 灯火旅人');
  // The sheet of the rare letters is larger than the fonts of all others.
  const screen = await Screen.open(FONTS, devicePixelRatio, () => import('../../assets/fonts/rare.css'));
  screen.fill(document.getElementById('game')!);
  screen.listen();
  usePageFields(screen.canvas, FONTS.text);
  listenToKeys(window);
  runFrames(screen);
  return screen;
}

/** At 30 frames a second, every other call of a screen of 60 is left out. */
function runFrames(screen: Screen): void {
  let last = performance.now();
  requestAnimationFrame(function frame(now) {
    if (stage.hasEnded) return;
    requestAnimationFrame(frame);
    const passed = now - last;
    if (passed < 1000 / stage.frameRate - 4) return;
    last = now;
    screen.fit();
    stage.step(passed / 1000);
    screen.draw();
  });
}

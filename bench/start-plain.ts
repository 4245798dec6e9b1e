/*
 * Shows the pictures that the address lists, separated by commas, or else one default picture.
 */
import { Application, Assets, Sprite } from 'pixi.js';

/** The least that a page with pictures needs. */
async function show(): Promise<void> {
  const pictures = new URLSearchParams(location.search).get('pictures')?.split(',') ?? [
    '/assets/mainRes/ui/common/common/backdrop-title.webp',
  ];
  const app = new Application();
  await app.init({ width: 1366, height: 768 });
  document.body.append(app.canvas);
  for (const texture of Object.values(await Assets.load(pictures))) app.stage.addChild(new Sprite(texture));
  app.render();
  // Logged after the render: the benches stop their clocks at this text.
  console.log('shown');
}

void show();

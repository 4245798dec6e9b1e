import { Application, Assets, Sprite } from 'pixi.js';

/** The least that a page with a picture needs. */
const app = new Application();
await app.init({ width: 1366, height: 768 });
document.body.append(app.canvas);
app.stage.addChild(new Sprite(await Assets.load('/assets/mainRes/ui/common/common/backdrop-title.webp')));
app.render();
console.log('shown');

import { App } from '../../../../App';
import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BComponent } from '../../../component/base/BComponent';
import { blow, GREAT, gather, MIDDLE, type Weight } from '../../../component/pictures/blow';

const [GATHER_SECONDS, MOTES] = [0.34, 9];
/** When the thing is there, when its name can be read, and how long each further line waits. */
const [THERE, NEWS, STEP] = [0.42, 0.64, 0.16];
const FADE_SECONDS = 0.15;

/** Lies around a thing that grows or arrives, and strikes it when it does. */
export class Flash extends BComponent {
  /** Of its light. Null is that of the lamp. */
  color: number | null = null;

  play(weight: Weight = MIDDLE): void {
    blow(this.node, weight, this.color ?? undefined);
  }

  /** Something new: light gathers in its empty place, it is there with a great blow, and its `news` follow one by one. */
  arrive(thing: Node, ...news: readonly Node[]): void {
    this.unscheduleAll();
    for (const node of [thing, ...news]) node.opacity = 0;
    gather(this.node, GATHER_SECONDS, MOTES);
    App.SoundManager.playEffect(`${SoundId.UI}draw`, SoundType.UI);
    this.scheduleOnce(() => {
      thing.opacity = 255;
      this.play(GREAT);
      App.SoundManager.playEffect(`${SoundId.UI}gongxihuode`, SoundType.UI);
    }, THERE);
    news.forEach((line, i) => {
      const appear = (): unknown => tween(line).to(FADE_SECONDS, { opacity: 255 }).start();
      this.scheduleOnce(appear, NEWS + i * STEP);
    });
  }
}

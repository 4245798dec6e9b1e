/*
 * Shows testers a one-line readout of frame rate, frame time and the count of frame.components.
 * The node is found by its name under the stage root, so switching it on twice keeps one readout,
 * and switching it off when there is none does nothing.
 */
import { Label } from '../../../engine/components/Label';
import { Component } from '../../../engine/node/Component';
import { frame } from '../../../engine/node/frame';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';

const NAME = 'statistics';
const ON_TOP = 1000;

/** For testers: how fast the game runs. */
class Statistics extends Component {
  label!: Label;
  private frames = 0;

  protected override onLoad(): void {
    this.schedule(() => {
      // The growth of stage.frames since the last tick is the rate: 660 after 600 gives 60. The
      // first tick counts from 0.
      const rate = stage.frames - this.frames;
      this.frames = stage.frames;
      this.label.string = `FPS ${rate}  ${(1000 * stage.dt).toFixed(1)} ms  ${frame.components.length}`;
    }, 1);
  }
}

/** In the lower left corner, over all scenes. */
export function showStatistics(isShown: boolean): void {
  const there = stage.root.getChildByName(NAME);
  if (!isShown) return there?.destroy();
  if (there) return;
  const node = new Node(NAME);
  node.setAnchor(0, 0);
  node.zIndex = ON_TOP;
  node.setPosition(4, 4);
  const label = node.addComponent(Label);
  label.style = { size: 16, outline: [1.5, 0x151517] };
  node.addComponent(Statistics).label = label;
  stage.persist(node);
}

import type { ScrollView } from '../../../engine/components/ScrollView';
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';

const SHORTEST = 40;

/** A mark beside a scroll view: where the player is, and how much there is. It is on the node of the scroll view. */
export class ScrollThumb extends Component {
  scrollView!: ScrollView;
  thumb!: Node;

  protected override lateUpdate(): void {
    const { node, thumb, scrollView } = this;
    const { content, offset, end } = scrollView;
    const most = Math.abs(end.y);
    thumb.active = most > 0;
    if (!most) return;
    const height = Math.max(SHORTEST, (node.height * content.parent!.height) / content.height);
    const share = Math.min(1, Math.max(0, Math.abs(offset.y) / most));
    const fromTop = end.y > 0 ? share : 1 - share;
    const y = (node.height - height) * (0.5 - fromTop);
    if (thumb.height !== height) thumb.height = height;
    if (thumb.y !== y) thumb.y = y;
  }
}

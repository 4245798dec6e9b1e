// The game doesn't use this: see `NodeStateCom`.

import { Label } from '../../../engine/components/Label';
import type { Node } from '../../../engine/node/Node';
import type { Markup } from '../../../engine/parts/markup';
import { parseColor } from '../../../engine/parts/readMarkup';
import { RichTextEx } from '../texts/RichTextEx';
import { BaseSubStateCom } from './BaseSubStateCom';

interface NodeColorData {
  readonly text?: string;
  /** "#ff8800" */
  readonly color?: string;
}

export class NodeSubColorCom extends BaseSubStateCom<NodeColorData> {
  /**
   * A field that the state leaves out doesn't keep what the last state set: the text becomes empty
   * and the colour white, so `{ color: '#00ff00' }` also clears the label.
   */
  protected override apply({ text = '', color = '#ffffff' }: NodeColorData, target: Node): void {
    const label = target.getComponent(Label) ?? target.getComponent(RichTextEx);
    if (label) label.string = text as Markup; // prefabs have no words but ours
    // A colour that can't be read leaves the target's as it is.
    target.color = parseColor(color) ?? target.color;
  }
}

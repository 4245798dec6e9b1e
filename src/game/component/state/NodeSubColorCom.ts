import { Label } from '../../../engine/components/Label';
import type { Node } from '../../../engine/node/Node';
import { parseColor } from '../../../engine/parts/markup';
import { RichTextEx } from '../texts/RichTextEx';
import { BaseSubStateCom } from './BaseSubStateCom';

interface NodeColorData {
  readonly text?: string;
  /** "#ff8800" */
  readonly color?: string;
}

export class NodeSubColorCom extends BaseSubStateCom<NodeColorData> {
  protected override apply({ text = '', color = '#ffffff' }: NodeColorData, target: Node): void {
    const label = target.getComponent(Label) ?? target.getComponent(RichTextEx);
    if (label) label.string = text;
    target.color = parseColor(color) ?? target.color;
  }
}

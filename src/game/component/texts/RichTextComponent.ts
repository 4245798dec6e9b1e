import { Component } from '../../../engine/node/Component';
import type { Touch } from '../../../engine/touch/listen';
import { HyperlinkHandler } from '../../utils/HyperlinkHandler';

type Callback = (command: string) => void;

/** Runs the commands of the links in the text beside it. */
export class RichTextComponent extends Component {
  static readonly links = ['onClickFunc'];
  private callback: Callback | null = null;
  private target: unknown = null;

  /** Called after each command: screens close themselves when a link has opened another one. */
  setOnClickCallback(callback: Callback | null, target?: unknown): void {
    this.callback = callback;
    this.target = target;
  }

  onClickFunc(touch: Touch | null, command: string): void {
    if (!command) return;
    HyperlinkHandler.handleLink(command, { node: touch?.target ?? this.node });
    this.callback?.call(this.target, command);
  }
}

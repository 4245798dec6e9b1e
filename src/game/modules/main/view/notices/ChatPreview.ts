import { GameEvent } from '../../../../../config/GameEvent';
import type { Component } from '../../../../../engine/node/Component';
import type { Node } from '../../../../../engine/node/Node';
import { instantiate } from '../../../../../engine/prefab/prefab';
import { neighbours } from '../../../../../neighbours';
import { BComponent } from '../../../../component/base/BComponent';

/** A line of the chat, as the chat draws it. */
const LINE = 'ui/chat/mainChatItem';
/** Seconds between two looks at what is new while a crowd writes: nobody reads faster. */
const PAUSE = 0.25;

interface Line extends Component {
  setData(message: unknown): void;
}

/** The last words of all channels. */
export class ChatPreview extends BComponent {
  chatContent!: Node;
  private lines: readonly Line[] = [];
  private isResting = false;
  /** Something came while it rested. */
  private isStale = false;

  protected override onLoad(): void {
    this.listen(GameEvent.ADD_NEW_CHAT_MSG, () => {
      this.isStale = true;
      if (!this.isResting) this.updateChatData();
    });
    this.listen(GameEvent.ENTER_WORLD_COMP, this.updateChatData);
    void this.makeLines();
  }

  private async makeLines(): Promise<void> {
    const prefab = await this.getPrefab(LINE).catch(() => null);
    if (!prefab || !this.isValid) return;
    this.lines = [0, 1].flatMap(
      () =>
        this.chatContent.addChild(instantiate(prefab)).components.find((one): one is Line => 'setData' in one) ?? [],
    );
    this.updateChatData();
  }

  private rested(): void {
    this.isResting = false;
    if (this.isStale) this.updateChatData();
  }
  updateChatData(): void {
    this.isStale = false;
    this.isResting = true;
    this.scheduleOnce(this.rested, PAUSE);
    const messages = neighbours.ChatManager.getTwoNewChatList();
    this.lines.forEach((line, i) => {
      line.node.active = i < messages.length;
      if (messages[i]) line.setData(messages[i]);
    });
  }
}

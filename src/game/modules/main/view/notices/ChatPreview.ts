import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import type { Component } from '../../../../../engine/node/Component';
import type { Node } from '../../../../../engine/node/Node';
import { instantiate } from '../../../../../engine/prefab/prefab';
import { neighbours } from '../../../../../neighbours';
import { BComponent } from '../../../../component/base/BComponent';

/** A line of the chat, as the chat draws it. */
const LINE = 'ui/chat/mainChatItem';

interface Line extends Component {
  setData(message: unknown): void;
}

/** The last words of all channels. */
export class ChatPreview extends BComponent {
  chatContent!: Node;

  protected override onLoad(): void {
    for (const event of [GameEvent.ADD_NEW_CHAT_MSG, GameEvent.ENTER_WORLD_COMP])
      this.listen(event, () => void this.updateChatData());
    void this.updateChatData();
  }

  async updateChatData(): Promise<void> {
    if (!App.ViewManager.exists(LINE)) return;
    const prefab = await this.getPrefab(LINE).catch(() => null);
    if (!prefab || !this.isValid) return;
    for (const line of [...this.chatContent.children]) line.destroy();
    for (const message of neighbours.ChatManager.getTwoNewChatList())
      this.chatContent
        .addChild(instantiate(prefab))
        .components.find((one): one is Line => 'setData' in one)
        ?.setData(message);
  }
}

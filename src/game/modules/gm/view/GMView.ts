/*
 * Lists categories and their commands, lets a tester edit the chosen one, and sends the result as
 * chat messages. The lists come from a JSON asset that is loaded when the events are bound. A
 * click on a category fills the second list, and a click on a command fills the boxes. On sending,
 * run turns command and boxes into the texts for the server.
 */
import type { EditBox } from '../../../../engine/components/EditBox';
import type { Label } from '../../../../engine/components/Label';
import { LoadUtils } from '../../../../framework/assets/LoadUtils';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Chat7 } from '../../../net/protocol/Chat7';
import { type Category, type Command, run } from '../model/commands';

/** Where the server reads commands. */
const SECRET = 0;
const LIST = 'gm';

export class GMFuncItem extends ItemBase<Category> {
  labName!: Label;

  override UpdateItem(category: Category, index = 0): void {
    super.UpdateItem(category, index);
    this.labName.string = category.title;
  }
}

export class GMFuncSubItem extends ItemBase<Command> {
  labName!: Label;

  override UpdateItem(command: Command, index = 0): void {
    super.UpdateItem(command, index);
    this.labName.string = command.name;
  }
}

/** The console of testers: ready-made commands, which can be changed before they are sent. */
export class GMView extends PlainView {
  gmFuncScrollView!: VirtualViewList<Category>;
  gmCommandScrollView!: VirtualViewList<Command>;
  gmCommandEditBox!: EditBox;
  gmParamEditBox!: EditBox;
  gmCommandSendBtn!: UIButton;
  gmNameLab!: Label;
  gmText!: Label;
  private command: Command | null = null;

  override addUIBindEvents(): void {
    this.gmCommandSendBtn.setOnClick(this.send, this);
    // Changes only the second list. The boxes and the chosen command stay until a command is
    // clicked.
    this.gmFuncScrollView.itemClickEvents = [(_cell, _index, _isSelected, category) => this.showCommands(category)];
    this.gmCommandScrollView.itemClickEvents = [
      (_cell, _index, _isSelected, command) => {
        // Kept beside the boxes because run takes the values and the client function from the
        // command itself, whatever the edited text says.
        this.command = command;
        this.show(command);
      },
    ];
    LoadUtils.load(LIST, 'json', (list) => {
      // Released first, so that it also happens when the view is gone or the content is no list.
      LoadUtils.releaseAsset(LIST);
      if (this.isValid && Array.isArray(list)) this.fill(list);
    });
  }

  private fill(categories: readonly Category[]): void {
    this.gmFuncScrollView.ShowData(categories);
    // With no categories at all, the second list is emptied and the boxes keep what they have.
    this.showCommands(categories[0] ?? null);
    this.show(categories[0]?.list[0] ?? null);
  }

  private showCommands(category: Category | null): void {
    this.gmCommandScrollView.ShowData(category?.list ?? []);
  }

  private show(command: Command | null): void {
    if (!command) return;
    const { name, order, desc } = command;
    this.gmNameLab.string = name;
    this.gmText.string = desc;
    // As the placeholder, the original order can still be read when the tester empties the box.
    this.gmCommandEditBox.string = this.gmCommandEditBox.placeholder = order;
    this.gmParamEditBox.string = this.gmParamEditBox.placeholder = order.split(' ')[2] ?? '';
  }

  private send(): void {
    // A client command is carried out inside run and gives no texts, so nothing goes to the
    // server. A range of 3-5 gives three messages, sent in rising order.
    const texts = run(this.command, this.gmCommandEditBox.string, this.gmParamEditBox.string);
    for (const text of texts) Chat7.sendChatMessage(SECRET, text);
  }
}

/*
 * Lets the player name a hero and sends the name to the server. A suggestion is requested on
 * opening and again with each tap on the random button; it returns as an event and lands in the
 * edit box, from where create reads it.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { EditBox } from '../../../../engine/components/EditBox';
import { Logger } from '../../../../framework/log/Logger';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Login255 } from '../../../net/protocol/Login255';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    'ui/login/createRole': undefined;
  }
}

/**
 * These three go to the server as they are, since the player chooses only the name.
 */
const SEX = 1;
const JOB = 1;
const ICON = 1;

/** The player names his first hero. The server thinks of a name for those who have no idea. */
export class CreateRoleView extends PlainView {
  startBtn!: UIButton;
  randBtn!: UIButton;
  loginNameEditBox!: EditBox;

  protected override onLoad(): void {
    this.startBtn.setOnClick(this.create, this);
    this.randBtn.setOnClick(this.askForName, this);
    this.listen(GameEvent.CREATE_RAND_NAME, this.onName);
    // Sending the name doesn't close the view; only a successful login does.
    this.listen(GameEvent.LOGIN_SUCCESS, this.close);
    this.askForName();
  }

  private askForName(): void {
    Login255.sendRandomName(SEX);
  }
  private onName(name: string): void {
    // An empty suggestion leaves what is in the box.
    if (!name) return;
    Logger.log(`name == ${name}`);
    this.loginNameEditBox.string = name;
  }

  private create(): void {
    const name = this.loginNameEditBox.string;
    if (!name) return App.showTip('名字不能为空');
    Login255.sendCreateRole(name.trim(), SEX, JOB, ICON);
  }
}

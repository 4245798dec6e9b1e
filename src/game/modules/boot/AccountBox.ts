/*
 * Asks for an account name and password, starting with the stored Guid as the name. The button and
 * the entered event of both fields lead to the same method, which hands the name to whoever has
 * set onEnter.
 */
import { AppConfig } from '../../../AppConfig';
import type { EditBox } from '../../../engine/components/EditBox';
import { Component } from '../../../engine/node/Component';
import { Store } from '../../../manager/settings/Store';
import type { UIButton } from '../../component/buttons/UIButton';

/** Where test accounts name themselves. Builds with a channel of their own don't show it. */
export class AccountBox extends Component {
  account!: EditBox;
  password!: EditBox;
  enterBtn!: UIButton;
  onEnter: ((account: string) => void) | null = null;

  protected override onLoad(): void {
    this.account.string = String(Store.getItem('Guid'));
    this.enterBtn.setOnClick(this.enter, this);
    for (const field of [this.account, this.password]) field.node.on('entered', this.enter, this);
  }

  /**
   * The password travels through AppConfig and not through onEnter, so it is stored before the
   * callback runs. A name of nothing but spaces is trimmed away and goes no further.
   */
  private enter(): void {
    const account = this.account.string.trim();
    AppConfig.password = this.password.string;
    if (account) this.onEnter?.(account);
  }
}

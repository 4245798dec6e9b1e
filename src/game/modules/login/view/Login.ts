import { Component } from '../../../../engine/node/Component';
import type { UIButton } from '../../../component/buttons/UIButton';

/** The door of builds for one platform. It answers touches, and leads nowhere yet. */
export class Login extends Component {
  loginBtn!: UIButton;
  registerBtn!: UIButton;

  protected override start(): void {
    for (const button of [this.loginBtn, this.registerBtn]) button.setOnClick(() => {});
  }
}

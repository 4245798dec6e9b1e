/*
 * Handles taps on links in texts. The two links to legal texts only emit an event with the type of
 * text, which Loading passes on to the dialog; the third opens a web address.
 */
import { App } from '../../../../App';
import { LoginEvent } from '../../../../config/LoginEvent';
import { Component } from '../../../../engine/node/Component';
import { PlatFormUtils } from '../../../../platform/PlatFormUtils';

const FILING_REGISTRY = 'https://beian.miit.gov.cn/';

/** What the links in the texts of the login screen do. */
export class AgreeClickCtrl extends Component {
  /**
   * These are the names of the methods below, so renaming one means changing both.
   */
  static readonly links = ['clickUser', 'handlerPrivacy', 'clickBeianHyperlink'];

  clickUser(): void {
    App.EventManager.emitEvent(LoginEvent.OPEN_PRIVACY_POLICY_URL_VIEW, 'user');
  }
  handlerPrivacy(): void {
    App.EventManager.emitEvent(LoginEvent.OPEN_PRIVACY_POLICY_URL_VIEW, 'privacy');
  }
  clickBeianHyperlink(_touch: unknown, address: string): void {
    PlatFormUtils.openUrl(address || FILING_REGISTRY);
  }
}

/*
 * Starts, logs in, takes payments and reports the role through named calls to the phone. The ends
 * of start and login come back as separate payloads, and only a status of 'ok' carries either of
 * them further. A successful login goes on to the server's check. Entering the game stores the
 * role, which later payments name as the buyer.
 */
import { App } from '../App';
import { NativeSdk } from './NativeSdk';
import { readReport } from './native';
import { type ReportData, ReportType } from './Sdk';

/** What the shop hands over, and what a server may have added to it. */
interface Order {
  readonly id?: number;
  readonly name?: string;
  readonly rmb?: number;
  readonly cpOrderId?: string;
  readonly callbackUrl?: string;
}

/** The phone builds of the second store. */
export class GoogleSDK extends NativeSdk {
  override readonly SdkName = 'GoogleSDK';
  private role: ReportData | null = null;

  override initSDK(onDone: () => void): void {
    this.onInit = onDone;
    this.call('s_platformLaunchBegin');
  }
  platformLaunchEnd(payload: string): void {
    // Any other status leaves `onInit` uncalled, so the start doesn't go on.
    if (readReport(payload).status === 'ok') this.onInit?.();
  }

  override sdkLogin(): void {
    this.call('s_platformLogin');
  }
  platformLoginEnd(payload: string): void {
    // The whole payload is handed on, since the server's check reads the account from it again.
    if (readReport(payload).status === 'ok') return this.requestServerVerify(payload);
    console.error('SDK登录失败');
    this.tellFailure();
  }
  override requestServerVerify(reply = ''): void {
    const account = readReport(reply);
    App.SdkManger.channelIdentity = 'google';
    this.verify(account.uid, account);
  }

  override sdkPay({ id, name, rmb, cpOrderId = '', callbackUrl = '' }: Order): void {
    // Before the first report of entering the game there is no role: the order then goes out with
    // empty names and server 0.
    const { roleId = '', roleName = '', serverId = 0, serverName = '' } = this.role ?? {};
    this.call('s_chargeBegin', {
      amount: rmb ?? 0,
      role_id: roleId,
      role_name: roleName,
      server_id: serverId,
      server_name: serverName,
      ext: '',
      goods_id: id ?? 0,
      goods_desc: name ?? '',
      cp_order_id: cpOrderId,
      callback_url: callbackUrl,
    });
  }

  override report(type: ReportType, role: ReportData): void {
    // Leaves before the role is stored, so payments name the role that last entered the game.
    if (type !== ReportType.EnterGame) return;
    this.role = role;
    const { roleId, roleName, serverId, serverName } = role;
    this.call('s_gameUploadIntoGame', {
      role_id: roleId,
      role_name: roleName,
      server_id: serverId,
      server_name: serverName,
    });
  }
}

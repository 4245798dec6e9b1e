/*
 * Passes mail keys, which the game holds as strings, through `Int64Utils` before they go out as
 * `ids`.
 */
import { gameProto } from '#proto';
import { Int64Utils } from '../../utils/Int64Utils';
import { protocol, send } from './BaseProtocol';

/** Mail. Each one goes by its key. */
export class Mail13 extends protocol(13, { received: '处理邮件基础消息', unhandled: '未处理的邮件子协议' }) {
  /**
   * Takes a single key although the field is `ids`; the other two methods expect a list.
   */
  static sendReadMail(key: string): void {
    send(gameProto.c_read_mail_1, { ids: Int64Utils.parseStruct(key) });
  }
  static sendDelMail(keys: readonly string[]): void {
    send(gameProto.c_del_mail_2, { ids: Int64Utils.parseStructs(keys) });
  }
  static sendGetMailItems(keys: readonly string[]): void {
    send(gameProto.c_get_mail_item_3, { ids: Int64Utils.parseStructs(keys) });
  }
}

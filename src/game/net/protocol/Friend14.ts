/*
 * Sends the requests of system 14 through static methods that return nothing, so a caller can't
 * read the outcome from the call.
 */
import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** Friends and the blacklist. */
export class Friend14 extends protocol(14, { received: '处理好友系统基础消息', unhandled: '未处理的好友子协议' }) {
  static sendAddSocial(aid: number, type: gameProto.SocialRelation): void {
    send(gameProto.c_add_social_1, { aid, type });
  }
  /**
   * Names the player alone: unlike the request that adds, it doesn't say which relation is to end.
   */
  static sendRemoveSocial(aid: number): void {
    send(gameProto.c_remove_social_2, { aid });
  }
  /** Accepts or refuses an application, or with `aid` 0 all of them. */
  static sendHandleSocial(aid: number, result: boolean): void {
    send(gameProto.c_handle_social_3, { aid, result });
  }
  static sendSearchOnlineActorByName(name: string): void {
    send(gameProto.c_search_online_actor_by_name_4, { name });
  }
  static sendRequestFriendList(): void {
    send(gameProto.c_friend_list_5, {}, { byItself: true });
  }
}

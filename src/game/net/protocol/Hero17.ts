/*
 * Sends the requests to switch to a hero or unlock one, each carrying just the hero's id, and
 * returns no result.
 */
import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** The heroes that a player can play. */
export class Hero17 extends protocol(17, { received: '处理英雄消息', unhandled: '未处理的英雄子协议' }) {
  static sendSwitchHero(hero_id: number): void {
    send(gameProto.c_switch_hero_1, { hero_id });
  }
  static sendUnlockHero(hero_id: number): void {
    send(gameProto.c_activity_hero_2, { hero_id });
  }
}

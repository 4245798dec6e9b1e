import { protocol } from './BaseProtocol';

/** Buffs of units. */
export class Buff3 extends protocol(3, { received: '处理buff消息', unhandled: '未处理的buff子协议' }) {}

import { protocol } from './BaseProtocol';

/** Entities that enter, change and leave the view. */
export class Observer16 extends protocol(16, { unhandled: '未处理的实体系统子协议' }) {}

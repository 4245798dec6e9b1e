import type { Component } from '../../engine/node/Component';
import type { Node } from '../../engine/node/Node';
import { Logger } from '../../framework/log/Logger';
import { RedPointManager } from './RedPointManager';

type Method = 'onLoad' | 'onDestroy';

/** Does something more after a life-cycle method of a component class. */
function after(prototype: object, method: Method, action: (component: Component) => void): void {
  const methods = prototype as Partial<Record<Method, (this: Component) => void>>;
  const own = Object.hasOwn(prototype, method) ? methods[method] : null;
  methods[method] = function () {
    own?.call(this);
    action(this);
  };
}

/** The node in this field is a red dot. */
export const RedPointNode =
  (id: string) =>
  (prototype: Component, field: string): void =>
    after(prototype, 'onLoad', (component) => {
      const node = (component as unknown as Record<string, Node | null | undefined>)[field];
      if (!node?.isValid) return;
      RedPointManager.instance.bindRedPointNode(id, node);
      Logger.log(`红点节点已自动绑定: ${id} -> ${node.name}`);
    });

/** Notes in the log when a screen with red dots begins and ends. */
export function RedPointSystem(type: abstract new () => Component): void {
  after(type.prototype, 'onLoad', () => Logger.log(`${type.name} 红点系统已初始化`));
  after(type.prototype, 'onDestroy', () => Logger.log(`${type.name} 红点系统已清理`));
}

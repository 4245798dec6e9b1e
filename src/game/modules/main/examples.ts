import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { assets } from '../../../engine/assets/Assets';
import { instantiate } from '../../../engine/prefab/prefab';
import { stopTweens } from '../../../engine/tween/Tween';
import { exampleRewards } from '../commonComp/examples';
import { NoticeStack } from './view/top/NoticeStack';

const SETTLED = 1.2;

/** The hero is nearly dead, has found something, and has just become stronger. */
async function showNews(): Promise<void> {
  const top = App.gameScene!.topUILayer.addChild(instantiate(await assets.load('prefab', ViewId.TIPSUI)));
  // What the login brings isn't news: they would wait for three seconds.
  const stacks = top.getComponentsInChildren(NoticeStack);
  for (const stack of stacks) Object.assign(stack, { initPlayer: true });
  App.acModel!.setPropValue(Prop.CREATURE_HP, App.acModel!.maxHp / 10);
  App.EventManager.emitEvent(GameEvent.MainUI_Update);
  for (const item of exampleRewards(60, 12_000)) App.EventManager.emitEvent(GameEvent.ITEM_ADD, item, 0);
  for (const property of [Prop.CREATURE_ATTACK, Prop.CREATURE_DEFENCE])
    App.EventManager.emitEvent(GameEvent.MY_ACMODEL_PROP, property, '0', 1280, false);
  // They stay for the picture.
  stacks[0]!.scheduleOnce(() => stacks.forEach(({ node }) => node.children.forEach(stopTweens)), SETTLED);
}

export const examples: Examples = {
  [ViewId.TIPSUI]: () => {
    void showNews();
    return null;
  },
};

/*
 * Stages a guide step for display: the overlay goes into the scene's container for tips and is
 * handed to the guide manager, then a window is opened and the guide starts once a window has been
 * shown.
 */
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_GuideEx } from '../../../config/newCfg/core/CFG_GuideEx';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { assets } from '../../../engine/assets/Assets';
import { instantiate } from '../../../engine/prefab/prefab';
import { GuideMgr } from './model/GuideMgr';
import { GuideCom } from './view/GuideCom';

const FIRST_DRAW = 5;

/** It points at a button of a window. */
async function showGuide(): Promise<void> {
  const overlay = instantiate(await assets.load('prefab', ViewId.GUIDE_COM));
  App.gameScene!.tipsContiner!.addChild(overlay);
  GuideMgr.instance.setGuideCom(overlay.getComponent(GuideCom)!);
  const begin = (): void => {
    // The listener is registered with itself as its target, so this removes it and later windows
    // do not start the guide again.
    App.EventManager.targetOff(begin);
    GuideMgr.instance.startGuide(CFG_GuideEx.getStep(FIRST_DRAW, 1)!);
  };
  // Listening has to begin before the window is opened, or its event could be missed.
  App.EventManager.addEventListener(GameEvent.VIEW_SHOW, begin, begin);
  App.ViewManager.show(ViewId.SKILL_DRAW, [0]);
}

export const examples: Examples = {
  [ViewId.GUIDE_COM]: () => {
    void showGuide();
    return null;
  },
};

/*
 * Joins the team feature to a bare property model of the player and changes his properties one by
 * one, to see which calls reach TeamManager and the mocked managers. The properties stand in a
 * fixed order: health without a team, joining, health within the team, leaving.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../config/ViewConst';
import type { UserController } from '../../../manager/Player';
import { ActorPropertyModel } from '../../data/ActorPropertyModel';
import { join } from '../../Feature';
import { shell } from '../../shell';
import { TeamManager } from './model/TeamManager';
import { team } from './team';

test('the team follows his health, and is forgotten when he leaves it', () => {
  const own = new ActorPropertyModel();
  own.setHandler('7');
  const [closeByUri, followQueue] = [vi.fn(), vi.fn()];
  join([shell, team]);
  App.register({
    UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: own }) } }) as unknown as UserController,
    ChatManager: () => ({ clearChatDataByChannel: () => {} }) as never,
    SpacetimeRiftMgr: () => ({ followQueue }) as never,
    ViewManager: () => ({ closeByUri, hasBaseViewOpen: () => false }) as never,
  });
  const updateMyHp = vi.spyOn(TeamManager.instance, 'updateMyHp');
  const resetData = vi.spyOn(TeamManager.instance, 'resetData');
  const change = (id: number, value: number): void => own.updateProperties(new Map([[id, value]]));
  own.setPropValue(Prop.CREATURE_MAXHP, 100);
  // He has no team yet, so this must not reach updateMyHp.
  change(Prop.CREATURE_HP, 50);
  change(Prop.TeamId, 7);
  // In floating point 29 / 100 * 100 gives 28.999999999999996, which Math.floor turns into 28, the
  // value expected below.
  change(Prop.CREATURE_HP, 29);
  expect([updateMyHp.mock.calls, resetData.mock.calls]).toEqual([[[28]], []]);
  // From 7 to 0 is what counts as leaving.
  change(Prop.TeamId, 0);
  expect(followQueue).toHaveBeenCalledOnce(); // it looks for nobody any more
  expect([resetData.mock.calls.length, closeByUri.mock.calls]).toEqual([1, [[ViewId.TEAM_CREATE_VIEW]]]);
});

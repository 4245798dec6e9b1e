/*
 * Exercises the bag-recycling choices and the rule for whose skill effects are shown, both on one
 * user record that lives as long as the module. The registered controller holds that record and a
 * main hero handle of '7', which the rule compares with a pet's owner. Misc15 is registered with
 * senders that do nothing, so nothing goes out through it.
 */
import { expect, test } from 'vitest';
import { App } from '../../App';
import type { UserController } from '../../manager/Player';
import { Store } from '../../manager/settings/Store';
import type { Unit } from '../unit/base/Unit';
import { VoHero } from '../unit/VoHero';
import { VoPet } from '../unit/VoPet';
import { UserInfo } from './UserInfo';

const ME = '7';
const user = new UserInfo();
App.register({
  Misc15: () => ({ sendSetting: () => {}, sendHangupData: () => {} }),
  UserController: () => ({ userInfo: user, heroInfo: { mainHeroHandle: ME } }) as unknown as UserController,
});

test('a new player keeps what is worth keeping, and recycles nothing by itself', () => {
  // The record reads its choices from the store, so this must be emptied before the first read can
  // show the defaults.
  Store.clear();
  const read = (): boolean[] => [
    user.bagRecyRetainHighScore,
    user.getBagRecyDefenceSuit(3),
    user.getBagRecyDefenceSuit(4),
    user.bagRecyAutoRecycle,
  ];
  expect(read()).toEqual([true, true, true, false]);
  user.bagRecyRetainHighScore = false;
  user.setBagRecyDefenceSuit(3, false);
  user.bagRecyAutoRecycle = true;
  expect(read()).toEqual([false, false, true, true]);
  // Suit 3 lies at the first key plus 2, and 1 there means "not retained": the stored flag is the
  // reverse of what the getter returns.
  expect(Store.getItemServer(Store.BAG_RECYLE_DEFENCE_SUIT_BEGIN + 2)).toBe(1);
});

test('the player who hides the effects of others still sees his own, those of his pets, and the monsters', () => {
  const pet = (belongPlayer: string): VoPet => Object.assign(new VoPet(), { belongPlayer });
  const unit = (data: VoPet | VoHero, kind = ''): Unit =>
    ({ data, isMainPlayer: () => kind === 'main', isMonster: () => kind === 'monster' }) as unknown as Unit;
  const shown = (): boolean[] =>
    [
      unit(new VoHero(), 'main'),
      unit(new VoHero(), 'monster'),
      unit(pet(ME)),
      unit(pet('8')),
      unit(new VoHero()),
      null,
    ].map((one) => user.isShowOtherEffect(one));
  user.unshowOtherSkillEffect = false;
  expect(shown()).toEqual([true, true, true, true, true, false]);
  user.unshowOtherSkillEffect = true;
  expect(shown()).toEqual([true, true, true, false, false, false]);
});

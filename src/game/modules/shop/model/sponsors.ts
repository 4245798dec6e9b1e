import { App } from '../../../../App';
import { CFG_Sponsor } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ownNumber } from '../../../../manager/ownNumber';
import { NumberUtils } from '../../../utils/NumberUtils';

/** Whether a privilege card is in force. They count from 0 here. */
export const isSponsorActive = (index: number): boolean => NumberUtils.getIdxState(ownNumber(Prop.SponsorFlag), index);

export const getActiveSponsorCount = (): number =>
  CFG_Sponsor.getList().filter(({ id }) => isSponsorActive(id - 1)).length;

/** Whether the player holds a card that he hasn't woken yet. */
export const isSponsorRedPoint = ({ id, consume }: CFG_Sponsor): boolean =>
  !!App.acModel && !isSponsorActive(id - 1) && GlobalFunc.checkIsEnough(consume)[0];
export const hasSponsorRedPoint = (): boolean => CFG_Sponsor.getList().some(isSponsorRedPoint);

/** Those that he has, that he could wake, or that are meant for somebody like him. */
export const listedSponsors = (): CFG_Sponsor[] =>
  CFG_Sponsor.getList().filter(
    ({ id, consume, conds }) =>
      isSponsorActive(id - 1) || GlobalFunc.checkIsEnough(consume)[0] || ConditionStd.checkAllMet(conds),
  );

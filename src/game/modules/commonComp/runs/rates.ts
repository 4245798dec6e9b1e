import { gameProto } from '#proto';
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { CFG_DressUp } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Client_Const as Id } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../config/ViewConst';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { Store } from '../../../../manager/settings/Store';
import { PrivilegeMgr } from '../../../data/PrivilegeMgr';

// How many times the usual reward a run brings, for as many times the day's time; and who lets his hero play by himself.

const { PT_AbyssAutoBattle } = gameProto.enum_def.PrivilegeType;

export type Rate = 1 | 2 | 3;
export const RATES: readonly Rate[] = [1, 2, 3];
/** What wakes the faster ones: the number of the privilege, the look that brings it, and what is said of it. */
const LOCKED = {
  2: { privilege: 9, item: Id.attach_rate_item_2, look: Id.attach_rate_dress_2, text: 'abyss_attach_tips3' },
  3: { privilege: 10, item: Id.attach_rate_item_3, look: Id.attach_rate_dress_3, text: 'abyss_attach_tips4' },
} as const;

const key = (): string => `ABYSS_HANG_SETTLE_RATE${AppConfig.openId}${AppConfig.serverID}`;
/** As the player has left it, on this device. */
export function storedRate(): Rate {
  const stored = Number.parseInt(String(Store.getItem(key())), 10);
  return RATES.find((rate) => rate === stored) ?? 1;
}
export const storeRate = (rate: Rate): void => Store.setItem(key(), rate);

export const isRateOpen = (rate: Rate): boolean =>
  rate === 1 || PrivilegeMgr.instance.getPrivilegeIdIsActive(LOCKED[rate].privilege);

export const canHost = (): boolean => !!PrivilegeMgr.instance.getPrivilegeParamsByType(PT_AbyssAutoBattle);

type Offered = Id.attach_rate_item_2 | Id.attach_rate_item_3 | Id.attach_autoAttack_item;

function offer(constant: Offered, text: string, fun: () => void): void {
  const { id = 0, type = Prop.Item } = CFG_ClientEx.getValue(constant) ?? {};
  const item = GlobalFunc.parseItem(id, type, 1);
  if (!item) return;
  const content = App.getLanCustom(text, [item.getName()]);
  App.ViewManager.show(ViewId.ACTIVE_TIPS_VIEW, { item, content, obj: App, fun });
}
export function offerRate(rate: 2 | 3): void {
  const { item, look, text } = LOCKED[rate];
  offer(item, text, () => {
    const row = CFG_DressUp.getOrNull(CFG_ClientEx.getValue(look) ?? 0);
    // The screen has a page for each kind.
    if (row) CFGFunction.openView(FuncId.DressUp, [row.type - 1, row.id]);
  });
}
export const offerHosting = (): void =>
  offer(Id.attach_autoAttack_item, 'abyss_attach_tips2', () => CFGFunction.openView(FuncId.MonthlyCard));

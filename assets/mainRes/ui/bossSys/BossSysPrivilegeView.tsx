/*
 * Shows two soul card privileges side by side, each with a picture, its benefits and either an
 * offer or a stamp. BossSysPrivilegeView holds the two panels, BossSysPrivilegeItem fills one, and
 * BossTipsItem fills a line of its list.
 */
import { Button, Cost, Dialog, List, Panel, Picture, Rich, Stamp } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { BossSysPrivilegeItem } from '#src/game/modules/bossSys/view/BossSysPrivilegeItem';
import { BossSysPrivilegeView } from '#src/game/modules/bossSys/view/BossSysPrivilegeView';
import { BossTipsItem } from '#src/game/modules/bossSys/view/BossTipsItem';

const $ = slots(BossSysPrivilegeView);
const item = slots(BossSysPrivilegeItem);
const tips = slots(BossTipsItem);

/**
 * Makes a new prefab per call, since the icon is fixed in the cell and BossTipsItem only gets the
 * label. Offer calls it once for its list.
 */
const lineCell = (icon: string) =>
  prefab(
    <node name="line" size={[312, 32]}>
      <BossTipsItem />
      <Picture frame={icon} size={[16, 16]} x={-146} />
      <Rich look="small" color="name" x={-130} anchor={[0, 0.5]} maxWidth={286} slot={tips.lab} />
    </node>,
    BossTipsItem,
  );

interface OfferProperties {
  readonly icon: string;
  /**
   * Frame name used as it is, while icon is completed with the image/moduleIcon/ folder.
   */
  readonly mark: string;
  readonly x: number;
  readonly slot: SlotsOf<BossSysPrivilegeItem>;
}
/**
 * Three lines fill the list exactly: 3 * 32 + 2 * 2 = 100. The offer and the stamp lie on nearly
 * the same spot, so the item should show one at a time.
 */
const Offer = ({ icon, mark, x, slot }: OfferProperties) => (
  <Panel kind="card" size={[346, 350]} x={x} y={-30}>
    <BossSysPrivilegeItem slot={slot} />
    <Picture frame="lamp-glow" size={[230, 230]} y={92} opacity={150} />
    <Picture frame={`image/moduleIcon/${icon}`} size={[96, 96]} y={92} />
    <List cell={lineCell(mark)} gap={2} size={[312, 100]} y={-18} slot={item.lines} />
    <node name="offer" y={-128} slot={item.offer}>
      <Cost x={-40} slot={item.cost} />
      <Button kind="gold" label="激活" size={[150, 54]} x={82} slot={item.btn} />
    </node>
    <Stamp text="已激活" kind="active" y={-126} nodeSlot={item.active} />
  </Panel>
);

/**
 * The panels are 346 wide and 360 apart, which leaves 14 between them.
 */
export default prefab(
  <node name="BossSysPrivilegeView" size={[1366, 768]}>
    <BossSysPrivilegeView />
    <Dialog title="魂卡首领特权" size={[760, 456]} closes>
      <Offer icon="icon_soul_claim" mark="radio-on" x={-180} slot={$.panels[0]} />
      <Offer icon="icon_soul_return" mark="state-smooth" x={180} slot={$.panels[1]} />
    </Dialog>
  </node>,
);

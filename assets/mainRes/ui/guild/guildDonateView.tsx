/*
 * Lays out three donation cards side by side, from the low to the high tier. A card shows its
 * chest, what is left and its awards, and has several buttons for the different states. The cards
 * share the slots in `card`, while `slot` says which entry of `donateItems` gets the component.
 */
import { AdButton, Button, CostButton, Dialog, List, PathPicture, Picture, type Place, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { DonateDescItem } from '#src/game/modules/guild/view/DonateDescItem';
import { GuildDonateItem } from '#src/game/modules/guild/view/GuildDonateItem';
import { GuildDonateView } from '#src/game/modules/guild/view/GuildDonateView';

const $ = slots(GuildDonateView);
const card = slots(GuildDonateItem);
const line = slots(DonateDescItem);
const SIZE = [292, 470] as const;
/**
 * Three awards fill the list exactly: 3 * 40 + 2 * 4 = 128.
 */
const LINE = [262, 40] as const;

const award = prefab(
  <Picture name="award" frame="row" size={LINE}>
    <DonateDescItem />
    <PathPicture size={[28, 28]} x={-108} slot={line.icon} />
    <Text x={-84} anchor={[0, 0.5]} slot={line.nameLab} />
    <Text color="gain" x={118} anchor={[1, 0.5]} slot={line.countLab} />
  </Picture>,
  DonateDescItem,
);

/**
 * The four buttons lie on the same spot at y -182, so they cover one another unless a single one
 * is shown. `place` is spread after `size`, so a size given by the caller wins.
 */
const Card = ({
  title,
  slot,
  ...place
}: Place & { readonly title: string; readonly slot: SlotsOf<GuildDonateItem> }) => (
  <Picture frame="panel-card" size={SIZE} {...place} slot={card.frame}>
    <GuildDonateItem slot={slot} />
    <node name="light" y={103} slot={card.light}>
      <Picture frame="lamp-glow" size={[270, 240]} />
    </node>
    <Picture frame="lamp-rays" size={[284, 284]} y={103} opacity={100} />
    <Text text={title} look="title" y={201} />
    <PathPicture name="chest" size={[130, 130]} y={103} slot={card.chest} />
    <Rich look="small" y={20} slot={card.leftLab} />
    <List cell={award} size={[LINE[0], 128]} gap={4} y={-66} slot={card.awards} />
    <Button kind="gold" label="免费" size={[228, 56]} y={-182} slot={card.btnFree} />
    <CostButton kind="plain" label="捐献" size={[228, 76]} y={-182} slot={card.btnDonate} />
    <AdButton kind="gold" size={[228, 56]} y={-182} slot={card.btnAd} />
    <Button kind="off" label="已捐献" size={[228, 56]} y={-182} nodeSlot={card.done} />
  </Picture>
);

/**
 * The index ties the title to its donate item, so the order of the titles counts. It also gives x
 * as -297, 0 and 297, which leaves 5 between cards 292 wide.
 */
export default prefab(
  <node name="guildDonateView" size={[1366, 768]}>
    <GuildDonateView />
    <Dialog size={[920, 584]} title="公会许愿" y={14}>
      {['初级捐献', '中级捐献', '高级捐献'].map((title, i) => (
        <Card title={title} x={(i - 1) * 297} y={-18} slot={$.donateItems[i]!} />
      ))}
    </Dialog>
  </node>,
);

/*
 * Lays out the guild's bargain: who cut the price and by how much at the left, the seller and gift
 * in the middle, the goods, prices and buttons at the right. The two lists get their row prefabs
 * from this module, and each row binds its parts through its own slots, apart from those of the
 * page. Currency icons are bound by index: 0 for the total cut, 1 for the full price, 2 for the
 * present price.
 */
import { Button, Divider, Heading, ItemCell, List, Panel, PathPicture, Picture, Rich, Stage, Text, Window } from '#kit';
import { RichText } from '#src/engine/components/RichText';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { BargainDetailItem } from '#src/game/modules/guild/view/BargainDetailItem';
import { BargainShowItem } from '#src/game/modules/guild/view/BargainShowItem';
import { GuildBargainView } from '#src/game/modules/guild/view/GuildBargainView';

const $ = slots(GuildBargainView);
const row = slots(BargainDetailItem);
const thing = slots(BargainShowItem);
/**
 * The countdown is bound in two steps: its text goes into the `lab` of CustomTimeLab, and that
 * component goes into `$.time`.
 */
const time = slots(CustomTimeLab);
const LEFT = [0, 0.5] as const;
/**
 * With this anchor x is the right edge, so a longer number grows to the left and its end stays
 * put.
 */
const RIGHT = [1, 0.5] as const;
const ROW = [348, 56] as const;

/**
 * Medal and place number share x -146. The amount ends at 162 and is at most 44 wide, so it starts
 * at 118 at the earliest, just where the icon ends (106 + 24 / 2). A wider limit would run into
 * the icon.
 */
const cut = prefab(
  <node name="bargainDetailItem" size={ROW}>
    <BargainDetailItem />
    <Picture frame="row" size={ROW} />
    <Picture name="medal" size={[36, 40]} x={-146} slot={row.medal} />
    <Picture name="place" frame="badge-plate" size={[36, 30]} x={-146}>
      <Text look="small" color="name" slot={row.placeLab} />
    </Picture>
    <Text color="name" x={-114} anchor={LEFT} maxWidth={156} slot={row.nameLab} />
    <Text text="砍价" look="small" color="note" x={70} />
    <PathPicture name="icon" size={[24, 24]} x={106} slot={row.icon} />
    <Text color="gain" x={162} anchor={RIGHT} maxWidth={44} slot={row.moneyLab} />
  </node>,
  BargainDetailItem,
);

/**
 * The item fills the top 86 of the 112, from 56 down to -30, and the count stands below it. The
 * list is 112 high as well, which fits its single row.
 */
const shown = prefab(
  <node name="bargainShowItem" size={[86, 112]}>
    <BargainShowItem />
    <ItemCell size={86} y={13} slot={thing.item} />
    <Text look="field" color="name" y={-43} slot={thing.countLab} />
  </node>,
  BargainShowItem,
);

/**
 * The side panels end at -281 and begin at 245, and the stage stands midway between them, at -18.
 * The stroke starts at -112 and is 80 wide, so it crosses the icon and the start of the full
 * price. The buy button and the "bought" plate lie on the same spot at y -190.
 */
export default prefab(
  <Window name="guildBargainView" money={[$.money[0], $.money[1], $.money[2]]}>
    <GuildBargainView />
    <Stage x={-18} y={-200} width={0}>
      <node name="seller" x={-86} y={-60} scale={2.3} slot={$.seller} />
      <PathPicture name="gift" size={[190, 190]} x={146} y={10} slot={$.gift} />
      <Picture name="speech" frame="speech" size={[220, 56]} x={-102} y={364} nodeSlot={$.speech}>
        <Text look="toast" color="paper" y={4} slot={$.speechLab} />
      </Picture>
    </Stage>
    <Panel kind="window" size={[376, 644]} x={-469} y={-39}>
      <Heading text="砍价明细" x={-172} y={287} />
      <Rich x={-166} y={238} anchor={LEFT} slot={$.headLab} />
      <PathPicture size={[26, 26]} x={106} y={238} slot={$.icons[0]} />
      <Text look="toast" color="level" x={170} y={238} anchor={RIGHT} slot={$.totalLab} />
      <Divider width={348} y={211} />
      <List cell={cut} size={[348, 500]} y={-52} gap={6} empty="第一刀留给你" slot={$.cuts} />
    </Panel>
    <Panel kind="window" size={[412, 644]} x={451} y={-39}>
      <Heading text="价格公示" x={-190} y={287} />
      <Text text="原价" color="note" x={-168} y={233} anchor={LEFT} />
      <PathPicture size={[26, 26]} x={-92} y={233} slot={$.icons[1]} />
      <Text color="note" x={-74} y={233} anchor={LEFT} slot={$.fullLab} />
      <Picture
        name="stroke"
        frame="bar-exp"
        size={[80, 3]}
        x={-112}
        y={233}
        anchor={LEFT}
        tint={0xfb5762}
        nodeSlot={$.stroke}
      />
      <PathPicture size={[70, 70]} x={-90} y={160} slot={$.icons[2]} />
      <Text look="sum" color="gain" x={-40} y={160} anchor={LEFT} maxWidth={210} slot={$.priceLab} />
      <Divider width={370} y={93} />
      <List cell={shown} size={[372, 112]} rows={1} gap={8} y={14} slot={$.things} />
      <node name="time" y={-128} color={0xffffff}>
        <RichText size={20} align="center" slot={time.lab} />
        <CustomTimeLab slot={$.time} />
      </node>
      <Button kind="gold" size={[374, 68]} y={-190} slot={$.actBtn} labelSlot={$.actLab} />
      <Picture name="bought" frame="toast" size={[340, 48]} y={-190} nodeSlot={$.bought}>
        <Text text="已购买" look="title" color="name" />
      </Picture>
      <Button size={[374, 54]} y={-268} slot={$.callBtn} labelSlot={$.callLab}>
        <Picture frame="func-chat" size={[28, 28]} x={-78} />
      </Button>
    </Panel>
  </Window>,
);

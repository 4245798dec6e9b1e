import { Button, Divider, ItemCell, LOOKS, Panel, Picture, type Place, Rich, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { ShopMonthlyCardItem } from '#src/game/modules/shop/view/ShopMonthlyCardItem';
import { ShopMonthlyCardPage } from '#src/game/modules/shop/view/ShopMonthlyCardPage';

const $ = slots(ShopMonthlyCardPage);
const card = slots(ShopMonthlyCardItem);
const SIZE = [562, 644] as const;

interface CardProperties extends Omit<Place, 'size' | 'nodeSlot'> {
  readonly title: string;
  readonly picture: string;
  readonly tint: number;
  readonly slot: SlotsOf<ShopMonthlyCardItem>;
}

const Rewards = ({ title, x, cells }: { title: string; x: number; cells: readonly SlotsOf<never>[] }) => (
  <node name="rewards" x={x}>
    <Text text={title} look="heading" color="heading" y={-11} anchor={[0, 0.5]} />
    {cells.map((cell, i) => (
      <ItemCell size={80} x={41 + i * 90} y={-82} slot={cell as never} />
    ))}
  </node>
);

const MonthCard = ({ title, picture, tint, slot, ...place }: CardProperties) => (
  <node {...place}>
    <ShopMonthlyCardItem slot={slot} />
    <node name="card" slot={card.nodeCard}>
      <Picture frame="card-face" size={SIZE} />
      <Picture frame="card-rim" size={SIZE} tint={tint} />
      <Picture frame="lamp-rays" size={[360, 360]} x={-140} y={166} opacity={150} />
      <Picture frame="lamp-glow" size={[330, 330]} x={-140} y={156} opacity={150} />
      <Picture frame="pedestal" size={[194, 58]} x={-138} y={64} />
      <Picture frame={picture} size={[176, 176]} x={-138} y={158} />
      <node name="title" x={16} y={266} anchor={[0, 0.5]} color={tint}>
        <Label string={title} style={{ ...LOOKS.windowTitle, gradient: undefined }} />
      </node>
      <Panel kind="well" size={[114, 36]} x={196} y={266} nodeSlot={card.nodeTime}>
        <Text color="gain" slot={card.labTime} />
      </Panel>
      {[0, 1, 2].map((i) => (
        <node y={204 - i * 46}>
          <Picture frame="mark-check" size={[26, 22]} x={26} />
          <Rich color="name" x={50} anchor={[0, 0.5]} slot={card.privileges[i]!} />
        </node>
      ))}
      <Divider width={500} y={18} />
      <Rewards title="购买立得" x={-248} cells={[0, 1].map((i) => card.onceRewards[i] as never)} />
      <Rewards title="每日获得" x={20} cells={[0, 1].map((i) => card.dailyRewards[i] as never)} />
      <Divider width={500} y={-156} />
      <Button size={[300, 68]} y={-234} slot={card.buyBtn} labelSlot={card.priceLab} />
      <Button kind="gold" label="领取" size={[300, 68]} y={-234} slot={card.getBtn}>
        <Picture name="dot" frame="red-dot" x={145} y={29} />
      </Button>
      <Button kind="off" label="今日已领取" size={[300, 68]} y={-234} slot={card.claimedBtn} />
    </node>
  </node>
);

export default prefab(
  <node name="shopMonthlyCardPage">
    <ShopMonthlyCardPage />
    <MonthCard title="月卡" picture="image/large/lantern" tint={0xca80ee} x={-202} y={-40} slot={$.cards[0]!} />
    <MonthCard title="永久卡" picture="image/large/lamp" tint={0xfe7d23} x={378} y={-40} slot={$.cards[1]!} />
  </node>,
);

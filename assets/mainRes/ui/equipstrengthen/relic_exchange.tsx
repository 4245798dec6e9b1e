/*
 * Lays out the page that swaps the blessing levels of two relics for coins. Two stands on the left
 * hold the chosen relics, each with its add hint and level step, and the window on the right lists
 * the relics to pick from. `RelicExchangePanel` gets every changing part through slots, the stands
 * by index.
 */
import { Button, Empty, LevelStep, List, Panel, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { RelicExchangePanel } from '#src/game/modules/equipment/upgrade/RelicExchangePanel';
import { BigPiece, INSIDE, PANEL } from './parts';
import { relicCell } from './relics';

const $ = slots(RelicExchangePanel);

/**
 * The stands are at x -330 and 40, so their middle is (-330 + 40) / 2 = -145. The refresh sign,
 * the description, the offer and the note share that x, and all of them have to move if a stand
 * does.
 */
export default prefab(
  <node name="relic_exchange">
    <RelicExchangePanel />
    {[0, 1].map((i) => (
      <node x={i ? 40 : -330} y={40}>
        <BigPiece size={180} stand={250} slot={$.places[i]} />
        <Picture frame="button-add" size={[56, 56]} nodeSlot={$.hints[i]} />
        <LevelStep size={32} y={-186} slot={$.levels[i]} />
      </node>
    ))}
    <Picture frame="func-refresh" size={[64, 64]} x={-145} y={40} />
    <Text look="body" color="name" x={-145} y={-214} slot={$.descLab} />
    <node name="offer" x={-145} y={-232} slot={$.offer}>
      <Picture frame="currency-coin" size={[36, 36]} x={-30} y={48} />
      <Text color="name" x={-6} y={48} anchor={[0, 0.5]} slot={$.priceLab} />
      <Button name="btn" kind="gold" label="转移" size={[260, 60]} y={-10} slot={$.btn} />
    </node>
    <Text text="消耗金币，可交换2个遗物的祝福等级。" look="small" color="note" x={-145} y={-338} />
    <Panel kind="window" size={PANEL.size} x={PANEL.x} y={PANEL.y}>
      <Text look="heading" color="heading" x={-INSIDE / 2} y={262} anchor={[0, 0.5]} slot={$.titleLab} />
      <List
        size={[INSIDE, 500]}
        y={-14}
        columns={4}
        gap={20}
        settings={{ paddingLeft: 8 }}
        cell={relicCell}
        slot={$.list}
      />
      <Empty text="击杀BOSS可获得大量遗物" nodeSlot={$.empty} />
    </Panel>
  </node>,
);

/*
 * Lays out the page that refines a weapon by melting others. As on the star page, a prompt and the
 * details take turns in one area. The details show the level, a bar of experience, the attributes
 * and the action, and the window below holds the weapons to be consumed with a drop-down for their
 * quality.
 */
import { ActionRow, DropDown, growthRow, List, Panel, Picture, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { WeaponRefinePanel } from '#src/game/modules/equipment/upgrade/WeaponRefinePanel';
import { Materials } from './materials';
import { BigPiece, INSIDE, Sheet } from './parts';
import { Change, prompting } from './target';

const $ = slots(WeaponRefinePanel);

/**
 * The bar starts with a fill of 0, so it stays empty until the panel sets it. The drop-down opens
 * upward because it stands at -280 + 46 = -234, which leaves only 150 down to the edge of a screen
 * 768 high.
 */
export default prefab(
  <node name="weapon_refine">
    <WeaponRefinePanel />
    {prompting($, '请选择需要精炼的武器', '消耗多余的武器，\n可提升其他武器的精炼等级。')}
    <node name="details" slot={$.details}>
      <BigPiece size={240} stand={330} x={-147} y={44} slot={$.stage} />
      <Change slot={$.btnChange} />
      <Sheet title="武器精炼">
        <Rich look="itemName" outline={[1, 0]} color="name" y={200} slot={$.levelLab} />
        <Picture frame="bar-exp-track" size={[INSIDE, 18]} y={160}>
          <Picture frame="bar-exp" size={[INSIDE, 18]} fill={0} slot={$.bar} />
        </Picture>
        <Rich look="small" outline={[1, 0]} color="name" y={134} slot={$.expLab} />
        <List size={[INSIDE, 260]} y={-30} cell={growthRow} slot={$.attrs} />
        <ActionRow label="熔炼" prices={0} width={INSIDE} y={-256} slot={$.action} />
      </Sheet>
      <Panel kind="window" size={[672, 160]} x={-145} y={-280} nodeSlot={$.feeding}>
        <Text text="选择吞噬的武器：" look="heading" color="name" x={-316} y={46} anchor={[0, 0.5]} />
        <Materials size={[640, 84]} columns={7} y={-28} slot={$.materials} />
        <DropDown width={190} x={224} y={46} rows={6} upward slot={$.quality} />
      </Panel>
    </node>
  </node>,
);

/*
 * Lays out the page that raises a weapon's stars by consuming the same weapon. The prompt stands
 * in until a weapon is chosen; then the details show the piece, its stars, what they give, the
 * awakening skill and the window of materials with its count and quick selection.
 */
import { ActionRow, Button, Heading, List, Panel, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { WeaponStarPanel } from '#src/game/modules/equipment/upgrade/WeaponStarPanel';
import { Materials } from './materials';
import { BigPiece, INSIDE, Sheet } from './parts';
import { Awakening, StarStrip, starRow } from './stars';
import { Change, prompting } from './target';

const $ = slots(WeaponStarPanel);

/**
 * The sheet is stacked tightly: the list runs from 216 to -84, the heading stands at -108 and the
 * skill row runs from -132 to -204, just above the action. Making one part taller means moving
 * those below it.
 */
export default prefab(
  <node name="weapon_star">
    <WeaponStarPanel />
    {prompting($, '请选择需要升星的武器', '利用相同武器，可以提升武器星级。')}
    <node name="details" slot={$.details}>
      <BigPiece size={240} stand={330} x={-147} y={44} slot={$.stage} />
      <Change slot={$.btnChange} />
      <Sheet>
        <StarStrip y={252} slot={$.stars} />
        <List size={[INSIDE, 300]} y={66} cell={starRow} slot={$.rows} />
        <Heading text="技能觉醒" width={260} x={-INSIDE / 2} y={-108} />
        <Awakening y={-168} slot={$.awakening} />
        <ActionRow label="升星" prices={0} width={INSIDE} y={-256} slot={$.action} />
      </Sheet>
      <Panel kind="window" size={[672, 160]} x={-145} y={-280} nodeSlot={$.feeding}>
        <Text text="需要升星材料：" look="heading" color="name" x={-316} y={46} anchor={[0, 0.5]} />
        <Text look="itemName" color="name" x={-178} y={46} anchor={[0, 0.5]} slot={$.countLab} />
        <Button name="btnQuick" label="自动选择" size={[130, 44]} x={256} y={46} slot={$.btnQuick} />
        <Materials size={[640, 84]} columns={7} y={-28} slot={$.materials} />
      </Panel>
    </node>
  </node>,
);

/*
 * Lays out the page that raises a soul card's stars by consuming cards of the same name. It has
 * two states in the same area: a prompt to pick a card, and the details of the picked one. The
 * details show the card, its stars and what they give, the cost, and below them the window where
 * materials are fed in.
 */
import { ActionRow, Button, List, Panel, Rich, Stage, Struck, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SoulCardStarPage } from '#src/game/modules/equipment/soulCard/SoulCardStarPage';
import { SoulCard } from './cards';
import { Materials } from './materials';
import { INSIDE, Sheet } from './parts';
import { StarStrip, starRow } from './stars';
import { Change, prompting } from './target';

const $ = slots(SoulCardStarPage);

/**
 * The prompt and the details are siblings and each brings its own `Sheet` at the same spot, so
 * only one of them may be active at a time. The card is wrapped in `Struck`, whose slot gives the
 * page the flash around it.
 */
export default prefab(
  <node name="soulCardStar">
    <SoulCardStarPage />
    {prompting($, '请选择需要升星的魂卡', '消耗同名魂卡 可以提升魂卡星级')}
    <node name="details" slot={$.details}>
      <Stage x={-147} y={-130} width={330} />
      <Struck size={300} x={-147} y={50} slot={$.flash}>
        <SoulCard scale={1.3} slot={$.card} />
      </Struck>
      <Change slot={$.btnChange} />
      <Sheet>
        <StarStrip isCounted y={252} slot={$.stars} />
        <List size={[INSIDE, 300]} y={60} cell={starRow} slot={$.rows} />
        <Text text="消耗同名魂卡 可以提升魂卡星级" look="small" color="note" y={-150} nodeSlot={$.hint} />
        <Rich look="body" color="name" x={INSIDE / 2} y={-198} anchor={[1, 0.5]} slot={$.rateLab} />
        <ActionRow label="升星" caption="升星消耗" isPriced width={INSIDE} y={-256} slot={$.action} />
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

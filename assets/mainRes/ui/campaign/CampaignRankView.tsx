/*
 * Shows the campaign's ranking: the winners at the left, a list of ranked players at the right and
 * the player's own row beneath it. The `row` function draws both kinds of row, once as the list's
 * cell and once placed straight into the dialog. The view also gets the hero prefab, while the
 * winners' places reach it as slots.
 */
import { Dialog, Divider, Head, List, Tab, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CampaignRankItem } from '#src/game/modules/campaign/view/CampaignRankItem';
import { CampaignRankView } from '#src/game/modules/campaign/view/CampaignRankView';
import { Row } from '../arena/Row';
import rankHero from '../arena/rankHeroItem';
import { Winners } from '../arena/winners';

const $ = slots(CampaignRankView);
const cell = slots(CampaignRankItem);
const ROW = [588, 56] as const;
const LEFT = [0, 0.5] as const;

/**
 * With a slot the row is the player's own: its component lands in that slot and the name takes
 * another colour. `holder` and `vacancy` lie over each other, one for a taken place and one for a
 * free one.
 */
const row = (slot?: typeof $.own) => (
  <node name="CampaignRankItem" size={ROW}>
    <CampaignRankItem slot={slot} />
    <Row size={ROW} slot={cell.bg} />
    <Text look="itemName" x={-246} slot={cell.rankLab} />
    <node name="holder" slot={cell.holder}>
      <Head size={50} x={-172} slot={cell.head} />
      <Text look="toast" color={slot ? 'name' : 'player'} x={-130} anchor={LEFT} maxWidth={250} slot={cell.nameLab} />
      <Text look="itemName" color="name" x={270} anchor={[1, 0.5]} slot={cell.scoreLab} />
    </node>
    <node name="vacancy" slot={cell.vacancy}>
      <Text text="虚位以待" look="small" color="note" x={-198} anchor={LEFT} />
      <Text look="small" color="note" x={270} anchor={[1, 0.5]} slot={cell.conditionLab} />
    </node>
  </node>
);
/**
 * No slot here: the list makes many copies of this row, and none of them belongs to a field of the
 * view.
 */
const rankCell = prefab(row(), CampaignRankItem);

/**
 * Six rows fill the list exactly: 6 * 56 + 5 * 4 = 356. The own row hangs below the divider,
 * outside the list, so it doesn't scroll.
 */
export default prefab(
  <node name="CampaignRankView" size={[1366, 768]}>
    <CampaignRankView rankHero={rankHero} />
    <Dialog title="排行榜" size={[1180, 664]} y={12} closes>
      <Winners placeSlots={$.places} />
      {['每日排名', '最终排名'].map((label, i) => (
        <Tab label={label} size={[140, 50]} x={44 + i * 144} y={240} slot={$.tabs[i]!} />
      ))}
      {['排名', '玩家信息', '积分'].map((text, i) => (
        <Text text={text} look="small" color="note" x={[22, 108, 514][i]!} y={194} />
      ))}
      <List cell={rankCell} gap={4} size={[588, 356]} x={268} y={0} thumb slot={$.list} />
      <Divider width={588} x={268} y={-194} />
      <node x={268} y={-246}>
        {row($.own)}
      </node>
    </Dialog>
  </node>,
);

/*
 * Shows the arena ladder: the winners on a podium at the left, the ranked list at the right, and
 * the player's own row below it. List cells and the own row come from the same function, so a
 * change to the row's layout shows in both. The view also receives the rankHero prefab for the
 * figures on the podium.
 */
import { Dialog, Divider, Head, List, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArenaRankItem } from '#src/game/modules/arena/view/ArenaRankItem';
import { ArenaRankView } from '#src/game/modules/arena/view/ArenaRankView';
import { Row } from './Row';
import rankHero from './rankHeroItem';
import { Winners } from './winners';

const $ = slots(ArenaRankView);
const cell = slots(ArenaRankItem);
const ROW = [588, 64] as const;

/**
 * Without a slot this is the body of a list cell; with one, the view can reach the ArenaRankItem
 * directly. The rank label at -246 lands on 22 once the row is placed at 268, right under its
 * heading.
 */
const row = (slot?: typeof $.own) => (
  <node name="ArenaRankItem" size={ROW}>
    <ArenaRankItem slot={slot} />
    <Row size={ROW} slot={cell.bg} />
    <Text look="itemName" x={-246} slot={cell.rankLab} />
    <Head size={58} level x={-172} slot={cell.head} />
    <Text look="toast" color="name" x={-126} anchor={[0, 0.5]} maxWidth={250} slot={cell.nameLab} />
    <Text look="itemName" color="level" x={262} anchor={[1, 0.5]} slot={cell.scoreLab} />
  </node>
);
const rankCell = prefab(row(), ArenaRankItem);

export default prefab(
  <node name="ArenaRankView" size={[1366, 768]}>
    <ArenaRankView rankHero={rankHero} />
    <Dialog title="排行榜" size={[1180, 664]} y={12}>
      <Winners placeSlots={$.places} />
      {['排名', '玩家信息', '积分'].map((text, i) => (
        <Text text={text} look="small" color="note" x={[22, 180, 508][i]!} y={250} />
      ))}
      <List cell={rankCell} size={[588, 414]} x={268} y={25} thumb slot={$.list} />
      <Divider width={588} x={268} y={-205} />
      <node x={268} y={-260}>
        {row($.own)}
      </node>
    </Dialog>
  </node>,
);

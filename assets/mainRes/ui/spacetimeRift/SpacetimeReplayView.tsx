/*
 * Puts a question to up to four players, each shown on a hero card, with a time bar and buttons to
 * refuse or accept. SpacetimeReplayView drives the shared parts, and a SpacetimeReplayItem on each
 * card fills that one. TouchBlock is there to keep touches from the views below.
 */
import { Bar, Button, FILL, HeroCard, Picture, Rich, Text } from '#kit';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HeroRoom } from '#src/game/modules/commonComp/heroes/HeroRoom';
import { SpacetimeReplayItem } from '#src/game/modules/spacetimeRift/view/SpacetimeReplayItem';
import { SpacetimeReplayView } from '#src/game/modules/spacetimeRift/view/SpacetimeReplayView';
import { FillWindow } from '#src/manager/views/FillWindow';

const $ = slots(SpacetimeReplayView);
const item = slots(SpacetimeReplayItem);

/**
 * The answer label has the same place as the `buttons` node, so one should replace the other.
 * Player nodes are named from 1 while their slots count from 0, so `player1` is `items[0]`.
 */
export default prefab(
  <node name="SpacetimeReplayView" size={[1366, 768]}>
    <SpacetimeReplayView />
    <Widget margins={FILL} />
    <TouchBlock />
    <Picture name="sky" frame="texture/ui/bigBg/bg_ysboss_big_001" size={[1366, 768]}>
      <FillWindow scales />
    </Picture>
    <Text look="windowTitle" color={0xffffff} y={310} slot={$.nameLab} />
    <node name="heads" y={40}>
      <HeroRoom left={130} right={130} aside={30} clips={['idle', 'idle2']} />
      {[0, 1, 2, 3].map((i) => (
        <node name={`player${i + 1}`} size={[272, 420]} x={(i - 1.5) * 300}>
          <SpacetimeReplayItem slot={$.items[i]!} />
          <HeroCard slot={item.card} />
        </node>
      ))}
    </node>
    <Rich look="toast" color="name" y={-214} slot={$.timeLab} />
    <Bar color="gold" width={618} y={-248} slot={$.bar} barSlot={$.barFill} />
    <node name="buttons" y={-310} slot={$.buttons}>
      <Button label="拒绝" size={[198, 56]} x={-123} slot={$.refuseBtn} />
      <Button kind="gold" label="接受" size={[198, 56]} x={123} slot={$.acceptBtn} />
    </node>
    <Text look="itemName" y={-310} slot={$.answerLab} />
  </node>,
);

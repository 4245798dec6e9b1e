/*
 * Lays out the dialog for opening boxes in three columns: five kinds of box to choose from, the
 * chosen box with its open button, and the rewards with the score bar and the claim button. Each
 * kind is a card with its own component and button. The view holds the five cards in `kinds` and
 * fills the other two columns itself.
 */
import { Bar, Button, Dialog, Heading, ItemCell, List, PathPicture, Picture, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CampaignOpenBoxItem } from '#src/game/modules/campaign/view/openBox/CampaignOpenBoxItem';
import { CampaignOpenBoxView } from '#src/game/modules/campaign/view/openBox/CampaignOpenBoxView';
import { bagItem } from '#src/game/modules/commonComp/cells/bagItem';

const $ = slots(CampaignOpenBoxView);
/**
 * Used anew in each of the five cards, since every card carries its own CampaignOpenBoxItem.
 */
const kind = slots(CampaignOpenBoxItem);
/**
 * Size of a card. The red dot is set 6 inside its upper right corner: 202 / 2 - 6 = 95 and 108 / 2
 * - 6 = 48.
 */
const KIND = [202, 108] as const;
/**
 * Centres of the three columns. The parts of the middle and right ones count from their column's
 * centre, so changing a number here moves the whole column.
 */
const [LEFT, MIDDLE, RIGHT] = [-428, -64, 364];
/**
 * Four of these with gaps of 8 take 4 * 76 + 3 * 8 = 328 of the list's 332; a larger cell would no
 * longer fit four columns.
 */
const cell = prefab(<ItemCell size={76} name="prize" />, bagItem);

/**
 * The root is as large as the dialog, not the screen. Cards go down by 118, from 214 to -258,
 * which leaves 10 between them. The red dot of the claim button is its child, so it moves and
 * hides with it.
 */
export default prefab(
  <node name="CampaignOpenBoxView" size={[1096, 676]}>
    <CampaignOpenBoxView />
    <Dialog size={[1096, 676]} title="宝箱" closes>
      {[0, 1, 2, 3, 4].map((i) => (
        <node name={`kind${i + 1}`} size={KIND} x={LEFT} y={214 - i * 118}>
          <CampaignOpenBoxItem slot={$.kinds[i]} />
          <UIButton slot={kind.btn} />
          <Picture frame="panel-card" size={KIND} slot={kind.frame} />
          <node name="content" slot={kind.content}>
            <PathPicture name="picture" size={[72, 72]} x={-50} slot={kind.boxImg} />
            <Text look="itemName" color="name" x={-4} y={16} anchor={[0, 0.5]} maxWidth={96} slot={kind.nameLab} />
            <Text look="itemName" color="level" x={-4} y={-18} anchor={[0, 0.5]} slot={kind.countLab} />
          </node>
          <Picture name="redPoint" frame="red-dot" x={KIND[0] / 2 - 6} y={KIND[1] / 2 - 6} nodeSlot={kind.redPoint} />
        </node>
      ))}

      <node name="box" x={MIDDLE}>
        <Picture frame="lamp-rays" size={[440, 440]} y={50} opacity={170} />
        <Picture frame="lamp-glow" size={[420, 420]} y={50} opacity={150} />
        <Picture frame="pedestal" size={[350, 105]} y={-54} />
        <Text look="windowTitle" y={234} slot={$.nameLab} />
        <PathPicture name="picture" size={[250, 250]} y={60} slot={$.boxImg} />
        <Button kind="gold" label="- 点击开启宝箱 -" size={[298, 72]} y={-206} slot={$.openBtn} />
      </node>

      <node name="rewards" x={RIGHT}>
        <Heading text="奖励预览" width={330} x={-166} y={254} />
        <List size={[332, 164]} cell={cell} columns={4} gap={8} y={146} slot={$.pool} />
        <Heading text="积分奖励" width={330} x={-166} y={24} />
        <Picture frame="lamp-glow" size={[210, 190]} y={-62} opacity={130} />
        <ItemCell y={-62} slot={$.award} />
        <Bar color="gold" width={324} y={-126} slot={$.bar} />
        <Rich look="fieldSmall" outline="black" color="name" y={-152} slot={$.scoreLab} />
        <Rich look="field" outline="black" color="name" y={-182} slot={$.hintLab} />
        <Button label="领取" size={[188, 56]} y={-244} slot={$.claimBtn}>
          <Picture name="redPoint" frame="red-dot" x={90} y={24} />
        </Button>
      </node>
    </Dialog>
  </node>,
);

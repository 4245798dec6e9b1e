/*
 * Shows the result of a campaign as a dialog: above, the two towns compared by land and buildings;
 * below, the three best players at the left and the rewards with their claim button at the right.
 * The dialog's title and both headings are slots of one list, `titles`, so the view sets their
 * words. The head rows have a component of their own, which fills the player's data.
 */
import { Button, Dialog, Head, Heading, List, Panel, Picture, SplitBar, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CampaignLogHeadItem } from '#src/game/modules/campaign/view/CampaignLogHeadItem';
import { CampaignLogView } from '#src/game/modules/campaign/view/CampaignLogView';
import { reward } from '../bag/cells';
import { TOWNS } from './towns';

const $ = slots(CampaignLogView);
/**
 * The same slots serve the three rows below, since each row carries its own CampaignLogHeadItem.
 */
const one = slots(CampaignLogHeadItem);
const LEFT = [0, 0.5] as const;
/**
 * Both split bars take their colours in this order, which has to agree with the order of TOWNS,
 * whose first town stands at the left.
 */
const RED_FIRST = ['red', 'blue'] as const;

/**
 * Index i also sets the anchor of a town's name: 0 starts at the left town and grows right, 1 ends
 * at the right town and grows left. The claim button and the claimed mark share one seat, so they
 * overlap if both are shown.
 */
export default prefab(
  <node name="CampaignLogView" size={[1366, 768]}>
    <CampaignLogView />
    <Dialog titleSlot={$.titles[0]!} size={[976, 664]} y={12} closes>
      <Panel kind="card" size={[936, 236]} y={150}>
        {TOWNS.map(({ base, color }, i) => (
          <node name="town" x={i ? 406 : -406} y={72}>
            <Picture frame={base} size={[72, 72]} />
            <Text look="itemName" color={color} x={i ? -48 : 48} anchor={[i, 0.5]} maxWidth={240} slot={$.names[i]!} />
          </node>
        ))}
        <Text text="服务器对比" look="heading" color="heading" y={84} />
        <SplitBar title="领地数量：" colors={RED_FIRST} y={8} slot={$.land} />
        <SplitBar title="收益建筑：" colors={RED_FIRST} y={-70} slot={$.sites} />
      </Panel>
      <Heading text="" width={460} x={-468} y={6} slot={$.titles[1]!} />
      {[0, 1, 2].map((i) => (
        <Picture name="place" frame="row" size={[460, 62]} x={-238} y={-50 - i * 70}>
          <CampaignLogHeadItem slot={$.best[i]!} />
          <Picture frame={`ui/arena/arena/icon_jjc_ph_00${i + 1}`} size={[40, 43]} x={-194} />
          <node name="holder" slot={one.holder}>
            <Head size={54} x={-134} slot={one.head} />
            <Text look="toast" color="player" x={-94} anchor={LEFT} maxWidth={190} slot={one.nameLab} />
            <Text look="itemName" color="name" x={212} anchor={[1, 0.5]} slot={one.scoreLab} />
          </node>
          <Text text="虚位以待" look="small" color="note" x={-160} anchor={LEFT} nodeSlot={one.vacancy} />
        </Picture>
      ))}
      <Heading text="" width={460} x={12} y={6} slot={$.titles[2]!} />
      <List cell={reward} columns={5} gap={10} size={[430, 172]} x={238} y={-104} slot={$.awards} />
      <Button kind="gold" label="领 取" size={[300, 60]} x={238} y={-246} slot={$.claimBtn}>
        <Picture frame="red-dot" x={146} y={24} />
      </Button>
      <node name="claimed" x={238} y={-246} slot={$.claimed}>
        <Picture frame="mark-check" size={[36, 33]} x={-52} />
        <Text text="已领取" look="itemName" color="gain" x={12} />
      </node>
    </Dialog>
  </node>,
);

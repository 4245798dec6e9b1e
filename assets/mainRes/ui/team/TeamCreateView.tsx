/*
 * Lays out the team window with four member cards, the team's target and the buttons for managing
 * the team. Each card holds both a filled and an empty state, and TeamMemberItem has handles to
 * the two nodes to show the right one. TeamCreateView gets the cards by index, along with the
 * target text, the buttons and the countdown.
 */
import { Button, Dialog, Picture, type Place, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { RichText } from '#src/engine/components/RichText';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab, TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { Shade } from '#src/game/component/pictures/Shade';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { HeroRoom } from '#src/game/modules/commonComp/heroes/HeroRoom';
import { TeamCreateView } from '#src/game/modules/team/view/TeamCreateView';
import { TeamMemberItem } from '#src/game/modules/team/view/TeamMemberItem';

const $ = slots(TeamCreateView);
const member = slots(TeamMemberItem);
/**
 * The countdown's text and its CustomTimeLab are on the same node, which starts inactive. It comes
 * after the recruit button and lies over its right part, so it is drawn on top.
 */
const time = slots(CustomTimeLab);

const SIZE = [266, 470] as const;
/**
 * Visible part of the scene, 5 inside the card's edge on all sides so that the frame stays in
 * view.
 */
const INSIDE = [256, 460] as const;
/**
 * With cards 266 wide this leaves 13 between them. The middles are at (i - 1.5) * 279, so -418.5,
 * -139.5, 139.5 and 418.5, and the outermost edges at 551.5 stay inside the dialog's half width of
 * 574.
 */
const STEP = 279;
/** Height of the lines with the name and the state. */
const LINE = 56;
const LEFT = [0, 0.5] as const;
const RIGHT = [1, 0.5] as const;

/**
 * Dark strip that keeps text readable over the scene; opacity 205 of 255 lets about a fifth of it
 * through.
 */
const Line = ({ y }: { readonly y: number }) => (
  <node name="ink" size={[SIZE[0], LINE]} y={y} opacity={205}>
    <Shade fillColor={0x0a0d15} />
  </node>
);

/**
 * The world node cuts the much larger land to 256 by 460 through its Mask. Within it the order
 * matters: land, then figure, then the two strips, which end up over both. The strips are centred
 * at (460 - 56) / 2 = 202 and -202, flush with the upper and lower edges. The texts come later and
 * outside the mask, so they lie on top. Flag and star share one spot and have separate handles.
 * The name may reach from -90 to 52, which leaves 66 for the level that ends at 118.
 */
const Member = ({ slot, ...place }: Omit<Place, 'size' | 'nodeSlot'> & { readonly slot: SlotsOf<TeamMemberItem> }) => (
  <node {...place} size={SIZE}>
    <TeamMemberItem slot={slot} />
    <node name="filled" size={SIZE} slot={member.filled}>
      <UIButton scaleMin={1} scaleMax={1} slot={member.btn} />
      <Picture name="frame" size={SIZE} slot={member.frame} />
      <node name="world" size={INSIDE}>
        <Mask />
        <node name="land" size={[1022, 575]} y={12}>
          <Sprite />
          <ResSprite slot={member.land} />
        </node>
        <node name="figure" x={-22} y={-114} scale={1.6}>
          <Picture name="shadow" frame="mapThing/shadow" size={[75, 29]} y={-2} />
          <HeroCom slot={member.hero} />
        </node>
        <Line y={(INSIDE[1] - LINE) / 2} />
        <Line y={(LINE - INSIDE[1]) / 2} />
      </node>
      <Picture name="flag" frame="flag-red" size={[20, 26]} x={-110} y={206} nodeSlot={member.flag} />
      <Picture name="star" frame="star-on" size={[22, 22]} x={-110} y={206} nodeSlot={member.star} />
      <Text look="itemName" color="name" x={-90} y={206} anchor={LEFT} maxWidth={142} slot={member.nameLab} />
      <Text look="field" color="level" x={118} y={206} anchor={RIGHT} slot={member.levelLab} />
      <Text look="toast" y={-205} maxWidth={230} slot={member.stateLab} />
    </node>
    <Picture name="empty" frame="panel-well" size={SIZE} nodeSlot={member.empty}>
      <Picture frame="pedestal" size={[190, 57]} y={-124} opacity={120} />
      <node name="invite" size={[130, 140]} y={-8}>
        <UIButton slot={member.btnInvite} />
        <Picture frame="button-round-gold" size={[88, 88]} y={20} />
        <Picture frame="button-add" size={[50, 50]} y={20} />
        <Text text="邀请" look="itemName" y={-52} />
      </node>
    </Picture>
  </node>
);

/**
 * The three buttons at the right are 194 apart, which leaves 16 between them, while the one for
 * leaving stands alone at the left.
 */
export default prefab(
  <node name="teamCreateView" size={[1366, 768]}>
    <TeamCreateView />
    <Dialog size={[1148, 676]} title="队伍" closes>
      {/* Between the frame and the lines. */}
      <HeroRoom left={104} right={148} top={286} aside={20} />
      {[0, 1, 2, 3].map((i) => (
        <Member x={(i - 1.5) * STEP} y={34} slot={$.memberNodes[i]!} />
      ))}
      <Text text="目标：" look="toast" color="name" x={-544} y={-232} anchor={LEFT} />
      <Text look="toast" color="level" x={-480} y={-232} anchor={LEFT} maxWidth={500} slot={$.targetLab} />
      <Button kind="red" label="离开队伍" size={[178, 54]} x={-461} y={-288} slot={$.btnLeave} />
      <Button label="队伍设置" size={[178, 54]} x={60} y={-288} slot={$.btnSet} />
      <Button label="申请列表" size={[178, 54]} x={254} y={-288} slot={$.btnApply} />
      <Button kind="gold" label="招募" size={[178, 54]} x={448} y={-288} slot={$.btnInvite} />
      <node name="countDown" x={506} y={-286} active={false}>
        <RichText size={26} outline={[2, 0]} slot={time.lab} />
        <CustomTimeLab timeFormat={TimeFormat.Seconds} isUseHtml={false} slot={$.countDown} />
      </node>
    </Dialog>
  </node>,
);

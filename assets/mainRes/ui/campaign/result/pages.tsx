/*
 * Builds the pages that the result windows stack, one for each kind of outcome. Most of them go
 * through frame, which sets the prize at the left, name, owner and person beside it and the
 * rewards below, and takes its variations as options. Each page binds its own component's slots,
 * so the shared layout never needs to know which page it draws. The winning window takes WON in
 * order, while the losing one takes pvpFail alone.
 */
import { CornerTag, Heading, OwnerBand, Picture, type Place, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, Slots, SlotsOf } from '#src/engine/prefab/tree';
import { CampaignBossWinPage } from '#src/game/modules/campaign/view/CampaignBossWinPage';
import { CampaignDragonWinPage } from '#src/game/modules/campaign/view/CampaignDragonWinPage';
import type { CampaignEndPage } from '#src/game/modules/campaign/view/CampaignEndPage';
import { CampaignPvpFailPage } from '#src/game/modules/campaign/view/CampaignPvpFailPage';
import { CampaignSearchPage } from '#src/game/modules/campaign/view/CampaignSearchPage';
import { CampaignTaskFinishPage } from '#src/game/modules/campaign/view/CampaignTaskFinishPage';
import { LitCell } from '#src/game/modules/campaign/view/LitCell';
import { Building } from '../building';
import { Rewards } from '../reward';

/**
 * Slots inside a LitCell, shared by both pages that draw a Cell; the page's own slot for the whole
 * cell comes in as a prop.
 */
const cell = slots(LitCell);
const errand = slots(CampaignTaskFinishPage);
const search = slots(CampaignSearchPage);
const lost = slots(CampaignPvpFailPage);

/**
 * The slots frame may fill. They are picked from the base page class, so the slots of its
 * different pages fit the same parameter.
 */
type Holes = Pick<Slots<CampaignEndPage<object>>, 'build' | 'nameLab' | 'owner' | 'person' | 'personLab' | 'awards'>;

const LEFT = -43;
/**
 * Headings and reward rows start at LEFT and are this wide, so they end at -43 + 640 = 597, within
 * the 683 from the middle to the edge of a 1366 wide screen.
 */
const WIDTH = 640;

/** Seen from the side. */
const LYING = [204, 62] as const;

/**
 * Drawn from back to front: base, plain hexagon, coloured ground, flag. The ground has the size
 * and place of the hexagon so that it covers it exactly, and both must be moved together.
 */
const Cell = ({ slot, ...place }: Omit<Place, 'size' | 'nodeSlot'> & { readonly slot: SlotsOf<LitCell> }) => (
  <node name="cell" {...place}>
    <LitCell slot={slot} />
    <node name="base" size={[300, 135]} y={-30}>
      <Sprite slot={cell.base} />
    </node>
    <Picture frame="hex-land" size={LYING} y={-20} />
    <node name="ground" size={LYING} y={-20}>
      <Sprite slot={cell.ground} />
    </node>
    <node name="flag" size={[124, 158]} x={8} y={54}>
      <Sprite slot={cell.flag} />
    </node>
  </node>
);

/** What was won stands at the left above what it brings, with its name and owner beside it. */
const frame = (
  name: string,
  page: Children,
  $: Holes,
  {
    what = <Building size={210} room={195} x={100} y={110} slot={$.build} />,
    title = '',
    hasOwner = true,
    person = '',
    rewards = '',
    more,
  }: {
    /**
     * Replaces the building. The default is also what binds $.build, so a page that passes its own
     * picture leaves that slot without a node.
     */
    readonly what?: Children;
    /**
     * The text at the start; the label is there even when this is empty, so the component can
     * write the name through nameLab.
     */
    readonly title?: string;
    /**
     * False leaves the band out altogether instead of hiding it, and then the owner slot has no
     * node.
     */
    readonly hasOwner?: boolean;
    /** How one calls who stands below the owner. */
    readonly person?: string;
    /**
     * Heading above the reward row. Empty drops the heading but keeps the row.
     */
    readonly rewards?: string;
    /**
     * Comes last, so it is drawn over the rest of the page.
     */
    readonly more?: Children;
  },
) => (
  <node name={name}>
    {page}
    {what}
    <Text text={title} look="windowTitle" x={274} y={258} anchor={[0, 0.5]} maxWidth={330} slot={$.nameLab} />
    {hasOwner ? <OwnerBand width={328} label="归属：" x={438} y={198} slot={$.owner} /> : null}
    {person ? (
      <Picture name="person" frame="row" size={[328, 44]} x={438} y={146} nodeSlot={$.person}>
        <Text text={person} look="small" color="note" x={-110} anchor={[0, 0.5]} />
        <Text look="itemName" x={146} anchor={[1, 0.5]} maxWidth={190} slot={$.personLab} />
      </Picture>
    ) : null}
    {rewards ? <Heading text={rewards} width={WIDTH} x={LEFT} y={34} /> : null}
    <Rewards width={WIDTH} x={LEFT} y={-36} slot={$.awards} />
    {more}
  </node>
);

/**
 * The prize is a piece of land, not a building, so a Cell bound to errand.cell takes the place of
 * the default picture.
 */
const taskFinish = prefab(
  frame('CampaignTaskFinishPage', <CampaignTaskFinishPage />, errand, {
    what: <Cell x={110} y={170} slot={errand.cell} />,
    title: '领土',
    rewards: '个人占领奖励：',
  }),
);

/**
 * An empty person leaves out the row below the owner, so found('') differs from found('守护者：') in
 * that alone. No rewards heading is passed because descLab takes its place at y = 34. The second
 * pair repeats the spacing of the first: heading at -136, row 70 lower at -206.
 */
const found = (person: string) =>
  prefab(
    frame('CampaignSearchPage', <CampaignSearchPage />, search, {
      person,
      more: [
        <CornerTag text="首次发现" size={[92, 28]} x={320} y={300} nodeSlot={search.first} />,
        <Heading text="" width={WIDTH} x={LEFT} y={34} slot={search.descLab} />,
        <Heading text="个人占领奖励：" width={WIDTH} x={LEFT} y={-136} />,
        <Rewards width={WIDTH} x={LEFT} y={-206} slot={search.personal} />,
      ],
    }),
  );

/**
 * Has no owner band, but keeps the default building.
 */
const bossWin = prefab(
  frame('CampaignBossWinPage', <CampaignBossWinPage />, slots(CampaignBossWinPage), {
    hasOwner: false,
    rewards: '个人占领奖励：',
  }),
);

/**
 * The slayer goes into the person row, below the owner.
 */
const dragonWin = prefab(
  frame('CampaignDragonWinPage', <CampaignDragonWinPage />, slots(CampaignDragonWinPage), {
    person: '屠龙者：',
    rewards: '归属阵营结算可获得：',
  }),
);

/** Of what was won, by the number of the page. */
export const WON = [taskFinish, found('守护者：'), found(''), bossWin, dragonWin];

/**
 * Doesn't use frame, as there is no prize to show: just the cell that was fought for and a band of
 * text across the full width.
 */
export const pvpFail = prefab(
  <node name="CampaignPvpFailPage">
    <CampaignPvpFailPage />
    <Cell y={38} slot={lost.cell} />
    <Picture frame="reward-band" size={[1366, 120]} y={-165}>
      <Text look="toast" color="name" slot={lost.textLab} />
    </Picture>
  </node>,
);

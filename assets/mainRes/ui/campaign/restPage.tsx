/*
 * Shows the page between two campaigns: a darkened land with the winner's flags and three heroes
 * on a pedestal, and below it a panel with the next two servers, the date and a countdown. The
 * scenery and the heroes are fixed here; the view fills the flags, the names and the times by
 * slots. The side buttons are the same as on the campaign page.
 */
import { Crest, Panel, Picture, Rich, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { Shade } from '#src/game/component/pictures/Shade';
import { CampaignRestPage } from '#src/game/modules/campaign/view/CampaignRestPage';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { FillWindow } from '#src/manager/views/FillWindow';
import { sideButtons } from './sideButtons';
import { TOWNS } from './towns';

const $ = slots(CampaignRestPage);
/**
 * Ties the visible countdown text to the CustomTimeLab beside it, which itself goes to the view as
 * `timeLab`.
 */
const time = slots(CustomTimeLab);

/**
 * The mask around the light reaches down to 49 - 251 = -202, just where the lower panel begins
 * (-284 + 82), so the rays end at its edge. The front hero has zIndex 1, so the winner's name and
 * the panel need 2 to stay over it. The server names grow towards the middle from -380 and -80; at
 * most 124 wide, they end at -256 and -204 and leave room for the sign at -230.
 */
export default prefab(
  <node name="restPage" size={[1366, 768]}>
    <FillWindow />
    <CampaignRestPage />
    <node name="night" size={[1366, 768]}>
      <FillWindow scales />
      <node name="land" size={[1366, 768]} color={0x8088b8}>
        <Sprite picture="texture/ui/lands/forest" />
      </node>
    </node>
    <node name="shade" size={[1366, 768]} opacity={120}>
      <FillWindow />
      <Shade fillColor={0x0a0d1c} />
    </node>
    <node name="light" size={[1366, 502]} y={49}>
      <Mask />
      <Picture frame="lamp-rays" size={[1200, 1200]} y={-65} opacity={110} />
    </node>
    {[-263, 277].map((x, i) => (
      <node name="flag" size={[150, 191]} x={x} y={-36}>
        <Sprite slot={$.flags[i]!} />
      </node>
    ))}
    <Picture frame="pedestal" size={[470, 141]} y={-126} />
    {/* Those behind look over the sword of the one in front. */}
    {(
      [
        [2, -123, -74, 1.3],
        [1, 0, -136, 1.75],
        [3, 128, -72, 1.3],
      ] as const
    ).map(([hero, x, y, scale], i) => (
      <node name="hero" x={x} y={y} scale={scale} zIndex={i === 1 ? 1 : 0}>
        <HeroCom heroId={hero} />
      </node>
    ))}
    <Crest text="本期胜者" y={256} />
    <Text look="windowTitle" y={194} scale={1.3} maxWidth={480} zIndex={2} slot={$.winnerLab} />
    <Panel kind="window" size={[920, 164]} y={-284} zIndex={2}>
      <Text text="下期对决服务器：" look="small" color="note" x={-230} y={50} />
      {TOWNS.map(({ base }, i) => (
        <Picture frame={base} size={[54, 54]} x={i ? -46 : -414} y={-2} />
      ))}
      {([-380, -80] as const).map((x, i) => (
        <Text
          look="itemName"
          color={TOWNS[i]!.color}
          x={x}
          y={-2}
          anchor={[i, 0.5]}
          maxWidth={124}
          slot={$.serverLabs[i]!}
        />
      ))}
      <Text text="VS" look="title" x={-230} y={-2} />
      <Text text="下期对决时间：" look="small" color="note" x={-236} y={-50} anchor={[1, 0.5]} />
      <Text look="small" x={-230} y={-50} anchor={[0, 0.5]} slot={$.dateLab} />
      <Text text="下期开启倒计时：" look="small" color="note" x={238} y={50} />
      <node name="time" x={238} y={-10}>
        <CustomTimeLab isUseHtml={false} slot={$.timeLab} />
        <Rich look="sum" color="level" slot={time.lab} />
      </node>
    </Panel>
    {sideButtons}
  </node>,
);

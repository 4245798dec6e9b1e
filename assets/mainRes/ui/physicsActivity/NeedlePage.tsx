/*
 * Lays out the knife-throwing game: a wheel with one arm, knife and lamp per field, a knife
 * waiting below it, a rack of spare knives, and the score, task and reward controls around them.
 * Two components share the tree. NeedleWheel owns the parts that sit on the disc, while NeedlePage
 * holds the wheel component itself and everything outside it. Both the wheel and the rack take
 * their number of knives from FIELDS, so they stay in step.
 */
import { Button, Panel, Picture, RewardColumn, Rich, RoundButton, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { Spectator } from '#src/game/modules/commonComp/fights/Spectator';
import { FIELDS, middleOf } from '#src/game/modules/physicsActivity/model/wheel';
import { NeedlePage, RACK } from '#src/game/modules/physicsActivity/view/NeedlePage';
import { NeedleWheel } from '#src/game/modules/physicsActivity/view/NeedleWheel';

const $ = slots(NeedlePage);
/**
 * Slots of the inner component, kept apart from those of the page. Its arms, knives and lamps are
 * arrays indexed by field, so one index must mean the same field in all three.
 */
const wheel = slots(NeedleWheel);
/**
 * The field numbers from 0 to FIELDS - 1, used for arms, lamps and rack alike.
 */
const fields = [...Array(FIELDS).keys()];

/**
 * Each arm is turned by middleOf(field) and its knife only shifted along the arm, so the radius is
 * the same for every field. Knives start inactive. The face follows the arms in the tree and
 * covers the knife tips: its radius is 176, while a knife centred at 178 and 109 long begins at
 * 123.5. The waiting knife is 38 by 122 because it hangs outside the wheel node, whose scale of
 * 1.12 brings 34 by 109 to that size. Rack knives are spaced RACK / FIELDS apart, measured from
 * the bottom edge of their mask.
 */
export default prefab(
  <node name="NeedlePage">
    <NeedlePage />
    <Picture frame="lamp-rays" size={[980, 980]} x={7} y={46} opacity={90} tint={0xffb070} />
    <node name="wheel" x={7} y={46} scale={1.12}>
      <NeedleWheel slot={$.wheel} />
      <node name="disc" slot={wheel.disc}>
        {fields.map((field) => (
          <node name={`arm${field}`} angle={middleOf(field)} slot={wheel.arms[field]}>
            <node name="knife" size={[34, 109]} y={-178} active={false} slot={wheel.knives[field]}>
              <Sprite picture="image/feast/knife" />
            </node>
          </node>
        ))}
        <node name="face" size={[352, 352]}>
          <Sprite picture="image/feast/wheel" />
        </node>
        {fields.map((field) => (
          <node angle={middleOf(field)}>
            <node size={[18, 18]} y={-157} slot={wheel.lamps[field]}>
              <Sprite picture="image/feast/lamp" />
            </node>
          </node>
        ))}
      </node>
    </node>
    <node name="hand" x={7}>
      <node name="knife" size={[38, 122]} y={-220} slot={$.knife}>
        <Sprite picture="image/feast/knife" />
      </node>
    </node>
    <node x={-283} y={-264} scale={1.05}>
      <Spectator pet={4} />
    </node>
    <node x={303} y={-216} scaleX={-0.95} scaleY={0.95}>
      <Spectator pet={5} />
    </node>
    <Picture frame="toast" size={[330, 40]} x={360} y={268}>
      <Rich
        text="投掷飞刀即可获得海量<color=#EED757>积分</color>和<color=#EED757>物理币！</color>"
        look="small"
        outline="black"
        color="name"
        align="center"
      />
    </Picture>
    <Panel kind="hud" size={[214, 118]} x={398} y={173}>
      <Text text="本局可得" look="small" color="note" x={-89} y={35} anchor={[0, 0.5]} />
      <Text text="积分：" look="field" color="name" x={-89} y={3} anchor={[0, 0.5]} />
      <Text look="field" color="level" x={-34} y={3} anchor={[0, 0.5]} slot={$.scoreLab} />
      <Text text="物理币：" look="field" color="name" x={-89} y={-31} anchor={[0, 0.5]} />
      <Text look="field" color="level" x={-16} y={-31} anchor={[0, 0.5]} slot={$.coinLab} />
    </Panel>
    <Button name="throw" label="投掷" kind="gold" size={[280, 78]} x={7} y={-328} slot={$.throwBtn} />
    <Button name="start" label="开始游戏" kind="gold" size={[236, 70]} x={7} y={46} slot={$.startBtn} />
    <node name="rack" x={451} y={-292}>
      <Panel kind="hud" size={[108, RACK + 22]} y={RACK / 2} />
      <node name="mask" size={[96, RACK]} anchor={[0.5, 0]} slot={$.rack}>
        <Mask />
        {fields.map((field) => (
          <node size={[24, 78]} y={(RACK / FIELDS) * (field + 0.5)} angle={field % 2 ? 90 : -90}>
            <Sprite picture="image/feast/knife" />
          </node>
        ))}
      </node>
      <Picture frame="badge-plate" size={[164, 34]} y={-36}>
        <Text look="small" color="name" maxWidth={150} slot={$.knivesLab} />
      </Picture>
    </node>
    <RoundButton name="tasks" icon="func-task" label="狂欢任务" x={-437} y={-292} slot={$.taskBtn} />
    <Picture name="taskDot" frame="red-dot" x={-412} y={-267} nodeSlot={$.taskDot} />
    <RewardColumn caption="累计积分" x={598} y={-40} slot={$.column} />
  </node>,
);

/*
 * Lays out the window in which a secret realm is chosen and entered. The chosen land, the prizes
 * and the enter button come from the shared chapter helpers, which are given this view's slots;
 * the rest is laid out here. A column of round buttons leads to related features, and a small card
 * shows a timed challenge. The right-hand panel gathers the prizes, the rate, the time left and
 * the way in.
 */
import { Divider, Heading, Panel, PathPicture, Picture, Rich, RoundButton, Text, Window } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { SecretRealmView } from '#src/game/modules/boxBag/view/SecretRealmView';
import { chosenLand, enterButton, prizes, Rules } from '../boxBag/chapters';
import { LANDS } from '../boxBag/lands';
import { RateChoice } from './RateChoice';

/**
 * Also passed to `chosenLand`, `prizes` and `enterButton`, so the view has to offer the slots that
 * those helpers fill.
 */
const $ = slots(SecretRealmView);
/**
 * The countdown component has no text of its own: the `Rich` next to it fills its `lab`.
 */
const time = slots(CustomTimeLab);
/**
 * Used for the caption of the remaining time. The value beside it is anchored at its right edge
 * instead, x = 186, where the divider and the heading end as well (-186 + 372 = 186), so a longer
 * time grows towards the caption.
 */
const LEFT = [0, 0.5] as const;

/** A dungeon that has opened by chance, until its time is over. */
const challenge = (
  <node name="challenge" size={[178, 94]} x={147} y={218}>
    <Sprite picture="ui/common/common/panel-card-selected" />
    <UIButton slot={$.challengeBtn} />
    <node name="land" size={[168, 84]}>
      <Sprite />
      <ResSprite slot={$.challengeFace} />
    </node>
    <PathPicture name="icon" size={[64, 64]} x={-50} slot={$.challengeIcon} />
    <Text text="限时挑战" look="field" color="name" x={34} y={16} />
    <node name="time" x={34} y={-14}>
      <CustomTimeLab isUseHtml={false} slot={$.challengeTime} />
      <Rich look="itemName" color={0x2cc76d} align="center" slot={time.lab} />
    </node>
  </node>
);

/**
 * The round buttons carry no places of their own, because the `Layout` beside them spaces them 20
 * apart. The heading and the rates share the node in `ratesNode`, so they can be hidden together.
 * The challenge card ends at 147 + 89 = 236 and the panel begins at 451 - 209 = 242, which leaves
 * 6 between them.
 */
export default prefab(
  <Window name="SecretRealmView">
    <SecretRealmView lands={LANDS} />
    {chosenLand($)}
    <Rules slot={$.rules} />
    <node name="ways" size={[80, 274]} x={-313} y={148} anchor={[0.5, 1]}>
      <Layout gapY={20} />
      <RoundButton name="idle" icon="func-offline" label="挂机奖励" slot={$.idleBtn} />
      <RoundButton name="host" icon="func-auto" label="自动托管" slot={$.hostBtn} />
      <RoundButton name="potions" icon="ui/boxBag/boxBag/icon_potion_1" label="神奇魔药" slot={$.potionBtn} />
    </node>
    {challenge}
    <Panel kind="window" size={[418, 648]} x={451} y={-40}>
      {prizes($, '掉落预览')}
      <node name="speeds" slot={$.ratesNode}>
        <Heading text="玩法效率" width={372} x={-186} y={-52} />
        <RateChoice y={-102} slot={$.rates} />
      </node>
      <Divider width={372} y={-144} />
      <Picture frame="image/large/hourglass" size={[34, 34]} x={-170} y={-174} />
      <Text text="剩余疲劳时间:" look="body" color="body" x={-146} y={-174} anchor={LEFT} />
      <Text look="itemName" color="gain" x={186} y={-174} anchor={[1, 0.5]} slot={$.timeLab} />
      <Rich
        text="挑战时间每日<color=#EED757>0点</color>重置，单次挑战最低消耗<color=#EED757>2分钟</color>。"
        look="small"
        outline="black"
        scale={0.96}
        y={-212}
      />
      {enterButton($)}
    </Panel>
  </Window>,
);

import { Bar, Button, FILL, Head, Panel, Picture, Text } from '#kit';
import { RichText } from '#src/engine/components/RichText';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab, TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { PetBattleSceneCom } from '#src/game/modules/pet/view/PetBattleSceneCom';

const $ = slots(PetBattleSceneCom);
const time = slots(CustomTimeLab);

/** The player's own side is 0, on the left. The heads look at the clock between them. */
const Fighter = ({ side }: { readonly side: 0 | 1 }) => {
  const outwards = side ? 1 : -1;
  return (
    <Panel kind="hud" size={[380, 88]} x={256 * outwards}>
      <Head size={72} level x={142 * outwards} slot={$.heads[side]} />
      <Text
        look="itemName"
        color="name"
        x={92 * outwards}
        y={22}
        anchor={[side, 0.5]}
        maxWidth={170}
        slot={$.names[side]}
      />
      <Picture frame="func-power" size={[22, 22]} x={side ? -164 : 76} y={22} />
      <Text look="field" color="heading" x={side ? -148 : 92} y={22} anchor={[0, 0.5]} slot={$.powers[side]} />
      <Bar color={side ? 'red' : 'green'} width={262} x={-39 * outwards} y={-16} slot={$.bars[side]} />
    </Panel>
  );
};

export default prefab(
  <node name="PetBattleSceneCom" size={[1366, 768]}>
    <PetBattleSceneCom />
    <Widget margins={FILL} />
    <node name="background" size={[1366, 768]}>
      <Widget margins={FILL} />
      <UIButton scaleMin={1} scaleMax={1} slot={$.background} />
    </node>
    <node name="info" size={[900, 88]} slot={$.info}>
      <Widget margins={{ centerX: 0, top: 12 }} />
      <Fighter side={0} />
      <Fighter side={1} />
      <Text text="驱逐" look="field" color="heading" y={26} />
      <node name="time" y={-8} color={0xffffff}>
        <RichText size={34} face="title" outline={[5, 0x151517]} align="center" slot={time.lab} />
        <CustomTimeLab timeFormat={TimeFormat.Seconds} isUseHtml={false} slot={$.timeLab} />
      </node>
      <Button label="退出" size={[120, 46]} y={-82} slot={$.quitBtn} />
    </node>
  </node>,
);

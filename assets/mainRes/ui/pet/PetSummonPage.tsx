/*
 * Lays out the summon page: three offers side by side, a bar for the wished pet below them and the
 * buttons around. Each offer carries its own PetSummon component, while the page's component holds
 * the wish, the buttons and the offers themselves. The parts of an offer use one shared slot set,
 * so what tells the cards apart is the PetSummon on each.
 */
import { AdButton, CostButton, IconButton, Light, Panel, PathPicture, Picture, Rich, RoundButton, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { PetSummon } from '#src/game/modules/pet/view/PetSummon';
import { PetSummonPage } from '#src/game/modules/pet/view/PetSummonPage';
import { Portrait } from './parts';

const $ = slots(PetSummonPage);
const offer = slots(PetSummon);

/**
 * The page is centred on x 88, with offers at -242, 88 and 418 and the two lower buttons 128 to
 * either side. In an offer the card's button ends at y -115, above the buy button's upper edge at
 * -131, so the two do not compete for a tap. The taken mark lies on the buy button's place and
 * starts inactive. The bar starts without a wish: the wish node is inactive and the request to
 * choose one is shown.
 */
export default prefab(
  <node name="PetSummonPage">
    <PetSummonPage />
    <Picture frame="lamp-rays" size={[980, 980]} x={88} y={20} opacity={90} />
    {[0, 1, 2].map((i) => (
      <node name={`offer${i}`} x={88 + (i - 1) * 330} y={28} size={[304, 436]}>
        <PetSummon slot={$.offers[i]!} />
        <Panel kind="card" size={[304, 436]} />
        <node name="card" size={[304, 330]} y={50}>
          <UIButton scaleMin={1} scaleMax={1} slot={offer.card} />
        </node>
        <Light size={300} y={30} slot={offer.light} />
        <Portrait
          size={1.7}
          stand={220}
          top={274}
          y={-90}
          name="lit"
          hasStars={false}
          hasRays={false}
          slot={offer.portrait}
        />
        <CostButton label="召唤" size={[216, 70]} y={-166} slot={offer.buyBtn} />
        <Picture name="taken" frame="toast" size={[240, 48]} y={-166} active={false} nodeSlot={offer.taken}>
          <Text text="已召唤" look="title" color="name" />
        </Picture>
      </node>
    ))}
    <Picture name="pity" frame="toast" size={[700, 56]} x={88} y={-236}>
      <node name="wish" active={false} slot={$.wish}>
        <Picture frame="button-round" size={[76, 76]} x={-290} y={6} />
        <node name="head" size={[76, 76]} x={-290} y={6}>
          <UIButton slot={$.wishHeadBtn} />
          <PathPicture size={[62, 62]} slot={$.wishHead} />
        </node>
        <node name="name" x={-236} anchor={[0, 0.5]}>
          <Label style={{ size: 22, outline: [2, 0x151517] }} />
          <QualityLabel slot={$.wishLab} />
        </node>
        <Rich look="field" outline="black" color="name" x={-110} anchor={[0, 0.5]} slot={$.pityLab} />
      </node>
      <Text text="请选择你的心愿宠物" look="itemName" color="level" nodeSlot={$.noWish} />
    </Picture>
    <IconButton
      frame="button-round-gold"
      icon="func-blessing"
      label="心愿"
      size={[64, 64]}
      x={610}
      y={44}
      slot={$.wishBtn}
    />
    <RoundButton icon="func-gift" label="奖励预览" x={610} y={230} slot={$.bookBtn} />
    <IconButton frame="button-help" size={[40, 40]} x={610} y={138} slot={$.helpBtn} />
    <AdButton size={[230, 70]} x={-40} y={-316} slot={$.adBtn} />
    <CostButton label="刷新" kind="plain" size={[216, 76]} x={216} y={-316} slot={$.redrawBtn} />
  </node>,
);

/*
 * Celebrates a newly gained hero with his figure, a ribbon, his name and his two skills. HeroPopup
 * owns the portrait and the flash, while HeroPortrait fills what the portrait shows.
 */
import { Arrival, Heading, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HeroPopup } from '#src/game/modules/hero/view/HeroPopup';
import { HeroPortrait } from '#src/game/modules/hero/view/HeroPortrait';
import { Figure, HeroName, SkillRow } from './parts';

const $ = slots(HeroPopup);
const portrait = slots(HeroPortrait);

/**
 * Nothing scrolls here. The first SkillRow hangs down from -27 and the next heading is centred at
 * -162, so a description that takes more than about 135 runs into it.
 */
export default prefab(
  <Arrival name="heroPopup">
    <HeroPopup showAnimation />
    <node name="portrait">
      <HeroPortrait slot={$.portrait} />
      <Figure size={2.85} stand={440} x={-253} y={-284} slot={portrait.heroCom} flashSlot={$.flash} />
      <Picture name="ribbon" frame="ribbon" size={[354, 60]} x={302} y={276}>
        <Text text="新英雄！" look="title" y={4} />
      </Picture>
      <HeroName x={120} y={180} />
      {/* Below what the hero just gained. */}
      <Heading text="英雄技" width={240} x={116} y={4} />
      <SkillRow width={500} x={122} y={-27} slot={portrait.skill} />
      <Heading text="被动" width={240} x={116} y={-162} />
      <SkillRow width={500} x={122} y={-193} slot={portrait.trait} />
    </node>
  </Arrival>,
);

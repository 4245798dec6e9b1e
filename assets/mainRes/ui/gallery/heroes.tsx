/*
 * Shows three hero cards, a podium and four news plates. GalleryHeroes gets the ranked hero prefab
 * as a property, and the cards, podium places, heads and portraits through slots. Names and
 * messages on the plates are fixed samples written here: three plates use News for them, the
 * treasure plate a single Rich line.
 */
import { type ColorName, Head, Heading, HeroCard, Lair, NewsPlate, Panel, Picture, Podium, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GalleryHeroes } from '#src/game/modules/gallery/view/GalleryHeroes';
import rankHero from '../arena/rankHeroItem';

const $ = slots(GalleryHeroes);

/**
 * Colour tags belong in what, which goes to a Rich. The name in who goes to a plain Text, so it is
 * coloured as a whole through color.
 */
type NewsProperties = { readonly who: string; readonly color?: ColorName; readonly what: string };
/**
 * Puts the name at y 16 over the message at y -14, both growing right from x -118 because they are
 * anchored at their left ends. Without color the name takes the player colour; the boss notice
 * passes name instead.
 */
const News = ({ who, color = 'player', what }: NewsProperties) => (
  <node x={-118}>
    <Text text={who} look="heading" color={color} y={16} anchor={[0, 0.5]} />
    <Rich text={what} look="field" color="name" y={-14} anchor={[0, 0.5]} />
  </node>
);

/** Heroes as cards and on a podium, and news about them. */
export default prefab(
  <node name="heroes" size={[1160, 740]}>
    <GalleryHeroes rankHero={rankHero} />
    <Panel kind="window" size={[720, 500]} x={-220} y={120}>
      <Heading text="英雄卡 HeroCard" x={-346} y={224} />
      {[0, 1, 2].map((i) => (
        <node x={(i - 1) * 234} y={-22} scale={0.85}>
          <HeroCard slot={$.cards[i]} />
        </node>
      ))}
    </Panel>
    <Panel kind="window" size={[420, 500]} x={370} y={120}>
      <Heading text="领奖台 Podium" x={-196} y={224} />
      <Podium x={-4} y={-50} scale={0.77} placeSlots={$.places} />
    </Panel>
    <NewsPlate kind="boss" who={<Lair size={84} slot={$.lairs[0]} />} x={-290} y={-200}>
      <News who="首领即将出现" color="name" what="将在<color=#30e57c>60s</color>后现身" />
    </NewsPlate>
    <NewsPlate kind="kill" who={<Head size={88} slot={$.heads[0]} />} x={290} y={-200}>
      <News who="北辰" what="击败了 <color=#ff5a59>沙海巨虫</color>" />
      <Lair size={64} x={178} slot={$.lairs[1]} />
    </NewsPlate>
    <NewsPlate kind="find" who={<Head size={88} slot={$.heads[2]} />} x={-290} y={-304}>
      <News who="雾隐的小刀" what="获得了 <color=#fe7d23>圣辉剑</color>" />
      <Picture frame="image/equipment/sword_holy" size={[64, 64]} x={178} />
    </NewsPlate>
    <NewsPlate kind="treasure" who={<Picture frame="box-ready" size={[88, 88]} />} x={290} y={-304}>
      <Rich
        text="福星宝箱已开完，将在<color=#30e57c>45</color>秒后收起"
        look="field"
        color="name"
        x={-118}
        anchor={[0, 0.5]}
      />
    </NewsPlate>
  </node>,
);

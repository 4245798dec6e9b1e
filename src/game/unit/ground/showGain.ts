/*
 * Plays a sound for a picked-up drop and floats a text over the hero that removes itself when its
 * tween ends. No list of running texts is kept: the children named 'gain' on the map's layer are
 * the record, and their number decides how high the next one starts.
 */
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { tween } from '../../../engine/tween/Tween';
import { GameManager } from '../../../manager/GameManager';
import { SoundId, SoundType } from '../../../manager/sound/SoundId';
import { MapManager } from '../../map/MapManager';
import { DropNumObj } from '../info/DropNumObj';
import type { VoDropItem } from '../VoDropItem';

/** When its icon has reached the hero. */
const DELAY = 0.2;
const RISE_SECONDS = 0.9;
const RISE = 60;
const LINE = 32;
const SCALE = 1.3;

/** What the hero has picked up is heard, and its amount rises over his head. */
export function showGain(drop: VoDropItem): void {
  const map = MapManager.curMap;
  const hero = map?.mainPlayer;
  const makers = GameManager.instance?.otherMgr;
  if (!map || !hero?.isValidUnit() || !makers || drop.isBuff) return;
  const isThing = drop.type === Prop.Item || drop.type === Prop.ShowItem;
  App.SoundManager.playEffect(isThing ? SoundId.HUODE_ITEM : SoundId.HUODE_ZY, SoundType.COMMON);
  const layer = map.infoFlyLabLayer;
  const line = layer.children.filter(({ name }) => name === 'gain').length;
  const text = layer.addChild(makers.getDropNumObject());
  text.name = 'gain';
  text.getComponent(DropNumObj)?.lab?.setName(`${drop.getName()} +${drop.dropCount}`, drop.getQuality());
  // Texts still on the layer push the new one up, so that quick pickups don't cover each other:
  // with two there, it starts 32 * (2 + 2) = 128 above the hero's height.
  text.setPosition(hero.node.x, hero.node.y + hero.getBodyHeight() + LINE * (2 + line));
  text.scale = SCALE;
  text.opacity = 0;
  // Unseen for 0.2 s, rising for 0.9 s, fading for 0.2 s: the text is destroyed after 1.3 s.
  tween(text)
    .delay(DELAY)
    .set({ opacity: 255 })
    .by(RISE_SECONDS, { y: RISE })
    .to(DELAY, { opacity: 0 })
    .call(() => text.destroy())
    .start();
}

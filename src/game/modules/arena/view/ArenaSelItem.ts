/*
 * Fills one card in the list of opponents and starts a fight against the enemy on it. UpdateItem
 * draws from the enemy's data and from the player's own model, and a tap on the button reads mData
 * again, so no enemy is bound to the click handler. The chosen enemy is also noted in the shared
 * ArenaMgr, which has to happen before the server is asked.
 */
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_ArenaScoreEx } from '../../../../config/newCfg/world/arena';
import type { Label } from '../../../../engine/components/Label';
import { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import { showButtonKind } from '../../../component/buttons/buttonKind';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Arena101 } from '../../../net/protocol/Arena101';
import { request } from '../../../net/protocol/request';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { type ArenaEnemyVo, ArenaMgr } from '../model/ArenaMgr';

const arena = ArenaMgr.instance;

/** Somebody whom the player can challenge. The one with the highest score stands in the light. */
export class ArenaSelItem extends ItemBase<ArenaEnemyVo> {
  frame!: Sprite;
  light!: Node;
  hero!: HeroCom;
  nameLab!: Label;
  powerLab!: Label;
  scoreLab!: Label;
  gainLab!: Label;
  fightBtn!: UIButton;

  protected override onLoad(): void {
    this.fightBtn.setOnClick(this.challenge, this);
  }

  override UpdateItem(enemy: ArenaEnemyVo, index = 0): void {
    super.UpdateItem(enemy, index);
    const { name, attack, score, acModel } = enemy;
    const hero = App.acModel;
    // Index 0 alone gets the selected frame, the gold button and the light. A call without an
    // index counts as 0 too.
    this.frame.picture = `${Bundles.KIT}/panel-card${index ? '' : '-selected'}`;
    showButtonKind(this.fightBtn.node.getComponent(Sprite)!, index ? 'plain' : 'gold');
    this.light.active = !index;
    this.hero.loadHeroActrualy(acModel);
    this.nameLab.string = name;
    this.powerLab.string = StringUtils.formatCurrencyKM(attack, 1);
    // Green needs strictly more attack than the enemy has, so equal values show red. Without a
    // player model 0 is compared.
    this.powerLab.node.color = (hero?.attack ?? 0) > attack ? ColorUtils.GREEN : ColorUtils.RED;
    this.scoreLab.string = StringUtils.formatCurrencyKM(score, 2);
    // The gain depends on both scores, the player's first; without a model his counts as 0.
    const gain = CFG_ArenaScoreEx.getScore(hero?.getPropValueAsNumber(Prop.Arena_Score) ?? 0, score);
    this.gainLab.string = StringUtils.formatCurrencyKM(gain, 2);
  }

  private async challenge(): Promise<void> {
    const enemy = this.mData;
    if (!enemy) return;
    if (arena.getLeftChallengeTimes() <= 0) return App.showTip('今日挑战次数已用完');
    arena.setCurrentEnemy(enemy);
    // Places count from 0 in the list but from 1 in the request: the first card sends 1.
    const fight = await request(() => Arena101.requestArenaStartBattle(enemy.index + 1), 's_arena_enter_fuben_6');
    // Whoever appears somewhere else would get his name.
    if (!fight && this.isValid) arena.setCurrentEnemy(null);
  }
}

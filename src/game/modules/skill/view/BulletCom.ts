/*
 * Shows how many bullets are left, as a number and as a row of slots that fill up again during a
 * reload. The owner calls refresh with the unit first; that chooses the pictures and whether the
 * node is seen at all, and refreshCount then follows shots and reloads. Both read the magazine
 * anew, from a buff or else from the worn weapon. A reload is only a start and a length here:
 * while the length isn't 0, update draws the slots from the server's clock.
 */
import { App } from '../../../../App';
import { CFG_Client_Const } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { Component } from '../../../../engine/node/Component';
import { Logger } from '../../../../framework/log/Logger';
import { neighbours } from '../../../../neighbours';
import type { VoUnit } from '../../../unit/VoUnit';
import { Bundles } from '../../../utils/Bundles';
import type { EquipmentData } from '../../equipment/model/EquipmentData';

const WEAPON = 0;
/** Buffs that give the hero another sort of bullets, and the place of their pictures. */
const BULLET_BUFF_GROUP = 46;
const BUFF_PICTURE = 11;

interface Magazine {
  readonly count: number;
  readonly max: number;
  readonly picture: number;
}

/** What the hero has in his magazine: a few slots, of which each stands for several bullets if there are more. */
export class BulletCom extends Component {
  bulletLab!: Label;
  bulletBgNodes: Sprite[] = [];
  bulletNumNodes: Sprite[] = [];

  private record: VoUnit | null = null;
  private reloadStart = 0;
  private reloadTime = 0;

  /** Another weapon or another sort of bullets. */
  refresh(record: VoUnit): void {
    this.record = record;
    const magazine = this.read();
    // This must be set before refreshCount runs, as that does nothing while the node is inactive.
    this.node.active = !!magazine;
    if (!magazine) return;
    const show = (sprites: readonly Sprite[], pictures: readonly string[] | null): void => {
      const name = pictures?.[magazine.picture];
      for (const sprite of sprites) sprite.picture = name ? `${Bundles.MAIN_UI}mainUI2/${name}` : '';
    };
    show(this.bulletNumNodes, CFG_ClientEx.getValue(CFG_Client_Const.weaponBulletIcon));
    show(this.bulletBgNodes, CFG_ClientEx.getValue(CFG_Client_Const.weaponBulletIconBg));
    this.refreshCount();
  }

  /** A shot, or a full magazine. After the last shot he reloads. */
  refreshCount(): void {
    const magazine = this.read();
    if (!magazine || !this.node.active) return;
    this.bulletLab.string = String(magazine.count);
    // The reload begins before the slots are drawn, so this very draw already counts from its
    // start. A full magazine ends a reload early; one that is partly full leaves it running.
    if (!magazine.count && magazine.max > 0) this.startReload();
    else if (magazine.count >= magazine.max) this.reloadTime = 0;
    this.show(magazine);
  }

  /**
   * Null without a worn weapon, even if the hero has the buff. Otherwise the buff goes before the
   * weapon, and its layers count as bullets.
   */
  private read(): Magazine | null {
    const weapon = neighbours.EquipmentManager.getWearEqDataByType(WEAPON);
    if (!weapon || !this.record) return null;
    const [buff] = this.record.getBuffsByGroup(BULLET_BUFF_GROUP);
    if (buff) return { count: buff.getBuffOverlay(), max: buff.buffCfg?.initLayer ?? 0, picture: BUFF_PICTURE };
    return this.ofWeapon(weapon, this.record);
  }
  private ofWeapon(weapon: EquipmentData, { acModel }: VoUnit): Magazine | null {
    const kind = weapon.getSubType();
    // The hero's own maximum for this sort of weapon comes first, and the weapon's stands in if
    // that is 0. A weapon whose own maximum is 0 has no magazine, whatever the hero's says.
    const max = acModel.getMaxBulletByWeaponSubType(kind) || weapon.bulletMaxCount;
    if (max <= 0 || weapon.bulletMaxCount <= 0) return null;
    return { count: weapon.bulletCount, max, picture: kind - 1 };
  }

  private startReload(): void {
    // A running reload isn't begun again, or each further call at 0 bullets would push its end
    // back.
    if (this.reloadTime) return;
    const time = neighbours.EquipmentManager.getWearEqDataByType(WEAPON)?.changeBulletCD ?? 0;
    if (time <= 0) return Logger.log('换弹CD时间无效:', time);
    this.reloadStart = App.TimeManager.serverTimeMs;
    this.reloadTime = time;
  }
  protected override update(): void {
    const magazine = this.reloadTime ? this.read() : null;
    if (magazine) this.show(magazine);
  }

  private show({ count, max }: Magazine): void {
    const reloaded = this.reloadTime ? (App.TimeManager.serverTimeMs - this.reloadStart) / this.reloadTime : 1;
    if (reloaded >= 1) this.reloadTime = 0;
    // While he reloads, the slots show the share of time that has passed, not the real count: 500
    // of 2000 ms with a maximum of 12 draws 3 bullets.
    const bullets = reloaded < 1 ? reloaded * max : count;
    // A slot stands for at least one bullet. With 6 slots and a maximum of 30 each stands for 5,
    // so 12 bullets give fills of 2.4, 1.4, 0.4, -0.6 and so on: 1 and more is full, 0 and less is
    // empty. With a maximum of 4 the last two slots are hidden.
    const each = Math.max(1, max / this.bulletNumNodes.length);
    this.bulletNumNodes.forEach((slot, i) => {
      slot.node.active = this.bulletBgNodes[i]!.node.active = i < max;
      slot.fill = bullets / each - i;
    });
  }
}

import type { Bullet } from './Bullet';
import { idleBullets } from './idleBullets';

/** All bullets that are under way, by their ids. */
export class BulletManager {
  static readonly instance = new BulletManager();

  private readonly bullets = new Map<number, Bullet>();
  /** Nobody shoots while the map is cleared: a bullet's end may set off further ones. */
  isClearing = false;

  addBullet(bullet: Bullet): void {
    this.bullets.set(bullet.uId, bullet);
  }
  removeBullet(bullet: Bullet): void {
    this.bullets.delete(bullet.uId);
    bullet.destroy();
  }
  getBullet(uId: number): Bullet | null {
    return this.bullets.get(uId) ?? null;
  }
  getBulletByParams(casterUid: number, skillId: number): Bullet[] {
    return [...this.bullets.values()].filter(
      ({ voBullet, casting }) => voBullet.casterUid === casterUid && casting.skill.voSkill.skillId === skillId,
    );
  }

  removeAllBullet(): void {
    this.isClearing = true;
    for (const bullet of this.bullets.values()) this.removeBullet(bullet);
    this.isClearing = false;
  }
  clear(): void {
    this.removeAllBullet();
    idleBullets.length = 0;
  }
}

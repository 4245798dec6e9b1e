import type { VoHero } from '../unit/VoHero';

/** The player's main hero. Nobody before the server has said who he is. */
export class HeroInfo {
  voList: VoHero[] = [];
  mainHeroHandle = '';

  setVo(hero: VoHero): void {
    this.voList = [hero];
    this.mainHeroHandle = hero.handler;
  }
  getMainHero(): VoHero | null {
    return this.voList[0] ?? null;
  }
  destroy(): void {
    this.voList = [];
    this.mainHeroHandle = '';
  }
}

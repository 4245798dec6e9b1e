/** A skill at a level. */
export class SkillLv {
  id = 0;
  level = 0;

  setData(id: number, level: number): void {
    this.id = id;
    this.level = level;
  }

  clone(): SkillLv {
    return Object.assign(new SkillLv(), this);
  }
}

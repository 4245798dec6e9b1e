import { Animation, type SkeletonData, SkeletonJson } from '@esotericsoftware/spine-core';

/** Reads one figure. It has many movements and begins with one: each is read when it is first asked for. */
export class FigureReader extends SkeletonJson {
  /** By what stands for a movement until then: that has its name and its place among the others. */
  private readonly unread = new Map<Animation, object>();

  override readAnimation(movement: object, name: string, data: SkeletonData): void {
    if (!this.unread.size) data.findAnimation = (wanted) => this.find(wanted, data);
    const standIn = new Animation(name, [], 0);
    this.unread.set(standIn, movement);
    data.animations.push(standIn);
  }

  private find(name: string, data: SkeletonData): Animation | null {
    const { animations } = data;
    const index = animations.findIndex((animation) => animation.name === name);
    const found = animations[index] ?? null;
    const movement = found && this.unread.get(found);
    if (!movement) return found;
    this.unread.delete(found);
    super.readAnimation(movement, name, data); // puts it at the end
    return (animations[index] = animations.pop()!);
  }
}

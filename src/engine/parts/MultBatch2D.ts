/** Whether pictures of many textures may share a draw call. The renderer asks before it builds a batch. */
class TextureBatching {
  private isWanted = false;
  /** The renderer has compiled what it takes. Whoever wants it earlier gets it then. */
  isReady = false;

  get enable(): boolean {
    return this.isWanted && this.isReady;
  }
  set enable(enabled: boolean) {
    this.isWanted = enabled;
  }
}

export const MultBatch2D = new TextureBatching();

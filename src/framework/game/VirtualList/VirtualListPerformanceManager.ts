/** How many cells stand ready out of sight, and how many are bound in a frame. In a grid the buffer counts lines. */
interface LoadParameters {
  readonly bufferCount: number;
  readonly batchSize: number;
}

/** Share of what is in view that is bound in a frame of a reload. */
const BATCH = 0.2;
const GC_INTERVAL = 30_000;
const MAX_POOL_SIZE = 50;
const SLOW_FRAME = 33;
/** Slow frames until the list does less. */
const DROPS = 5;
const USUAL_INTERVAL = 16;

/** Decides how much a list does in advance and how often. All times are milliseconds of the game's clock. */
export class VirtualListPerformanceManager {
  private mLastUpdateTime = -Infinity;
  private mUpdateInterval = USUAL_INTERVAL;
  private mLastScrollPos = 0;
  private mLastGCTime = -Infinity;
  private mLastFrameTime = -Infinity;
  private mFrameDrops = 0;
  private mIsLowPerformance = false;

  constructor(
    private readonly autoOptimizePerformance: boolean,
    private readonly cacheRatio: number,
  ) {}

  /** Items without a length all count as in view. */
  ComputeLoadParameters(viewLength: number, itemLength: number, count: number): LoadParameters {
    const inView = itemLength > 0 ? Math.ceil(viewLength / itemLength) : count;
    return {
      bufferCount: Math.max(1, Math.ceil(inView * Math.max(0.1, this.cacheRatio))),
      batchSize: Math.max(1, Math.ceil(inView * BATCH)),
    };
  }

  AdjustParametersForPerformance(parameters: LoadParameters): LoadParameters {
    if (!this.mIsLowPerformance) return parameters;
    return {
      bufferCount: Math.max(1, Math.floor(parameters.bufferCount * 0.5)),
      batchSize: Math.max(1, Math.floor(parameters.batchSize * 0.7)),
    };
  }

  /** Whether the list should look for new cells now. The faster it scrolls, the more often. */
  UpdateScrollPerformance(position: number, now: number): boolean {
    const speed = Math.abs(position - this.mLastScrollPos);
    this.mLastScrollPos = position;
    if (this.autoOptimizePerformance) this.mUpdateInterval = speed > 20 ? 8 : speed > 10 ? 16 : 33;
    if (now - this.mLastUpdateTime <= this.mUpdateInterval) return false;
    this.mLastUpdateTime = now;
    return true;
  }

  OnScrollEnd(): void {
    this.mUpdateInterval = USUAL_INTERVAL;
  }

  /** Some slow frames in a row make the list do less, until as many quick ones have made up for them. */
  MonitorFramePerformance(now: number): void {
    if (!this.autoOptimizePerformance) return;
    if (now - this.mLastFrameTime > SLOW_FRAME) {
      this.mFrameDrops++;
      if (this.mFrameDrops >= DROPS) this.mIsLowPerformance = true;
    } else {
      this.mFrameDrops = Math.max(0, this.mFrameDrops - 0.5);
      if (this.mFrameDrops === 0) this.mIsLowPerformance = false;
    }
    this.mLastFrameTime = now;
  }

  IsLowPerformanceMode(): boolean {
    return this.mIsLowPerformance;
  }

  ShouldTriggerGC(now: number): boolean {
    return now - this.mLastGCTime >= GC_INTERVAL;
  }

  UpdateGCTime(now: number): void {
    this.mLastGCTime = now;
  }

  GetMaxPoolSize(): number {
    return MAX_POOL_SIZE;
  }

  GetMemoryUsage(now: number): { lastGCTime: number; timeUntilNextGC: number; maxPoolSize: number } {
    const timeUntilNextGC = Math.max(0, GC_INTERVAL - (now - this.mLastGCTime));
    return { lastGCTime: this.mLastGCTime, timeUntilNextGC, maxPoolSize: MAX_POOL_SIZE };
  }

  Reset(): void {
    this.mLastUpdateTime = -Infinity;
    this.mLastScrollPos = 0;
    this.mFrameDrops = 0;
    this.mIsLowPerformance = false;
  }
}

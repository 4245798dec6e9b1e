// The game doesn't use this: dots stand in the records of the features.

import type { RedPointConfig } from './RedPointConfig';

/** Descriptions of dots that a feature keeps by id until it registers them. The game's own stand in the records of its features. */
export class RedPointConfigManager {
  private static readonly configs = new Map<string, RedPointConfig>();

  static addConfig(config: RedPointConfig): void {
    RedPointConfigManager.configs.set(config.id, config);
  }
  static getConfig(id: string): RedPointConfig | undefined {
    return RedPointConfigManager.configs.get(id);
  }
  static getAllConfigs(): ReadonlyMap<string, RedPointConfig> {
    return RedPointConfigManager.configs;
  }
}

/*
 * Loads the JSON texts of the current language and copies them into a map, which stays empty until
 * a load succeeds.
 */
import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import type { Markup } from '../../engine/parts/markup';
import { LoadUtils } from '../../framework/assets/LoadUtils';
import { Singleton } from '../../framework/Singleton';

/** The texts of the current language by their source text. */
export class AutoLanguage extends Singleton {
  readonly langList = new Map<string, Markup>();

  loadLanguageJson(): Promise<string> {
    const path = `config/${App.I18nManager.language}`;
    const bundle = AppConfig.mainResBundle;
    return new Promise((resolve, reject) => {
      const keep = (texts: unknown): void => {
        // Rejects before anything is stored, so a failed load leaves the map as it was.
        if (!texts || typeof texts !== 'object') return reject(new Error(`lang load failed ${path}`));
        for (const [source, text] of Object.entries(texts)) this.langList.set(source, String(text) as Markup);
        // Released only after the copy, since the map keeps its own strings.
        LoadUtils.releaseAsset(path, 1, bundle);
        resolve('加载 lang success');
      };
      LoadUtils.load(path, 'json', keep, null, bundle);
    });
  }
}

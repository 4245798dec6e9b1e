import { CFG_Describe } from '../../config/autoCFG/ConfigInterface';
import { I18nType } from '../../config/CoreConst';
import { AutoLanguage } from '../../config/newCfg/AutoLanguage';
import { CFG_LanguageCustomize } from '../../config/newCfg/core/CFG_LanguageCustomize';
import { replaceLang } from '../../config/struct/texts';
import { Singleton } from '../../framework/Singleton';
import { fillPlaces, I18n } from './I18n';

type Params = readonly (string | number)[] | null;

/**
 * Every text that the player reads and that doesn't stand in a prefab. A text that is missing never stops a screen: the
 * player sees its key or a note.
 */
export class I18nManager extends Singleton {
  private i18n = new I18n();

  init(language: string = I18nType.ZH): void {
    this.i18n = new I18n();
    this.language = language;
  }

  get language(): string {
    return this.i18n.language;
  }
  set language(language: string) {
    this.i18n.language = language;
  }

  // Places like ${S0}

  getText(key: string, params: readonly unknown[] | null = null): string {
    return this.i18n.getText(key, params);
  }

  getTextParams(key: string, ...params: unknown[]): string {
    return this.i18n.getText(key, params);
  }

  formatText(text: string, ...params: unknown[]): string {
    return fillPlaces(text, params);
  }

  // Texts of the tables, with places like {0}

  /** Names of items, properties and other rows: their cells hold the key. */
  getLan(key: string): string {
    return AutoLanguage.getInstance().langList.get(key) || key;
  }

  getLanCustom(langId: string, params: Params = null): string {
    return replaceLang(CFG_LanguageCustomize.findInLangIdIndex(langId)?.cn ?? '', params);
  }

  /** The name of a kind of condition. */
  getLanByType(condType: number, params: Params = null): string {
    const row = CFG_LanguageCustomize.findInCondType(condType);
    return row ? replaceLang(row.cn, params) : `语言包未配置${condType}`;
  }

  getLanCustomById(id: number, params: Params = null): string {
    const row = CFG_LanguageCustomize.getOrNull(id);
    return row ? replaceLang(row.cn, params) : `没有找到W-自定义文本填写id ${id}`;
  }

  /** Help texts. */
  getLanDescribeById(id: number, params: Params = null): string {
    const row = CFG_Describe.getOrNull(id);
    return row ? replaceLang(row.cn, params) : `没有找到S-说明表id ${id}`;
  }
}

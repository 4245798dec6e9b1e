import { CFG_Describe } from '../../config/autoCFG/ConfigInterface';
import { I18nType } from '../../config/CoreConst';
import { AutoLanguage } from '../../config/newCfg/AutoLanguage';
import { CFG_LanguageCustomize } from '../../config/newCfg/core/CFG_LanguageCustomize';
import { replaceLang } from '../../config/struct/texts';
import { type Filled, type Markup, markup } from '../../engine/parts/markup';
import { Singleton } from '../../framework/Singleton';
import { fillPlaces, I18n } from './I18n';

type Param = string | number;
type Params<Value> = readonly Value[] | null;

/**
 * Every text that the player reads and that doesn't stand in a prefab. A text that is missing never stops a screen: the
 * player sees its key or a note. A text is markup, unless it was filled with a plain string: a name, for example.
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
  getLan<Key extends string>(key: Key): Filled<Key> {
    return (AutoLanguage.getInstance().langList.get(key) || key) as Filled<Key>;
  }

  getLanCustom<const Value extends Param = never>(langId: string, params: Params<Value> = null): Filled<Value> {
    return fill(CFG_LanguageCustomize.findInLangIdIndex(langId)?.cn ?? '', params);
  }

  /** The name of a kind of condition. */
  getLanByType<const Value extends Param = never>(condType: number, params: Params<Value> = null): Filled<Value> {
    const row = CFG_LanguageCustomize.findInCondType(condType);
    return fill(row?.cn ?? markup`语言包未配置${condType}`, row && params);
  }

  getLanCustomById<const Value extends Param = never>(id: number, params: Params<Value> = null): Filled<Value> {
    const row = CFG_LanguageCustomize.getOrNull(id);
    return fill(row?.cn ?? markup`没有找到W-自定义文本填写id ${id}`, row && params);
  }

  /** Help texts. */
  getLanDescribeById<const Value extends Param = never>(id: number, params: Params<Value> = null): Filled<Value> {
    const row = CFG_Describe.getOrNull(id);
    return fill(row?.cn ?? markup`没有找到S-说明表id ${id}`, row && params);
  }
}

/** Texts of the tables are ours: only a value can make the whole a plain text. */
const fill = <Value extends Param>(text: Markup, params: Params<Value>): Filled<Value> =>
  replaceLang(text, params) as Filled<Value>;

import { I18nType } from '../../config/CoreConst';
import { I18nZhConfig } from '../../config/I18nConfig';

/** The i-th place that the pattern finds takes the i-th value, whatever the place is called. Places without a value stay. */
export function fillPlaces(text: string, values: readonly unknown[]): string {
  let next = 0;
  return text.replace(/\$\{\w+\}/g, (place) => (next < values.length ? String(values[next++]) : place));
}

/** The few texts that are part of the program: how durations are said. Only Chinese has them. */
export class I18n {
  language: string = I18nType.ZH;

  getText(key: string, params: readonly unknown[] | null = null): string {
    if (this.language !== I18nType.ZH) return '';
    const template = Object.hasOwn(I18nZhConfig, key) ? I18nZhConfig[key] : undefined;
    if (template) return fillPlaces(template, params ?? []);
    console.warn(`I18nZhConfig中无key为${key}文本配置！`);
    return '';
  }
}

/** The languages of the text manager. */
export enum I18nType {
  ZH = 'cn',
  EN = 'en',
}

// biome-ignore-all lint/suspicious/noTemplateCurlyInString: the text manager fills the places

/** Durations in Chinese. ${S0} and ${S1} are filled in by the text manager. */
export const I18nZhConfig: Readonly<Record<string, string>> = {
  c_time_0: '${S0}秒',
  c_time_1: '${S0}天${S1}时',
  c_time_2: '${S0}时${S1}分',
  c_time_3: '${S0}分钟',
};

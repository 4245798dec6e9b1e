import { AppConfig } from '../../../../AppConfig';

const SETTING = import.meta.env?.VITE_CONSOLE_CODES;
const FOR_TESTERS = ['@@显示GM@@', '@@隐藏GM@@'];

/** Two texts that show and hide the buttons of testers when somebody writes them into the chat. Null for everything else. */
export function readConsoleCode(text: string): boolean | null {
  const [show, hide] = SETTING?.split(',') ?? (AppConfig.isTest ? FOR_TESTERS : []);
  if (!text) return null;
  return text === show ? true : text === hide ? false : null;
}

/*
 * Gives four buttons one document each, by counting up from the first id.
 */
import { AppConfig } from '../../../../AppConfig';
import { PlatFormUtils } from '../../../../platform/PlatFormUtils';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';

const DOCUMENTS = '/privacy/item/';
const FIRST = 221;

/** The publisher's documents, which open in the browser. */
export class SetPrivatePage extends BasePage {
  btn1!: UIButton;
  btn2!: UIButton;
  btn3!: UIButton;
  btn4!: UIButton;

  protected override onLoad(): void {
    // The order of the buttons decides the document: btn1 opens 221 and btn4 opens 224.
    [this.btn1, this.btn2, this.btn3, this.btn4].forEach((button, i) => button.setOnClick(() => open(FIRST + i), this));
  }
}

function open(id: number): void {
  // Without a base address the tap does nothing.
  if (AppConfig.apiUrl) PlatFormUtils.openUrl(`${AppConfig.apiUrl}${DOCUMENTS}${id}`);
}

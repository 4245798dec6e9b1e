import { UINumberFormatter } from '../component/numbers/UINumberFormatter';
import * as amounts from './text/amounts';
import * as itemTags from './text/itemTags';
import * as letters from './text/letters';
import * as templates from './text/templates';

/** From numbers and texts of tables to what the player reads. Each helper lies in the file of its subject. */
export const StringUtils = {
  ...amounts,
  ...templates,
  ...letters,
  ...itemTags,
  formatNumber: UINumberFormatter.formatNumber,
};

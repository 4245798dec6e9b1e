import { BasePage } from '../../../component/base/BasePage';

/** The emblems as a page of the window about growth. */
export class EmblemPage extends BasePage {}

// The game doesn't use this: its tabs are a `NavBtn` or a `NavBtnVir`.

import type { Label } from '../../../../engine/components/Label';
import { NavBtn } from './NavBtn';
import type { NavBtnData } from './NavBtnData';

interface TitledNavData extends NavBtnData {
  readonly data?: { readonly title: string };
}

/** A tab with a second line of text. */
export class CommonNavBtn extends NavBtn<TitledNavData> {
  titleLab!: Label;

  override initView(item: TitledNavData): void {
    super.initView(item);
    this.setData(item.data);
  }

  setData(data: TitledNavData['data']): void {
    this.titleLab.string = data?.title ?? '';
  }
}

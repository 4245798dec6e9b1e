/*
 * Keeps a page number between 1 and a page count and redraws the step buttons and the "page/pages"
 * label whenever it changes. Button taps and outside callers both go through `setCurrentPage`,
 * which checks the range, stores, draws and then announces. `initData` sets both numbers and draws
 * without announcing.
 */
import type { Label } from '../../../engine/components/Label';
import { Component } from '../../../engine/node/Component';
import type { UIButton } from '../buttons/UIButton';
import { showStepButtons } from '../numbers/stepButtons';

declare module '../../../engine/node/Node' {
  interface NodeEvents {
    /** The player has turned a page of a long list. */
    'page-changed': [page: number];
  }
}

type Listener = (page: number) => void;

/** Turns the pages of a list. The first one is 1. */
export class TabStepCom extends Component {
  addBtn: UIButton | null = null;
  minusBtn: UIButton | null = null;
  maxBtn: UIButton | null = null;
  minBtn: UIButton | null = null;
  numLab: Label | null = null;
  MaxPage = 0;
  CurrentPage = 0;
  private onChange: Listener | null = null;

  protected override onLoad(): void {
    // Needs no check of its own: on page 5 of 5 this asks for 6, which `setCurrentPage` drops.
    this.addBtn?.setOnClick(() => this.setCurrentPage(this.CurrentPage + 1));
    this.minusBtn?.setOnClick(() => this.setCurrentPage(this.CurrentPage - 1));
    // `setCurrentPage` would accept the page already shown and announce it again, so a jump to the
    // same page stops here.
    this.maxBtn?.setOnClick(() => this.CurrentPage < this.MaxPage && this.setCurrentPage(this.MaxPage));
    this.minBtn?.setOnClick(() => this.CurrentPage > 1 && this.setCurrentPage(1));
    this.draw();
  }

  protected override onDestroy(): void {
    this.onChange = null;
  }

  /** Tells nobody. */
  initData(pages: number, page: number): void {
    this.MaxPage = pages;
    // An empty list gives 0/0, which disables both pairs of buttons in `draw`.
    this.CurrentPage = pages > 0 ? page : 0;
    this.draw();
  }

  getCurrentPage(): number {
    return this.CurrentPage;
  }

  getMaxPage(): number {
    return this.MaxPage;
  }

  setCurrentPage(page: number): void {
    if (page < 1 || page > this.MaxPage) return;
    this.CurrentPage = page;
    this.draw();
    // Page and buttons are up to date by now, so a listener may read `getCurrentPage`. The single
    // callback runs before the node's listeners.
    this.onChange?.(page);
    this.node.emit('page-changed', page);
  }

  setPageChangedCallback(onChange: Listener | null): void {
    this.onChange = onChange;
  }

  addPageChangedListener(listener: Listener, target?: unknown): void {
    this.node.on('page-changed', listener, target);
  }

  removePageChangedListener(listener: Listener, target?: unknown): void {
    this.node.off('page-changed', listener, target);
  }

  private draw(): void {
    const { CurrentPage: page, MaxPage: pages } = this;
    showStepButtons(this, page, 1, pages);
    for (const button of [this.maxBtn, this.addBtn]) if (button) button.disabled = page >= pages;
    for (const button of [this.minBtn, this.minusBtn]) if (button) button.disabled = page <= 1;
    if (this.numLab) this.numLab.string = `${page}/${pages}`;
  }
}

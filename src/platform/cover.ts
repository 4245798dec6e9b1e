/** A quick start is over before anyone could read how far it is. */
const QUICK_MS = 2000;

/** What `index.html` shows until the first scene is there. */
export const cover = {
  tell(share: number): void {
    if (performance.now() < QUICK_MS) return;
    document.getElementById('share')?.replaceChildren(`${Math.round(share * 100)}%`);
  },

  /** Uncovers the game as soon as it has drawn its first frame. */
  lift(): void {
    const element = document.getElementById('cover');
    requestAnimationFrame(() =>
      requestAnimationFrame(() => {
        element?.classList.add('lifted');
        element?.addEventListener('transitionend', () => element.remove());
      }),
    );
  },

  /** For pictures of single screens. */
  remove(): void {
    document.getElementById('cover')?.remove();
  },
};

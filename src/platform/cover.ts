/** What `index.html` shows until the first scene is there. */
export const cover = {
  tell(share: number): void {
    document.getElementById('state')?.replaceChildren(`加载中…… ${Math.round(share * 100)}%`);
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

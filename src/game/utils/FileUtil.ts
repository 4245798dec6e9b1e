// The game doesn't use this: nobody chooses files there.

/** Files of the player's device. In a web page only. */
export class FileUtil {
  /** Lets the player choose a file and gives its text; nothing if it can't be read. */
  static read(target: unknown, callback: (text: string | undefined) => void, accept = ''): void {
    choose(accept, ([file]) => {
      file?.text().then(
        (text) => callback.call(target, text),
        () => callback.call(target, undefined),
      );
    });
  }

  static readFlies(target: unknown, callback: (files: readonly File[]) => void, accept = ''): void {
    choose(accept, (files) => callback.call(target, files));
  }

  static donwload(text: string, name: string): void {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(new Blob([text], { type: 'application/octet-stream' }));
    link.download = name;
    link.click();
    URL.revokeObjectURL(link.href);
  }
}

function choose(accept: string, onChosen: (files: readonly File[]) => void): void {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', multiple: true, accept });
  input.addEventListener('change', () => {
    if (input.files?.length) onChosen([...input.files]);
  });
  input.click();
}

import { ImageSource, Texture } from 'pixi.js';
import type { AssetSource, Picture } from '../assets/source';
import type { Prefab } from '../prefab/prefab';

type Prefabs = Readonly<Record<string, () => Promise<unknown>>>;

/** Files from the page's server, below `/assets/`. Bundles with an address of their own may lie elsewhere. */
export class PageSource implements AssetSource {
  /** `prefabs` are the loaders of all prefab files by their place in the project. */
  constructor(private readonly prefabs: Prefabs) {}

  async files(address: string, version: string | null): Promise<readonly string[]> {
    const answer = await request(`${urlOf(address)}/files.json${version ? `?v=${encodeURIComponent(version)}` : ''}`);
    return (await answer.json()) as string[];
  }

  async bytes(address: string, file: string): Promise<Uint8Array> {
    return new Uint8Array(await (await request(`${urlOf(address)}/${file}`)).arrayBuffer());
  }

  async picture(address: string, file: string): Promise<Picture> {
    const blob = await (await request(`${urlOf(address)}/${file}`)).blob();
    const image = await createImageBitmap(blob, { premultiplyAlpha: 'premultiply' });
    const source = new ImageSource({ resource: image, alphaMode: 'premultiplied-alpha' });
    return { texture: new Texture({ source }), width: image.width, height: image.height };
  }

  async prefab(address: string, file: string): Promise<Prefab> {
    const name = address.slice(address.lastIndexOf('/') + 1);
    const load = this.prefabs[`/assets/${name}/${file}`];
    if (!load) throw new Error(`There is no prefab ${file} in the bundle ${name}.`);
    return ((await load()) as { default: Prefab }).default;
  }
}

const urlOf = (address: string): string => (address.includes('/') ? address : `/assets/${address}`);

async function request(url: string): Promise<Response> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`${url} answered ${answer.status}.`);
  return answer;
}

/** Where packages come from, as the launch record has it. */
export interface PackagePlaces {
  readonly useOverseasCdn?: unknown;
  readonly isPreRelease?: unknown;
  readonly cn_CDN_prefix?: string;
  readonly hw_CDN_prefix?: string;
  readonly review_CDN_folder?: string;
  readonly release_CDN_folder?: string;
}

const swap = (address: string, from = '', to = ''): string =>
  from && from !== to ? address.replace(from, () => to) : address;

/** The same address on the server that is nearest, and in the folder of reviewed or released content. */
export function addressFor(address: string, places: PackagePlaces): string {
  const { cn_CDN_prefix: home, hw_CDN_prefix: abroad, review_CDN_folder, release_CDN_folder } = places;
  const near = places.useOverseasCdn === true ? swap(address, home, abroad) : swap(address, abroad, home);
  return places.isPreRelease === true
    ? swap(near, release_CDN_folder, review_CDN_folder)
    : swap(near, review_CDN_folder, release_CDN_folder);
}

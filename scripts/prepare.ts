/**
 * Makes what follows from the sources and isn't kept in the repository. Each step does nothing if it is up to date.
 * The later ones are loaded late: they may read what the earlier ones made.
 */
export async function prepare(): Promise<void> {
  await import('../proto/generate');
  const { makeMaps } = await import('../demo/maps/make');
  makeMaps();
  const { packTables } = await import('../demo/tables/pack');
  await packTables();
  const { makeSmallMaps } = await import('../demo/art/world/smallMaps');
  await makeSmallMaps();
  const { makeWorldPicture } = await import('../demo/art/world/worldPicture');
  await makeWorldPicture();
}

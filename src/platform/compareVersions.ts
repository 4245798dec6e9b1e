/**
 * Above 0 if the first is newer. Missing parts count as 0: 1.0 is 1. Parts that aren't numbers make neither newer, unless
 * `otherwise` says what they count.
 */
export function compareVersions(first: string, second: string, otherwise = Number.NaN): number {
  const read = (part: string): number => {
    const value = Number.parseInt(part, 10);
    return Number.isNaN(value) ? otherwise : value;
  };
  const [a, b] = [first, second].map((version) => version.split('.').map(read));
  for (let i = 0; i < Math.max(a!.length, b!.length); i++) {
    const difference = (a![i] ?? 0) - (b![i] ?? 0);
    if (difference !== 0) return difference;
  }
  return 0;
}

/** The picture of the ground on which a fight takes place, by the `mapRes` of its row. */
export function groundOf({ mapRes }: { mapRes?: number } = {}): string {
  const map = mapRes || 1;
  return `map/${map}/${map}.jpg`;
}

/** The picture of the ground on which a fight takes place, by the `mapRes` of its row. */
export function groundOf({ mapRes }: { mapRes?: number } = {}): string {
  const map = mapRes || 1;
  return `map/${map}/${map}.jpg`;
}

/** Ten chapters by day, then the same by night. */
const CHAPTERS = 10;
const NIGHT = '#8c94c8';
/** The open book, the fire and the crystals shine by themselves. */
const SHINING = [5, 6, 7];

/** What stands beside the road there; other grounds have nothing. */
export function landmarkOf({ mapRes }: { mapRes?: number } = {}) {
  const map = mapRes || 1;
  if (map > 2 * CHAPTERS) return { skin: '' };
  const chapter = ((map - 1) % CHAPTERS) + 1;
  const isDark = map > CHAPTERS && !SHINING.includes(chapter);
  return { skin: `ui/bgs/landmark${chapter}.webp`, tint: isDark ? NIGHT : '#ffffff' };
}

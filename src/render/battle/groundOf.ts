/** Path of the ground's picture, by the `mapRes` of the fight's row. */
export function groundOf({ mapRes }: { mapRes?: number } = {}): string {
  const map = mapRes || 1;
  return `map/${map}/${map}.jpg`;
}

/** Number of chapters. Their grounds by day come first, then the same ones by night. */
const CHAPTERS = 10;
const NIGHT = '#8c94c8';
/**
 * Chapters whose landmarks glow, and so aren't darkened at night: the open book, the fire and the
 * crystals.
 */
const SHINING = [5, 6, 7];

/** The landmark beside the road; other grounds have none. */
export function landmarkOf({ mapRes }: { mapRes?: number } = {}) {
  const map = mapRes || 1;
  if (map > 2 * CHAPTERS) return { skin: '' };
  const chapter = ((map - 1) % CHAPTERS) + 1;
  const isDark = map > CHAPTERS && !SHINING.includes(chapter);
  return { skin: `ui/bgs/landmark${chapter}.webp`, tint: isDark ? NIGHT : '#ffffff' };
}

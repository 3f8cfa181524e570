/** Portraits of whoever has a model: its number ends in the two digits of a look. */

export const portraitOf = (model: number): string => `ui/portraits/${Math.floor(model / 100)}.png`;

/** The same with more pixels, for whom a whole page belongs to. */
export const largePortraitOf = (model: number): string =>
  `ui/portraits/${Math.floor(model / 100)}_large.webp`;

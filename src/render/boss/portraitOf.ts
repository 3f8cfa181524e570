/**
 * Portraits belong to figures. A model's id is its figure's id followed by two digits for the look.
 */

const figureOf = (model: number) => Math.floor(model / 100);

export const portraitOf = (model: number): string => `ui/portraits/${figureOf(model)}.png`;

/** High-resolution version for full pages. */
export const largePortraitOf = (model: number): string => largePortrait(figureOf(model));
export const largePortrait = (figure: number): string => `ui/portraits/${figure}_large.webp`;

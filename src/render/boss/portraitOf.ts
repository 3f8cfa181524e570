/** Portraits belong to figures. A model's number is that of its figure, followed by the two digits of a look. */

const figureOf = (model: number) => Math.floor(model / 100);

export const portraitOf = (model: number): string => `ui/portraits/${figureOf(model)}.png`;

/** With more pixels, for somebody who has a whole page. */
export const largePortraitOf = (model: number): string => largePortrait(figureOf(model));
export const largePortrait = (figure: number): string => `ui/portraits/${figure}_large.webp`;

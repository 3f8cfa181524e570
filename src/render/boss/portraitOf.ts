/** The large picture of whoever has this model: its number ends in the two digits of a look. */
export const portraitOf = (model: number): string => `ui/portraits/${Math.floor(model / 100)}.png`;

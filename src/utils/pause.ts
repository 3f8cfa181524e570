/** Lets the page draw and hear the player before long work goes on. */
export const pause = () => new Promise<void>((resolve) => setTimeout(resolve));

/** Yields to the browser during long tasks, so that it can draw and handle input. */
export const pause = () => new Promise<void>((resolve) => setTimeout(resolve));

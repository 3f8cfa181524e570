/** How the piece `DayLantern` shows one of several days in a row, of which the player looks at one. */

interface LanternDay {
  day: string;
  isLit: boolean;
  isChosen: boolean;
  /** Something can be taken. */
  isReady: boolean;
  /** All of it was taken. */
  isDone?: boolean;
}

export const dayLantern = ({ day, isLit, isChosen, isReady, isDone = false }: LanternDay) => ({
  day,
  light: { visible: isReady },
  lantern: { skin: `ui/days/${isLit ? 'lit' : 'dark'}.png`, alpha: isLit ? 1 : 0.6 },
  had: { visible: isDone },
  dot: { visible: isReady },
  chosen: { visible: isChosen },
});

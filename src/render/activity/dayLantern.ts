/** Data of the piece `DayLantern`, which shows one of several selectable days. */

interface LanternDay {
  day: string;
  isLit: boolean;
  isChosen: boolean;
  /** Something can be claimed. */
  isReady: boolean;
  /** Everything has been claimed. */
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

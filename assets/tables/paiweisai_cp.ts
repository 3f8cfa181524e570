/** The grades of the ranked season: six lanterns of three steps each, and above them the king. */

import { goods } from '#balance';

const LANTERNS = ['竹灯', '铜灯', '银灯', '金灯', '玉灯', '琉璃灯'];
const STEPS = 3;
const KING = LANTERNS.length * STEPS + 1;

/** Points of a step, and how many of those that protect it. */
const POINTS = 100;
const PROTECTION = 40;

const INGOTS = 2;
const COGS = 480035;
/** What a regular player gets at a season's end, in m, who stands in the middle. */
const SEASON = 70;

export default Array.from({ length: KING }, (_, at) => {
  const id = at + 1;
  const lantern = Math.floor(at / STEPS);
  const isKing = id === KING;
  /** Whoever lights a lantern for the first time; the first one burns already. */
  const isNew = at % STEPS === 0 && at > 0;
  const share = 0.5 + at / KING;
  return {
    id,
    name: isKing ? '王者' : `${LANTERNS[lantern]}${(at % STEPS) + 1}段`,
    nameRes: '',
    totalPoints: isKing ? at * POINTS : id * POINTS,
    reqPoints: POINTS,
    downPoints: PROTECTION,
    levRwdStr: isNew ? `${goods(10 + 4 * lantern, INGOTS)}|${goods(10 + 4 * lantern, COGS)}` : '0',
    seasonRwd: `${goods(SEASON * share * 0.5, INGOTS)}|${goods(SEASON * share * 0.5, COGS)}`,
    icon: `ui/ranked/lantern${lantern}.png`,
    SmallIcon: `ui/ranked/small${lantern}.png`,
    bgEff: `${11600 + lantern}`,
    fgEff: `${11610 + lantern}`,
    upLevReq: isKing ? '0' : '2_3',
  };
});

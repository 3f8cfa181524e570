/** Keeps the figures of the main line-up in memory, so that the idle scene and the editor never wait for them. */

import { CardFormatDefine } from '#enmu/card';
import { CardUtils } from '#logic/entity/CardUtils';
import { FigureKeeper } from '../../eff/animate/FigureKeeper';

const keeper = new FigureKeeper();

/** To be called whenever the line-up may be another one. */
export function keepMainFigures() {
  const heroes = CardUtils.getLineUp(CardFormatDefine.CardFormatDefine_Normal);
  keeper.keep(heroes.map(({ ModelScene }) => ModelScene));
}

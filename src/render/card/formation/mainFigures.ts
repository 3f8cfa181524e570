/**
 * Caches the figures of the main line-up, so that neither the idle scene nor the editor has to load
 * them.
 */

import { CardFormatDefine } from '#enmu/card';
import { CardUtils } from '#logic/entity/CardUtils';
import { FigureKeeper } from '../../eff/animate/FigureKeeper';

const keeper = new FigureKeeper();

/** Call this whenever the line-up may have changed. */
export function keepMainFigures() {
  const heroes = CardUtils.getLineUp(CardFormatDefine.CardFormatDefine_Normal);
  keeper.keep(heroes.map(({ ModelScene }) => ModelScene));
}

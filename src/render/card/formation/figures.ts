/** The figures of the heroes who stand in an editor: each hero has one, which goes with him from place to place. */

import { Ease, handler, mainTimer, type Node, Tween } from '#engine';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { RoleBase } from '../../role/RoleBase';

const SIZE = 0.92;
const WALK_MS = 220;
/** How those who weren't there before come down on their place, and how others leave. */
const HEIGHT = 70;
const LAND_MS = 260;
const LEAVE_MS = 140;

const standing = new Map<string, RoleBase>();

/** Brings a hero's figure to a box, from wherever it stands. */
export function bringFigure(hero: EntityCard, box: Node): Node {
  const figure = figureOf(hero);
  if (figure.parent === box) return figure;
  const from = figure.displayed && figure.localToGlobal({ x: 0, y: 0 });
  box.addChild(figure);
  if (from) walkHome(figure, from);
  else land(figure);
  return figure;
}

/** His figure, which is made when it is first asked for. */
export function figureOf(hero: EntityCard): RoleBase {
  const key = `${hero.OId || hero.CardID}:${hero.ModelScene}`;
  const known = standing.get(key);
  if (known && !known.destroyed) return known;
  const figure = makeFigure(hero);
  figure.name = key;
  standing.set(key, figure);
  return figure;
}

/** Moves a figure from a point of the stage to its place. */
export function walkHome(figure: Node, from: { x: number; y: number }) {
  const { x, y } = figure.parent!.globalToLocal(from);
  Tween.clearAll(figure);
  figure.alpha = 1;
  figure.pos(x, y);
  Tween.to(figure, { x: 0, y: 0 }, WALK_MS, { ease: Ease.cubicOut });
}

/** Takes a figure away, unless it has gone to another box. */
export function dismiss(figure: Node) {
  standing.delete(figure.name);
  Tween.clearAll(figure);
  const done = handler(figure, figure.destroy);
  Tween.to(figure, { alpha: 0, y: -HEIGHT / 2 }, LEAVE_MS, { done });
}

function makeFigure({ ModelScene }: EntityCard): RoleBase {
  const figure = FeatureUtils.getMonsterModel(ModelScene) as unknown as RoleBase;
  // Fights may stand still meanwhile.
  figure.clock = mainTimer;
  figure.scale(SIZE);
  return figure;
}

function land(figure: Node) {
  Tween.clearAll(figure);
  figure.pos(0, -HEIGHT).alpha = 0;
  Tween.to(figure, { y: 0, alpha: 1 }, LAND_MS, { ease: Ease.backOut });
}

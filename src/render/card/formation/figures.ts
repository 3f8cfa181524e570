/**
 * The heroes' figures in line-up editors. Each hero has one figure, which moves along from place to
 * place.
 */

import { Ease, handler, mainTimer, type Node, Tween } from '#engine';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { RoleBase } from '../../role/RoleBase';

const SCALE = 0.92;
const WALK_MS = 220;
/** Drop height in px of new figures, and how long they take to land and to fade out. */
const DROP_HEIGHT = 70;
const LAND_MS = 260;
const LEAVE_MS = 140;

const figures = new Map<string, RoleBase>();

/** Moves a hero's figure to a box, from its present position if it is visible. */
export function bringFigure(hero: EntityCard, box: Node): Node {
  const figure = figureOf(hero);
  if (figure.parent === box) return figure;
  const from = figure.displayed && figure.localToGlobal({ x: 0, y: 0 });
  box.addChild(figure);
  if (from) animateToPlace(figure, from);
  else land(figure);
  return figure;
}

/** Returns the hero's figure, which is created on first use. */
export function figureOf(hero: EntityCard): RoleBase {
  const key = `${hero.OId || hero.CardID}:${hero.ModelScene}`;
  const known = figures.get(key);
  if (known && !known.destroyed) return known;
  const figure = makeFigure(hero);
  figure.name = key;
  figures.set(key, figure);
  return figure;
}

/** Animates a figure from a point of the stage to its place. */
export function animateToPlace(figure: Node, from: { x: number; y: number }) {
  const { x, y } = figure.parent!.globalToLocal(from);
  Tween.clearAll(figure);
  figure.alpha = 1;
  figure.pos(x, y);
  Tween.to(figure, { x: 0, y: 0 }, WALK_MS, { ease: Ease.cubicOut });
}

/** Fades a figure out and destroys it. */
export function dismiss(figure: Node) {
  figures.delete(figure.name);
  Tween.clearAll(figure);
  const done = handler(figure, figure.destroy);
  Tween.to(figure, { alpha: 0, y: -DROP_HEIGHT / 2 }, LEAVE_MS, { done });
}

function makeFigure({ ModelScene }: EntityCard): RoleBase {
  const figure = FeatureUtils.getMonsterModel(ModelScene) as unknown as RoleBase;
  // Keeps moving while fights are paused.
  figure.clock = mainTimer;
  figure.scale(SCALE);
  return figure;
}

function land(figure: Node) {
  Tween.clearAll(figure);
  figure.pos(0, -DROP_HEIGHT).alpha = 0;
  Tween.to(figure, { y: 0, alpha: 1 }, LAND_MS, { ease: Ease.backOut });
}

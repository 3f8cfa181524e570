/** The city's background: wider than the screen, draggable, with parallax layers. */

import { Ease, handler, type Node, type PointerInput, stage, Tween } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Views } from '#views';

/** Width of the far layers, which limits what wide screens can show. */
const MAX_WIDTH = 1200;
const SKY_WIDTH = 900;
const TOP = 30;
/** Initial position, with the palace in view. */
const FIRST_X = -60;
/** Default for `pressedX`. */
const MIDDLE = -625;
const CENTRING_MS = 1000;

export class CityMap {
  /** Position of the map at the last press. */
  pressedX = MIDDLE;

  constructor(private readonly view: Views['zhujiemian1']) {}

  created() {
    const { imgSysMap: map } = this.view;
    map.pos(FIRST_X, TOP);
    map.on('press', this, this.take);
    map.on('drag', this, this.moved);
    this.view.on('resize', this, this.fit);
    this.view.on('display', this, this.shown, [true]);
    this.view.on('undisplay', this, this.shown, [false]);
    this.fit();
    this.shown(this.view.displayed);
  }

  /** Centre of the screen in map coordinates. */
  get middle(): number {
    return this.view.boxSysMap.width / 2 - this.view.imgSysMap.x;
  }

  /** Leftmost scroll position. */
  private get leftEnd(): number {
    return this.view.boxSysMap.width - this.view.imgSysMap.width;
  }

  private take(input: PointerInput) {
    const step = GlobalRef.s_YinDao.NowGuide?.Cur;
    // Don't scroll while a tutorial points at something.
    if (step?.Force && step.WaitingOper) return;
    const { imgSysMap: map } = this.view;
    this.pressedX = map.x;
    const area = { x: this.leftEnd, y: TOP, width: -this.leftEnd, height: 0 };
    input.drag(map, { area, inertia: true });
  }

  /** Moves the layers by their width, so that all reach their right end together. */
  private moved() {
    const { imgSysMap: map, boxScrollBg1, boxScroll2, boxScroll3, boxScrollBg4 } = this.view;
    for (const layer of [boxScrollBg1, boxScroll2, boxScroll3, boxScrollBg4]) {
      layer.x = (map.x * (map.width - layer.width)) / this.leftEnd;
    }
  }

  /** Scrolls a house to the centre for the tutorial, allowing for the speed of its layer. */
  ChkTween2(node: Node) {
    const { imgSysMap: map, boxSysMap } = this.view;
    let layer = node;
    while (layer.parent && layer.parent !== map) layer = layer.parent;
    const speed = (boxSysMap.width - layer.width) / this.leftEnd;
    const now = boxSysMap.globalToLocal(node.localToGlobal({ x: node.width / 2, y: 0 })).x;
    const way = speed ? (boxSysMap.width / 2 - now) / speed : 0;
    const x = between(this.leftEnd, map.x + way, 0);
    const update = handler(this, this.moved);
    Tween.to(map, { x }, CENTRING_MS, { ease: Ease.quadOut, update });
  }

  /** Adds dark edges on screens larger than the map. */
  private fit() {
    const { view } = this;
    const { boxSysMap, imgSysMap: map, imgTopBg, imgBottomBg, boxScrollBg1, imgScrollBg1 } = view;
    boxSysMap.width = Math.min(view.width, MAX_WIDTH);
    const { width, height } = boxSysMap;
    boxScrollBg1.width = imgScrollBg1.width = Math.max(SKY_WIDTH, width);
    map.x = between(this.leftEnd, map.x, 0);
    this.moved();
    // The bars avoid a phone's camera, but the map extends up to the screen's edge.
    const above = stage.height - view.height;
    boxSysMap.centerY = -above / 2;
    const edge = Math.max(0, (stage.height - height) / 2);
    for (const image of [imgTopBg, imgBottomBg]) image.size(view.width, edge);
    imgTopBg.y = -above;
    imgBottomBg.y = view.height - edge;
    this.cut();
  }

  private shown(isShown: boolean) {
    if (isShown) stage.on('frame', this, this.cut);
    else stage.off('frame', this, this.cut);
  }

  /** Clips what the bars hide, to save fill rate on phones. */
  private cut() {
    const { boxSysMap, boxHeadInfo } = this.view;
    const { width, height } = boxSysMap;
    const row = (bar: Node, y: number) => boxSysMap.globalToLocal(bar.localToGlobal({ x: 0, y })).y;
    const bar = GlobalRef.s_FunEntry.view?.boxBottom;
    const isHidden = boxHeadInfo.isOpaque && this.view.height === stage.height;
    const top = isHidden ? Math.max(0, row(boxHeadInfo, boxHeadInfo.height)) : 0;
    const bottom = bar?.displayed && bar.isOpaque ? Math.min(height, row(bar, 0)) : height;
    // Don't clip houses at the sides.
    const beyond = width < this.view.width ? 0 : this.view.imgSysMap.width;
    boxSysMap.clip = { x: -beyond, y: top, width: width + 2 * beyond, height: bottom - top };
  }
}

function between(least: number, value: number, most: number): number {
  return Math.max(least, Math.min(most, value));
}

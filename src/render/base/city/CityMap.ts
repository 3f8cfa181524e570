/** The ground of the city: wider than the screen, dragged across it, in layers that move past each other. */

import { Ease, handler, type Node, type PointerInput, stage, Tween } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Views } from '#views';

/** The width of the far layers, which is all that wide screens can show. */
const MOST_WIDTH = 1200;
const SKY_WIDTH = 900;
const TOP = 30;
/** From here the player sees the palace first. */
const FIRST_X = -60;
/** Where the map counts as pressed before anybody has. */
const MIDDLE = -625;
const CENTRING_MS = 1000;

export class CityMap {
  /** Where it lay when it was pressed last. */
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

  /** The middle of the screen, on the map. */
  get middle(): number {
    return this.view.boxSysMap.width / 2 - this.view.imgSysMap.x;
  }

  /** How far to the left it can go until its right end is seen. */
  private get leftEnd(): number {
    return this.view.boxSysMap.width - this.view.imgSysMap.width;
  }

  private take(input: PointerInput) {
    const step = GlobalRef.s_YinDao.NowGuide?.Cur;
    // The tutorial points at something that must stay where it is.
    if (step?.Force && step.WaitingOper) return;
    const { imgSysMap: map } = this.view;
    this.pressedX = map.x;
    const area = { x: this.leftEnd, y: TOP, width: -this.leftEnd, height: 0 };
    input.drag(map, { area, inertia: true });
  }

  /** The narrower a layer, the farther away it seems; each comes to its right end together with the map. */
  private moved() {
    const { imgSysMap: map, boxScrollBg1, boxScroll2, boxScroll3, boxScrollBg4 } = this.view;
    for (const layer of [boxScrollBg1, boxScroll2, boxScroll3, boxScrollBg4]) {
      layer.x = (map.x * (map.width - layer.width)) / this.leftEnd;
    }
  }

  /** Brings a house to the middle of the screen, so that the tutorial can point at it: far ones move less than the map. */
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

  /** Screens that are larger than the map have dark edges. */
  private fit() {
    const { view } = this;
    const { boxSysMap, imgSysMap: map, imgTopBg, imgBottomBg, boxScrollBg1, imgScrollBg1 } = view;
    boxSysMap.width = Math.min(view.width, MOST_WIDTH);
    const { width, height } = boxSysMap;
    boxScrollBg1.width = imgScrollBg1.width = Math.max(SKY_WIDTH, width);
    map.x = between(this.leftEnd, map.x, 0);
    this.moved();
    // The city's bars keep clear of a phone's camera, its ground reaches up beside it.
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

  /** Leaves out what the bars above and below hide: a phone would paint it for nothing. */
  private cut() {
    const { boxSysMap, boxHeadInfo } = this.view;
    const { width, height } = boxSysMap;
    const row = (bar: Node, y: number) => boxSysMap.globalToLocal(bar.localToGlobal({ x: 0, y })).y;
    const bar = GlobalRef.s_FunEntry.view?.boxBottom;
    const isHidden = boxHeadInfo.isOpaque && this.view.height === stage.height;
    const top = isHidden ? Math.max(0, row(boxHeadInfo, boxHeadInfo.height)) : 0;
    const bottom = bar?.displayed && bar.isOpaque ? Math.min(height, row(bar, 0)) : height;
    // Houses beyond the screen's sides are no less there.
    const beyond = width < this.view.width ? 0 : this.view.imgSysMap.width;
    boxSysMap.clip = { x: -beyond, y: top, width: width + 2 * beyond, height: bottom - top };
  }
}

function between(least: number, value: number, most: number): number {
  return Math.max(least, Math.min(most, value));
}

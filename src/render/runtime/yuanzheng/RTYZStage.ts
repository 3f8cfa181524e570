/** A place on the expedition map: a pillar with an object or figure, and a label. */

import { Box, Ease, type Handler, type Node, Tween } from '#engine';
import { FeatureUtils } from '#logic/entity/FeatureUtils';

export interface ShownPlace {
  /** Picture of an object, or id of a figure. */
  thing?: string | undefined;
  figure?: string | undefined;
  board: string;
  isElite?: boolean;
  /** Selectable now; further ahead; skipped; current or completed. */
  state: 'open' | 'far' | 'passed' | 'done';
  tapped: Handler;
}

const FIGURE_HEIGHT = 150;
const DROP = 260;
const DROP_MS = 200;
const GAP_MS = 60;
const PALE = 0.55;

export class RTYZStage extends Box {
  private shown: ShownPlace | null = null;
  private figure = '';

  created() {
    this.on('click', this, () => this.shown?.tapped.run());
  }

  private get model(): Node {
    return this.getChildByName('model')!;
  }

  protected override showData(place: ShownPlace | null) {
    this.shown = place;
    this.visible = !!place;
    if (!place) return;
    const { thing, figure = '', board, isElite, state } = place;
    const isThere = state !== 'done';
    this.fillChildren({
      thing: { visible: isThere && !!thing, skin: thing ? `ui/yuanzheng/${thing}.png` : '' },
      model: { visible: isThere },
      board: { visible: !!board, skin: `ui/yuanzheng/board${isElite ? 'Elite' : ''}.png` },
      labBoard: board,
      tick: { visible: state === 'done' && !!board },
    });
    this.alpha = state === 'far' ? PALE : 1;
    this.gray = state === 'passed';
    if (this.figure === figure) return;
    this.figure = figure;
    this.model.destroyChildren();
    if (figure) this.model.addChild(FeatureUtils.getFigure(figure, FIGURE_HEIGHT));
  }

  /** Whether the cell takes part in the map's opening animation. */
  get onStage(): boolean {
    return this.displayed && !!this.shown;
  }
  /** Drops the figure or object onto the pillar; `order` delays it. */
  dropModel(order: number) {
    for (const name of ['model', 'thing']) {
      const node = this.getChildByName(name)!;
      const { y } = node;
      Tween.clearAll(node);
      node.y = y - DROP;
      Tween.to(node, { y }, DROP_MS, { delay: order * GAP_MS, ease: Ease.cubicOut });
    }
  }
}

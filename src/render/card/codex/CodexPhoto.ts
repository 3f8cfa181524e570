/**
 * The group photo of a camp: heroes that the player has had in front, silhouettes of the others
 * behind.
 */

import { brightness, type Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FeatureUtils, type Figure } from '#logic/entity/FeatureUtils';
import type { CodexEntry } from './codexGroups';

const WIDTH = 750;
/** Maximum number of heroes in each row. */
const MAX_FRONT = 5;
const MAX_BACK = 7;
const FRONT = { step: 138, height: 190 };
const BACK = { step: 104, height: 176 };
const SILHOUETTE = [brightness(-100)];

export class CodexPhoto {
  private figures: Figure[] = [];
  private shown = '';

  constructor(
    private readonly back: Node,
    private readonly front: Node,
  ) {
    back.filters = SILHOUETTE;
  }

  show(entries: readonly CodexEntry[], isMet: (id: number) => boolean) {
    const met = entries.filter(({ tpl }) => isMet(tpl.id)).slice(0, MAX_FRONT);
    const others = entries.filter(({ tpl }) => !isMet(tpl.id)).slice(0, MAX_BACK);
    const shown = [met, others].map((row) => row.map(modelOf)).join('|');
    if (shown === this.shown) return;
    this.clear();
    this.shown = shown;
    this.lineUp(this.back, others, BACK);
    this.lineUp(this.front, met, FRONT);
  }

  private lineUp(row: Node, entries: readonly CodexEntry[], { step, height }: typeof FRONT) {
    entries.forEach((entry, i) => {
      const figure = row.addChild(FeatureUtils.getFigure(modelOf(entry), height));
      figure.x = WIDTH / 2 + (i - (entries.length - 1) / 2) * step;
      this.figures.push(figure);
    });
  }

  clear() {
    for (const figure of this.figures) figure.destroy();
    this.figures = [];
    this.shown = '';
  }
}

/** The model includes the skin that the player has chosen for the hero's family. */
const modelOf = ({ card }: CodexEntry): string => GlobalRef.s_CardDisTip.GetUIMod(card.Tpl);

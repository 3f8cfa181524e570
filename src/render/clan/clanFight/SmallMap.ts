/**
 * Minimap of the battlefield: islands in guild colours, the visible area, and the player's
 * position.
 */

import { Ease, handler, type Node, type PointerInput, Tween } from '#engine';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Taps, Views } from '#views';
import type { Part } from '../../MgrCmn';
import type { MgrClanFight } from './MgrClanFight';

type Lay = Views['clanFight/clanFightMain'];

const FOLD_MS = 200;

export class SmallMap implements Part<Lay> {
  constructor(private readonly battle: MgrClanFight) {}

  taps(): Taps<'clanFight/clanFightMain'> {
    const { boxMapScale, imgMapArrow, listPlayers, playersTipArrow } = this.lay;
    return {
      btnSmallMap: () => fold(boxMapScale, imgMapArrow, !boxMapScale.visible),
      btnRunning: () => fold(listPlayers, playersTipArrow, !listPlayers.visible),
      btnScaleSmall: () => this.showAll(true),
      btnBackNormal: () => this.showAll(false),
    };
  }
  private get lay(): Lay {
    return this.battle.uiView!;
  }
  /** Scale of the minimap. */
  private get share() {
    // Multiplying by this leads from the large map to the minimap, dividing leads back. A minimap
    // 200 wide for a map 4000 wide gives 0.05, so x = 2000 on the map is 100 here.
    const { smallMap, boxMap } = this.lay;
    return { x: smallMap.width / boxMap.width, y: smallMap.height / boxMap.height };
  }

  bind() {
    this.lay.smallMap.on('click', this, this.goThere);
    // The frame's size depends on the sea's size, so it has to be redrawn when that changes.
    this.lay.boxSea.on('resize', this, this.drawFrame);
  }
  /**
   * Gives each opening the same start, with both boxes unfolded and the map at normal size. The
   * frame comes last, as it is computed from the map's current place and size.
   */
  unfold() {
    const { boxMapScale, imgMapArrow, listPlayers, playersTipArrow } = this.lay;
    fold(boxMapScale, imgMapArrow, true);
    fold(listPlayers, playersTipArrow, true);
    this.showAll(false);
    this.drawFrame();
  }

  drawFrame() {
    const { smallView, boxMap, boxSea } = this.lay;
    const { x, y } = this.share;
    smallView.size(boxSea.width * x, boxSea.height * y);
    // Takes the map's point in the middle of the sea and scales it. With a sea 1000 wide and the
    // map at x = -1500, that is 500 + 1500 = 2000, or 100 at a scale of 0.05.
    smallView.pos((boxSea.width / 2 - boxMap.x) * x, (boxSea.height / 2 - boxMap.y) * y);
  }
  private goThere(input: PointerInput) {
    // The pointer reports stage coordinates, which must be made relative to the minimap before
    // they can be scaled up.
    const point = this.lay.smallMap.globalToLocal({ x: input.stageX, y: input.stageY });
    const { x, y } = this.share;
    this.lay.boxMap.scrollTo({ x: point.x / x, y: point.y / y });
  }

  drawSpots() {
    for (const { id, coordinate } of CmnTable.GetLBList('clan_war_field_cp')) {
      // Spots are found by the name in `coordinate`; a row of the table without a spot is skipped.
      const spot = this.lay.boxSpots.getChildByName(coordinate);
      if (spot)
        Object.assign(spot, { skin: `ui/clan_war/spot${this.lay.boxMap.colourOf(id)}.png` });
    }
  }
  /** Moves the marker to the player's island, or hides it. */
  drawPlace(island: Node | undefined) {
    const { currentPos } = this.lay;
    const { x, y } = this.share;
    currentPos.visible = !!island;
    if (island)
      currentPos.pos((island.x + island.width / 2) * x, (island.y + island.height / 2) * y);
  }

  /** Toggles the full map, on which everything else is hidden. */
  private showAll(isAll: boolean) {
    const { boxMap, boxNoFight, boxStates, boxLow, boxBar, boxScaleSmall } = this.lay;
    boxScaleSmall.visible = isAll;
    for (const box of [boxNoFight, boxStates, boxLow, boxBar]) box.visible = !isAll;
    if (isAll) boxMap.setMiddleSize();
    else boxMap.setNormalSize();
  }
}

/** Folds or unfolds a box and turns its arrow. */
function fold(box: Node, arrow: Node, isOpen: boolean) {
  // Stops a movement that is still running. Otherwise the end of an earlier folding could hide a
  // box that has just been unfolded.
  Tween.clearAll(box);
  arrow.rotation = isOpen ? 0 : 180;
  // The box must be visible while it moves, also when folding; `setVisible` hides it once the
  // tween is done.
  box.visible = true;
  const done = handler(box, setVisible, [isOpen]);
  const ease = isOpen ? Ease.bounceInOut : Ease.bounceOut;
  Tween.to(box, { scaleY: isOpen ? 1 : 0 }, FOLD_MS, { ease, done });
}
function setVisible(this: Node, isVisible: boolean) {
  this.visible = isVisible;
}

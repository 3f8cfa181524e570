/**
 * The hero on a slot of a line-up, with their level. Dragging moves the hero to another slot, a tap
 * removes them.
 */

import { Box, mainTimer, type Node, type PointerInput, Tween } from '#engine';
import { CardCampType } from '#enmu/card';
import type { EntityCard } from '#logic/entity/EntityCard';
import { resPath } from '#logic/loader/resTypes';
import { LHelp } from '#utils/LHelp';
import { animateToPlace, bringFigure, dismiss } from '../../card/formation/figures';
import type { MgrFormation } from '../../card/MgrFormation';
import type { Place, Standing } from './FormatNumBox';

/** `zOrder` while dragged, above everything else. */
const ON_TOP = 100;
const LIFTED = 1.15;
const LIFT_MS = 120;

export class FormatModelBox extends Box {
  private unit: Standing | undefined;
  private hero: EntityCard | undefined;
  private figure: Node | undefined;
  /** Scale of figures in the scene. */
  private restScale = 1;

  created() {
    this.restScale = this.ground.scaleX;
    const body = this.getChildByName('boxDragMouse')!;
    body.on('press', this, this.take);
    body.on('click', this, this.tapped);
    this.on('dragStart', this, this.lift);
    this.on('drag', this, this.carry);
    this.on('dragEnd', this, this.drop);
  }

  private get ground(): Node {
    return this.getChildByName('model')!;
  }

  protected override showData(place: Place) {
    this.unit = 'ban' in place ? undefined : place;
    this.hero = this.unit && heroOf(this.unit);
    const { hero } = this;
    const visible = !!hero;
    this.fillChildren({
      imgOnTip: { visible: 'ban' in place && !place.ban },
      boxDragMouse: { visible: visible && !this.unit!.spe },
      imgInfoBg: { visible },
      level: hero ? LHelp.s_Lv + hero.Lev : '',
      camp: { visible, skin: hero ? campOf(hero) : '' },
      imgGirl: { visible: !!hero?.selgm, skin: beastOf(hero) },
    });
    this.figure = hero && bringFigure(hero, this.ground);
    // Deferred, as the previous figure may have moved to another slot by then.
    mainTimer.callLater(this, this.removeOldFigures);
  }

  private removeOldFigures() {
    for (const one of [...this.ground.children]) if (one !== this.figure) dismiss(one);
  }

  // ---- dragging --------------------------------------------------------------------------------

  private get editor(): MgrFormation {
    return this.unit!.man;
  }

  private take(input: PointerInput) {
    input.drag(this);
  }

  private tapped() {
    this.editor.takeOut(this.hero!);
  }

  private lift() {
    this.parent!.zOrder = ON_TOP;
    const scale = this.restScale * LIFTED;
    Tween.to(this.ground, { scaleX: scale, scaleY: scale }, LIFT_MS);
    this.carry();
  }

  private get feet() {
    return this.ground.localToGlobal({ x: 0, y: 0 });
  }

  private carry() {
    if (this.unit) this.editor.board.highlightPlaces(this.feet, this.unit.postype);
  }

  /** Without a valid target the hero returns to their slot. */
  private drop() {
    const { unit, feet, figure } = this;
    this.parent!.zOrder = 0;
    this.pos(0, 0);
    Tween.clearAll(this.ground);
    this.ground.scale(this.restScale);
    // The server may have removed the hero in the meantime.
    if (!unit || !figure) return;
    animateToPlace(figure, feet);
    this.editor.board.highlightPlaces();
    this.editor.checkPos(feet, unit.postype);
  }
}

function heroOf({ spe, isNull, card, man, cardonlyid }: Standing): EntityCard | undefined {
  if (spe) return isNull ? undefined : card;
  return man.getCard(cardonlyid);
}

function campOf({ FakeCamp }: EntityCard): string {
  return CardCampType.pictureOf(FakeCamp);
}

function beastOf(hero: EntityCard | undefined): string {
  return hero?.selgm ? resPath('uiBaseImg', `nvyou${hero.selgm}.png`) : '';
}

/** The upper half of the editor: the places with those who stand there, and what strengthens them. */

import { built } from '#classes';
import { type Box, handler, type Node, type Point } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { AttrDefine } from '#enmu/role';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { AttrUtils } from '#logic/entity/AttrUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { resPath } from '#logic/loader/resTypes';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { LineUpDraft } from './LineUpDraft';
import { LineUps } from './LineUps';
import { RunningNumber } from './RunningNumber';

/**
 * Draws the draft that `LineUpDraft` keeps, and turns drops on places and taps on shapes into
 * changes of it. The draft calls back after each change: a hero who joins or leaves leads to
 * `UpdateBox`, a lord to `RefreshLord`, a shape to `showShape`. `UpdateBox` and `RefreshLord` both
 * end up recalculating the score, and both do nothing without a view. `buildBoard` has to run
 * before a score can show, since it creates the running number.
 */
type Shape = Row<'zhenxing_cp'>;

const OPENS_AT = 100446;

export abstract class LineUpBoard extends LineUpDraft {
  private score: RunningNumber | undefined;

  protected buildBoard() {
    const { listFmt, labCP } = this.uiView!;
    // Each row is wrapped as `tpl`, the key under which `shapeAt` finds it again for drawing and
    // choosing.
    listFmt.array = CmnTable.GetLBList('zhenxing_cp').map((tpl) => ({ tpl }));
    listFmt.renderHandler = handler(this, this.OnRender);
    listFmt.selectHandler = handler(this, this.Onsel);
    this.score = new RunningNumber(labCP);
  }

  // ---- the places ----------------------------------------------------------------------------------

  private boxAt(place: number) {
    // Places count from 0 but the boxes of the view from 1, so place 0 is `box1` and place 8 is
    // `box9`. The cast gives them all the type of the first.
    return this.uiView![`box${place + 1}` as 'box1'];
  }

  /** Draws one place, or all of them; with `isSkipped`, only what goes with them. */
  UpdateBox(place = -1, isSkipped = false) {
    if (!this.uiView) return;
    this.updateSelectCards();
    if (!isSkipped) {
      for (let one = 0; one < LineUpDraft.s_PosMax; one++) {
        if (place < 0 || place === one) this.drawBox(one);
      }
    }
    this.drawAssists();
    this.UpdateScore();
    this.setTMlevel();
  }

  /**
   * An empty place gets only the information whether the current shape bans it; an occupied one
   * gets the whole unit.
   */
  private drawBox(place: number) {
    this.boxAt(place).dataSource = this.m_SaveInfo[place] ?? { ban: this.IsBanned(place) };
  }

  private drawAssists() {
    const heroes = this.SaveAssistHero.map((id) => this.getCard(id));
    // The list has `AssistMax` entries even when fewer assists are chosen. Gaps close up in the
    // drawing: assists saved in slots 0 and 2 appear in the first two entries, and the third is
    // null.
    const slots = Array.from({ length: this.AssistMax }, (_, slot) => ({
      cardinfo: heroes[slot] ?? null,
      afChange: !slot && this.AsDiff,
    }));
    this.uiView!.assistList.array = slots;
    // The first entry has just carried the flag to the list, so it is reset and the next redraw
    // reports no change.
    this.AsDiff = false;
  }

  updateSelectCards() {
    // The list of ids is static and shared between editors, so one that isn't open must not
    // overwrite it.
    if (!this.isOpen) return;
    LineUps.m_selectedCardsId = [...this.SaveFormations, ...this.SaveAssistHero];
  }

  /** A dragged hero is let go over a point of the stage: true when he has found another place. */
  checkPos(point: Point, from = 0): boolean {
    const place = this.placeAt(point, from);
    // Place 0 is a valid target, so this tests for undefined and not for a falsy value.
    if (place === undefined) return false;
    this.Swap(from, place);
    return true;
  }

  /** Lights the places where a dragged hero could stand, the one below him most; without a point none. */
  showPlaces(point?: Point, from = 0) {
    const below = point && this.placeAt(point, from);
    for (let place = 0; place < LineUpDraft.s_PosMax; place++) {
      const isOpen = !!point && place !== from && !this.IsBanned(place);
      this.boxAt(place).shine(isOpen ? (place === below ? 1 : 0.4) : 0);
    }
  }

  /**
   * Gives the first place in numerical order that accepts the point, leaving out the hero's own
   * and those the shape lacks. Occupied places count too, because `Swap` lets the two heroes
   * exchange.
   */
  private placeAt(point: Point, from: number): number | undefined {
    for (let place = 0; place < LineUpDraft.s_PosMax; place++) {
      const isOther = place !== from && !this.IsBanned(place);
      if (isOther && this.boxAt(place).acceptDrop(point)) return place;
    }
    return undefined;
  }

  // ---- how strong they are -------------------------------------------------------------------------

  /** The fight score of a hero in a line-up. */
  GetZFScore(hero: EntityCard, type = 0, _lord = 0): number {
    // Attributes are looked up by object id, so a hero without a positive one keeps the `Cp` that
    // he carries.
    if (hero.OId <= 0) return hero.Cp;
    // A `type` of 0 means the kind of line-up being edited. The lord passed in has no effect here;
    // his share comes from `lordScore`.
    const attrs = AttrUtils.getFinalAttr(AttrDefine.CARD, hero.OId, true, {
      fmt: type || this._type,
    });
    return Math.round(AttrKind.GetFightScoreByAttrArray(attrs));
  }

  /**
   * Adds up the rounded scores of the heroes in places, starting from the lord's: a lord of 50
   * with heroes of 100 and 200 gives 350. Assists are not added, and ids without a card are
   * skipped.
   */
  UpdateScore() {
    const heroes = this.SaveFormations.flatMap((id) => this.getCard(id) ?? []);
    const scores = heroes.map((hero) => this.GetZFScore(hero, this._type, this.Relic1));
    this.score?.runTo(scores.reduce((sum, score) => sum + score, this.lordScore()));
  }
  private lordScore(): number {
    if (!this.Relic1) return 0;
    const attrs = AttrUtils.getFinalAttr(AttrDefine.RELIC, this.Relic1);
    return Math.round(AttrKind.GetFightScoreByAttrArray(attrs));
  }
  /** Runs after every change, for modes in which more counts than the score. */
  protected setTMlevel() {}

  /**
   * Goes through `RefreshLord` because that ends in `RefZF`, so the lord's picture and the score
   * are both renewed.
   */
  outUpdateScore() {
    this.RefreshLord();
  }
  /** Arrays aren't chosen here; they only count. */
  RefZF() {
    if (this.uiView) this.UpdateScore();
  }

  // ---- lord, camps and beasts ----------------------------------------------------------------------

  RefreshLord() {
    if (!this.uiView) return;
    const { boxLordModel, imgAdd, imgTipLord, lordname } = this.uiView;
    const lords = built(GlobalRef.s_Lord);
    const lord = this.Relic1 ? lords?.GetLBDetail(this.Relic1) : undefined;
    boxLordModel.skin = lord ? resPath('icon', lord.icon) : '';
    imgAdd.visible = !lord;
    // If `lords` is missing, the comparison is with undefined and gives false, so the hint stays
    // hidden.
    imgTipLord.visible = !lord && lords?.GetLockedCnt() > 0;
    lordname.text = lord?.name ?? '';
    // The lord's own score is part of the total, so a change of lord needs a new sum.
    this.RefZF();
  }

  RefreshTopInfo() {
    if (!this.uiView) return;
    const hasLord = !!built(GlobalRef.s_Lord)?.getGotLord();
    this.uiView.zhugongcao.visible = hasLord && GlobalRef.s_FOpen.FunOK(FunctionID.FID_Lord);
    this.RefreshMyFormation();
  }

  /** The camps of those who stand, which strengthen each other. */
  RefreshMyFormation() {
    const units = Object.values(this.m_SaveInfo);
    const camps = units.flatMap(({ cardonlyid, postype: pos }) => {
      const hero = this.getCard(cardonlyid);
      // A unit whose card can't be found is dropped, so `loadFmt` receives only heroes with a
      // known camp.
      return hero ? { pos, camp: hero.FakeCamp } : [];
    });
    this.uiView?.boxMyFmt.loadFmt?.(camps);
  }

  showGirlBtn() {
    const isFree = GlobalRef.m_LordLev.HasPass === true;
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_beast);
    this.uiView!.btnContact.visible = isFree && isOpen && !PlatformInterface.getMe().inReview();
  }

  // ---- shapes --------------------------------------------------------------------------------------

  protected showShapes(visible: boolean) {
    const { fmtbg, listFmt } = this.uiView!;
    fmtbg.visible = listFmt.visible = visible;
    // This relies on shape ids following the order of the list from 1: shape 3 selects row 2.
    listFmt.selectedIndex = this.saveFmtShape - 1;
  }

  /** A tap beside the shapes puts them away. */
  protected CheckPos(target: Node) {
    const { fmtbg, listFmt } = this.uiView!;
    if (target !== fmtbg && !listFmt.contains(target)) this.showShapes(false);
  }

  OnRender(cell: Box, index: number) {
    const { name, icon, lev } = this.shapeAt(index)!;
    const isLocked = GlobalData.MyLev() < lev;
    cell.dataSource = {
      name: isLocked ? lev + LT(OPENS_AT) : name,
      icon: resPath('uiAtlasClip', 'yingxiongbuzhen1', icon),
      lock: { visible: isLocked },
    };
    cell.disabled = isLocked;
  }
  private shapeAt(index: number): Shape | undefined {
    return this.uiView!.listFmt.array[index]?.tpl;
  }

  Onsel(index: number) {
    const shape = this.shapeAt(index);
    // Stops a selection that points at the current shape, such as the one `showShapes` sets, from
    // moving heroes and redrawing again.
    if (!shape || shape.id === this.saveFmtShape) return;
    // The setter does the real work: it moves heroes off places that the new shape lacks, redraws
    // the board and calls `showShape`.
    this.saveFmtShape = shape.id;
    // So that the player sees where they go.
    this.showShapes(false);
  }

  /**
   * `RefreshZhenXing` calls this last, and only when the table has a row for the shape.
   */
  protected override showShape({ name, icon }: Shape) {
    const { labShape, imgShape } = this.uiView!;
    labShape.text = name;
    imgShape.skin = resPath('uiAtlasClip', 'yingxiongbuzhen1', icon);
  }
}

/**
 * The upper half of the editor: the places with their heroes, and everything that strengthens the
 * team.
 */

import { type Box, handler, type Node, type Point } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { lordAt } from '#logic/entity/lords';
import { resPath } from '#logic/loader/resTypes';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { MAX_ASSISTS, PLACES } from './Draft';
import { EditorPart } from './EditorPart';
import { figureOf } from './figures';
import { RunningNumber } from './RunningNumber';

const OPENS_AT = 100446;
const places = Array.from({ length: PLACES }, (_, place) => place);

export class Board extends EditorPart {
  private score: RunningNumber | undefined;
  /** The assists as last drawn, to detect changes. */
  private assists = '';

  build() {
    const { listFmt, labCP } = this.view;
    listFmt.renderHandler = handler(this, this.drawShape);
    listFmt.selectHandler = handler(this, this.chooseShape);
    this.score = new RunningNumber(labCP);
  }

  /**
   * Does the slow first-time work step by step. The heroes are placed when the player opens the
   * editor.
   */
  *prepare() {
    for (const hero of this.fighters) {
      yield figureOf(hero);
      yield this.editor.GetZFScore(hero);
    }
    for (const draw of [this.drawAssists, this.drawShapeName, this.drawLord, this.drawCamps]) {
      yield draw.call(this);
    }
  }

  /** Redraws everything. */
  draw() {
    this.drawPlaces();
    this.drawAssists();
    this.drawShapeName();
    this.drawLord();
    this.drawCamps();
    this.drawScore();
  }

  // ---- places -----------------------------------------------------------------------------------

  private boxAt(place: number) {
    return this.view[`box${place + 1}` as 'box1'];
  }

  private drawPlaces() {
    for (const place of places) {
      const unit = this.draft.heroes[place];
      const man = this.editor;
      this.boxAt(place).dataSource = unit ? { ...unit, man } : { ban: this.draft.isClosed(place) };
    }
  }

  drawAssists() {
    const ids = this.draft.assistIds;
    const hasChanged = this.assists !== ids.join();
    this.assists = ids.join();
    this.view.boxZhuzhan.visible = this.draft.hasAssists && this.editor.showsAssists;
    this.view.campSelectBox.showAssists(this.draft.hasAssists);
    this.view.assistList.array = Array.from({ length: MAX_ASSISTS }, (_, slot) => ({
      cardinfo: (ids[slot] && this.editor.getCard(ids[slot])) || null,
      afChange: !slot && hasChanged,
    }));
  }

  /** The place in which a dragged hero can be dropped at a point of the stage. */
  placeAt(point: Point, from: number): number | undefined {
    return places.find(
      (place) =>
        place !== from && !this.draft.isClosed(place) && this.boxAt(place).acceptDrop(point),
    );
  }

  /**
   * Highlights the places in which a dragged hero can be dropped, most of all the one below it.
   * Without a point, clears the highlights.
   */
  highlightPlaces(point?: Point, from = 0) {
    const below = point && this.placeAt(point, from);
    for (const place of places) {
      const isOpen = !!point && place !== from && !this.draft.isClosed(place);
      this.boxAt(place).shine(isOpen ? (place === below ? 1 : 0.4) : 0);
    }
  }

  // ---- lord, camps and beasts -------------------------------------------------------------------

  private get fighters() {
    return this.draft.ids.flatMap((id) => this.editor.getCard(id) ?? []);
  }

  drawScore() {
    const scores = this.fighters.map((hero) => this.editor.GetZFScore(hero));
    this.score?.runTo(scores.reduce((sum, score) => sum + score, this.editor.lordScore));
  }

  drawLord() {
    const { boxLordModel, imgAdd, imgTipLord, lordname, zhugongcao } = this.view;
    const { awake } = EntityLeadroleMgr.getMe();
    const lord = this.draft.lord ? lordAt(this.draft.lord) : undefined;
    boxLordModel.skin = lord ? resPath('icon', lord.icon) : '';
    imgAdd.visible = !lord;
    imgTipLord.visible = !lord && awake.length > 0 && this.editor.takesLord;
    lordname.text = lord?.name ?? '';
    zhugongcao.visible = awake.length > 0 && GlobalRef.s_FOpen.FunOK(FunctionID.FID_Lord);
  }

  /** The camp bonus of the team. */
  private drawCamps() {
    const units = Object.values(this.draft.heroes);
    const camps = units.flatMap(({ cardonlyid, postype: pos }) => {
      const hero = this.editor.getCard(cardonlyid);
      return hero ? { pos, camp: hero.FakeCamp } : [];
    });
    this.view.boxMyFmt.loadFmt?.(camps);
  }

  /** Updates the button that leads to the beasts. */
  drawBeasts() {
    const isFree = GlobalRef.m_LordLev.HasPass;
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_beast);
    this.view.btnContact.visible = isFree && isOpen && !PlatformInterface.getMe().inReview();
  }

  // ---- shapes -----------------------------------------------------------------------------------

  showShapes(visible: boolean) {
    const { fmtbg, listFmt } = this.view;
    fmtbg.visible = listFmt.visible = visible;
    // Created on demand, because few players ever open this list.
    if (visible) listFmt.array = Array(CmnTable.GetLBList('zhenxing_cp').length).fill(null);
    listFmt.selectedIndex = this.draft.shape - 1;
  }

  /** A tap outside the list of shapes closes it. */
  tappedOutside(target: Node) {
    const { fmtbg, listFmt } = this.view;
    if (target !== fmtbg && !listFmt.contains(target)) this.showShapes(false);
  }

  private drawShape(cell: Box, index: number) {
    const { name, icon, lev } = this.shapeAt(index)!;
    const isLocked = GlobalData.MyLev() < lev;
    cell.dataSource = {
      name: isLocked ? lev + LT(OPENS_AT) : name,
      icon: resPath('uiAtlasClip', 'yingxiongbuzhen1', icon),
      lock: { visible: isLocked },
    };
    cell.disabled = isLocked;
  }
  private shapeAt(index: number): Row<'zhenxing_cp'> | undefined {
    return CmnTable.GetLBList('zhenxing_cp')[index];
  }

  private chooseShape(index: number) {
    const shape = this.shapeAt(index);
    if (!shape || shape.id === this.draft.shape) return;
    this.draft.arrange(shape.id);
    this.editor.UpdateBox();
    // Close the list, so that the player sees the heroes move.
    this.showShapes(false);
  }

  private drawShapeName() {
    const shape = GetLB('zhenxing_cp').getDetail(this.draft.shape);
    const { labShape, imgShape } = this.view;
    labShape.text = shape?.name ?? '';
    imgShape.skin = shape ? resPath('uiAtlasClip', 'yingxiongbuzhen1', shape.icon) : '';
  }
}

/** Binds heroes to beast forms. Each hero has one form; a form can have any number of heroes. */

import { GOLD, JADE } from '#customUI/buttonLooks';
import { mainTimer } from '#engine';
import { CompanionAct } from '#enmu/cmn/CompanionAct';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FORMS } from '#logic/entity/beasts';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { resPath } from '#logic/loader/resTypes';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { skillsShown } from './beastWork';

/**
 * Frames to wait after a hero changes before the list is sorted and drawn again.
 */
const HERO_FRAMES = 15;

/**
 * The keys must match those of LOOKS, because drawButton picks text and look with the same word.
 */
const Text = { stars: 201126, unbind: 200934, bind: 200935 } as const;
/**
 * Unbinding has its own place beside the skills, so that repeated taps don't undo a binding, neither
 * here nor where the window was opened.
 */
const LOOKS = {
  unbind: { ...JADE, width: 116, height: 72, centerX: 254, bottom: 736 },
  bind: { ...GOLD, width: 340, height: 86, centerX: 0, bottom: 30 },
};

/**
 * The window combines two selections, a form and a hero. Whether they belong together decides the
 * button's text, its place and the request it sends, so every change of either one ends in
 * drawButton.
 */
export class MgrGirlContact extends MgrCmn<Views['meiren']> {
  override leavesOthers = true;

  /** The selected form, -1 for none. */
  private SelIdx = -1;
  /**
   * Counts from 0 like the tabs, while SelIdx counts from 1 like the forms: tab 1 is form 2.
   */
  private OpenSelIdx = 0;
  /**
   * Undefined if no hero is selected, which disables the button.
   */
  private SelCard: EntityCard | undefined;

  constructor() {
    super(view('meiren'));
  }

  get selidx(): number {
    return this.SelIdx;
  }
  getName(form: number): string {
    return `img_name${form}.png`;
  }

  /** `tab` is the form's index from 0. */
  OpenByIdx(tab: number) {
    this.OpenSelIdx = tab;
    this.TurnOn();
  }
  protected override takes(): Takes {
    return { '3.46': this.heroChanged };
  }
  /**
   * The redraw is delayed, so the window may close in the meantime; Closed clears the timer, and
   * draw doesn't run without an open window.
   */
  private heroChanged() {
    if (this.isOpen) mainTimer.onceFrame(this, this.draw, [], HERO_FRAMES);
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listItems, lay.imgArrow);
    lay.labStarTip.text = LT(Text.stars, [GlobalID.getVal(GameValue.beastStars)]);
    lay.ListAni.array = FORMS.map((form) => ({
      typename: resPath('uiAtlasClip', 'xiulian', `btn_zg${form}.png`),
      name: resPath('uiAtlasClip', 'xiulian', this.getName(form)),
    }));
    lay.ListAni.on('change', this, this.chooseForm);
    lay.listItems.on('change', this, this.chooseHero);
  }
  protected override taps(): Taps<'meiren'> {
    return { btnContact: this.bind };
  }
  override Opened() {
    const { ListAni, listItems } = this.uiView!;
    // Forgetting the old hero makes draw find no match and leave the selection alone. The first
    // hero is then selected, or -1 with an empty list. Both choose methods are called directly so
    // that the state is set even if neither index changed.
    this.SelCard = undefined;
    this.draw();
    listItems.selectedIndex = listItems.array.length ? 0 : -1;
    ListAni.selectedIndex = this.OpenSelIdx;
    this.chooseForm();
    this.chooseHero();
  }
  override Closed() {
    mainTimer.clearAll(this);
  }

  private chooseForm() {
    const { ListAni, listSkill } = this.uiView!;
    const { grade } = GlobalRef.s_Beast.Beauty;
    this.SelIdx = ListAni.selectedIndex + 1;
    listSkill.array = skillsShown(this.SelIdx, grade);
    this.drawButton();
  }
  private chooseHero() {
    const { listItems } = this.uiView!;
    // An index of -1 reads undefined from the array, which counts as no hero.
    this.SelCard = listItems.array[listItems.selectedIndex];
    this.drawButton();
  }

  /** Bound heroes first, then by stars. Keeps the selected hero. */
  private draw() {
    const { listItems } = this.uiView!;
    // Heroes below the required stars can't be bound and are left out. Sorting by form number in
    // descending order puts form 3 before form 1 and unbound heroes, with 0, last.
    const heroes = EntityCardMgr.getMe()
      .Cards.filter(({ Star }) => Star >= GlobalID.getVal(GameValue.beastStars))
      .sort((one, other) => other.selgm - one.selgm || other.Star - one.Star);
    listItems.array = heroes;
    // Sorting may have moved the hero, so he is found again by id and not by index. If he is no
    // longer listed, `place` is -1, `heroes[-1]` is undefined and the button is disabled.
    const place = heroes.findIndex(({ OId }) => OId === this.SelCard?.OId);
    if (place >= 0) listItems.selectedIndex = place;
    this.SelCard = heroes[place];
    this.drawButton();
  }

  /**
   * Without a hero this compares undefined with a number and gives false.
   */
  private get isBound(): boolean {
    return this.SelCard?.selgm === this.SelIdx;
  }
  private drawButton() {
    const { btnContact, btnBound } = this.uiView!;
    btnBound.visible = this.isBound;
    const act = this.isBound ? 'unbind' : 'bind';
    btnContact.label = LT(Text[act]);
    Object.assign(btnContact, LOOKS[act]);
    btnContact.disabled = !this.SelCard;
  }
  private bind() {
    const hero = this.SelCard;
    if (!hero) return;
    // Unbinding needs no form, since a hero has just one. A hero bound to form 2 while form 3 is
    // selected doesn't count as bound here, so he is sent straight to form 3 without unbinding
    // first.
    if (this.isBound) this.send2svr('2.165', { optype: CompanionAct.UNBIND, cardoid: hero.OId });
    else
      this.send2svr('2.165', { optype: CompanionAct.BIND, cardoid: hero.OId, parm1: this.SelIdx });
  }
}

/** Details of any hero, whether the player owns it or not. */

import type { Channel, PointerInput } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { CardCampType, CardJobDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { codexEntryOf } from '#logic/entity/codex';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils, type Figure } from '#logic/entity/FeatureUtils';
import { makeItem } from '#logic/entity/ItemTool';
import { lackedHero } from '#logic/entity/lackedHero';
import { ownTreasure, treasureSteps } from '#logic/entity/treasures';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { free } from '../../free';
import { MgrCmn } from '../../MgrCmn';
import { StageMgr } from '../../StageMgr';
import { speak } from '../../sound/heroVoice';
import { GetWayTip } from '../../tips/GetWayTip';
import { campName } from '../hero/Identity';
import { LayDetails } from '../LayDetails';
import { LayHeroComment } from '../LayHeroComment';
import { riseSkillOf } from '../skillsAhead';
import { TipHeroStory } from './TipHeroStory';

const HEIGHT = 375;
const TREASURE = 4;
/** Distance between skills in px. Heroes that can rise beyond ten stars have one more skill. */
const SKILL_GAP = 40;
/**
 * Makes room for the additional skill.
 */
const NARROW_SKILL_GAP = 8;
const NEVER_LOCKED = { star: 15, worldLev: 300 };

/**
 * `open` stores the hero first, and everything drawn afterwards comes from that field. `drawHero`
 * fills the page and can be overridden, while `explain` looks after the two pop-up explanations.
 */
export class LayHeroTuJian extends MgrCmn<Views['tujianDetail']> {
  override leavesOthers = true;

  /**
   * Undefined until the first `open`. Drawing relies on it, so the page has to be entered through
   * `open` and not by calling `TurnOn` directly.
   */
  private card: EntityCard | undefined;
  private figure: Figure | undefined;
  private voice: Channel | undefined;

  constructor(isShared = true) {
    super(view('tujianDetail'), isShared);
  }

  /** `back` reopens when this page closes. By default that is the hero screen, if it was open. */
  open(hero: EntityCard, back?: MgrCmn) {
    const frame = GlobalRef.s_CardFMgr;
    this.card = hero;
    // The previous and next buttons hand over the current `backToMgr`, so paging through heroes
    // keeps the screen to return to.
    this.backToMgr = back ?? (frame.isOpen ? frame : undefined);
    // A page that is already open is redrawn in place. Otherwise `Opened` draws it.
    if (this.isOpen) this.draw();
    else this.TurnOn();
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true });
  }
  override Opened() {
    this.draw();
  }
  override Closed() {
    this.voice?.stop();
  }

  /**
   * The codex calls this after every change of its log, even if this page has never been opened,
   * hence the check for both the hero and the view.
   */
  refreshLegendTip() {
    if (!this.card || !this.uiView) return;
    this.uiView.imTipLegend.visible = GlobalRef.s_CardTujianMgr.isTip(this.card.ECardID);
  }

  // ---- the hero ---------------------------------------------------------------------------------

  private draw() {
    this.drawHero(this.card!);
    // Without an argument this hides both explanations, so none stays open from the hero shown
    // before.
    this.explain();
  }

  protected drawHero(hero: EntityCard) {
    const lay = this.uiView!;
    const { FakeCamp, Name, Tpl, XingLev, Lev, GLev, Attrs, job } = hero;
    const rise = riseSkillOf(hero);
    lay.imgLand.skin = `ui/bgs/${CardCampType.getBackGroundImage(FakeCamp)}`;
    lay.imgCamp.skin = CardCampType.pictureOf(FakeCamp);
    lay.labcamp.text = campName(FakeCamp);
    lay.labName.text = Tpl.title ? `${Tpl.title}·${Name}` : Name;
    lay.listStar.Star = XingLev;
    lay.ziZhiBox.dataSource = Tpl;
    lay.labLev.text = `${StrUtils.ToLev(Lev)} ${StrUtils.ToGrade(GLev)}`;
    lay.labJob.text = Tpl.jobName ?? '';
    lay.labjob.text = CardJobDefine.nameOf(job);
    // A value of 0 leaves the label blank instead of showing "0".
    lay.labCP.text = String(hero.Cp || '');
    lay.listAttrs.array = AttrKind.GetRoundAttr(Attrs);
    lay.listSkill.spaceX = rise ? NARROW_SKILL_GAP : SKILL_GAP;
    // The rise skill comes last, in a new array, so the hero's own list isn't changed.
    lay.listSkill.array = rise ? [...hero.showSkills, rise] : hero.showSkills;
    // `linkEntries` sets the neighbours within a camp. The first entry has no previous hero and
    // the last no next one, so that button disappears.
    lay.btnPrev.visible = !!hero.Prev;
    lay.btnNext.visible = !!hero.Next;
    lay.btnWay.visible = !!lackedHero({ template: hero.ECardID });
    this.refreshLegendTip();
    this.drawTreasure(hero);
    this.drawModel(hero);
    this.speak();
  }

  private drawModel(hero: EntityCard) {
    // The old model has to go first, or both would stand in the box after paging.
    this.figure?.destroy();
    this.figure = this.uiView!.boxModel.addChild(FeatureUtils.getFigure(hero, HEIGHT));
  }

  /** Shows the hero's own treasure at its highest level. */
  private drawTreasure({ ECardID, Sign, Tpl }: EntityCard) {
    // Heroes whose template doesn't allow a treasure skip the lookup, and the box is hidden.
    const row = Tpl.CanWearLingBao ? ownTreasure(Sign) : undefined;
    const { boxJewel } = this.uiView!;
    boxJewel.visible = !!row;
    if (!row) return;
    // The level is the index of the last step: with 6 steps, `param1` is 5. A hero without a codex
    // entry gets 1 instead.
    boxJewel.dataSource = {
      index: TREASURE,
      equip: makeItem(row.id),
      cardid: ECardID,
      param1: codexEntryOf(ECardID) ? treasureSteps(row.id).length - 1 : 1,
      ...NEVER_LOCKED,
    };
  }

  private speak() {
    // Stops the previous line, so that two voices don't overlap when the player pages quickly.
    this.voice?.stop();
    this.voice = speak(this.card!.Tpl);
  }

  // ---- taps -------------------------------------------------------------------------------------

  /** Toggles the explanation of the tapped icon. Any other tap hides it. */
  private explain(tapped = '') {
    // Each picture is shown if its own icon was tapped while it was hidden. Tapping `btnicon`
    // twice shows and hides `imgdesc`; tapping `btnjob` in between hides `imgdesc` and shows
    // `imgjobdesc`.
    const { imgdesc, imgjobdesc } = this.uiView!;
    imgdesc.visible = tapped === 'btnicon' && !imgdesc.visible;
    imgjobdesc.visible = tapped === 'btnjob' && !imgjobdesc.visible;
  }

  protected override taps(): Taps<'tujianDetail'> {
    // The handlers keep the hero that is current when this map is built, so a map from before a
    // page change would still refer to the old hero.
    const hero = this.card!;
    // `boxTouch` speaks again if the last line has stopped or there was none: a missing voice
    // gives undefined, which also differs from false. While a line plays, the tap does nothing.
    return free({
      btnPrev: () => this.open(hero.Prev!, this.backToMgr),
      btnNext: () => this.open(hero.Next!, this.backToMgr),
      btnAttr: () => LayDetails.getMe().open(hero),
      btnWay: () => GetWayTip.getMe().openHero({ template: hero.ECardID }),
      btnComment: () => LayHeroComment.getMe().open(hero),
      btnLegend: () => TipHeroStory.getMe().open(hero),
      boxTouch: () => this.voice?.isStopped !== false && this.speak(),
    });
  }
  override MClick(input: PointerInput) {
    this.explain(input.target.name);
    super.MClick(input);
  }
}

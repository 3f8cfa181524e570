/** A candidate for a line-up. A tap adds or removes the hero, a long press opens the details. */

import { classOf, ifThere } from '#classes';
import { type Handler, handler } from '#engine';
import { CardJobDefine } from '#enmu/card';
import { CretKind } from '#enmu/role/CretKind';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ENSHRINED, LINKED, type Reason, SERVES } from '#logic/entity/joining';
import { LT } from '#utils/StrUtils';
import { MgrFormation } from '../../card/MgrFormation';
import { TipBox } from '../../msgBox/TipBox';
import { nameLook } from '../../tips/itemName';
import { TipMsg } from '../../tips/TipMsg';
import { CardGrid, type ShownHero } from './CardGrid';

/** A hero with the marks of some game modes. */
type Candidate = ShownHero & {
  /** Another line-up in the same editor that the hero belongs to. */
  mulTeamType?: number;
  fighting?: boolean;
};

const HOLD_MS = 1000;

const FAMILY_IS_THERE = 101162;
const STANDS_ELSEWHERE = 101163;
const IS_FIGHTING = 101164;

export class CardFormatBox extends CardGrid {
  declare _card: Candidate | null;

  override created() {
    this.holdTime = HOLD_MS;
    this.on('click', this, this.tapped);
    this.on('hold', this, this.held);
  }

  private get editor(): MgrFormation {
    return MgrFormation.around(this);
  }

  // ---- display ---------------------------------------------------------------------------------

  protected override isGray(hero: Candidate): boolean {
    const why = this.editor.draft.whyNot(hero);
    // Heroes in the hall of glory can leave it if the player agrees.
    return !!why && why !== ENSHRINED;
  }

  protected override parts(hero: Candidate) {
    const { ext } = hero;
    const isThere = this.isThere(hero);
    return {
      ...super.parts(hero),
      name: { text: hero.Name, ...nameLook(hero.Quality) },
      job: CardJobDefine.pictureOf(hero.job),
      tick: { visible: isThere },
      imask: { visible: this.isFamilyThere(hero) },
      imgClock: { visible: hero.isTryUse },
      imgTip: { visible: !isThere && sitsInCrystal(hero) && !this.isGray(hero) },
      imgHP: { visible: !!ext?.hpMax },
      progHP: { visible: !!ext?.hpMax, value: Math.min(1, (ext?.hpnow ?? 0) / (ext?.hpMax || 1)) },
      imgDead: { visible: isDead(hero) },
      imgHired: { visible: !!ext?.hireOnlyId },
      // The tick shows it instead, including unsaved changes.
      team: { visible: false },
      tip: { visible: false },
    };
  }

  private isThere({ OId }: Candidate): boolean {
    return this.editor.draft.everybody.some((hero) => hero.OId === OId);
  }
  private isFamilyThere({ Sign }: Candidate): boolean {
    return this.editor.draft.families.includes(Sign);
  }

  // ---- taps ------------------------------------------------------------------------------------

  private held() {
    const hero = this._card!;
    if (this.editor.draft.whyNot(hero) === LINKED) this.refuse(hero, LINKED);
    else if (hero.OId < 0) return;
    else if (CretKind.IsMonsterCard(hero.CardID)) classOf('LayMonCard').getMe().open(hero);
    else classOf('MgrHeroLay').getMe().ShowCardLay(hero);
  }

  private tapped() {
    const hero = this._card!;
    const why = this.editor.draft.whyNot(hero);
    if (this.isThere(hero) || hero.mulTeamType !== undefined) this.leave(hero);
    else if (why) this.refuse(hero, why);
    else this.editor.Add(hero);
  }

  private leave(hero: Candidate) {
    const { editor } = this;
    if (hero.mulTeamType !== undefined) {
      if (this.isFamilyThere(hero)) TipMsg.messageLocal(FAMILY_IS_THERE);
      else {
        const move = handler(editor, editor.replaceCard, [hero.OId, hero.mulTeamType]);
        ask(STANDS_ELSEWHERE, move);
      }
    } else if (hero.fighting) TipMsg.messageLocal(IS_FIGHTING);
    else editor.takeOut(hero);
  }

  /**
   * Explains why a hero can't join. Heroes in the hall of glory or serving as deputies can be
   * released, and then join without another tap.
   */
  private refuse(hero: Candidate, why: Reason) {
    const { editor } = this;
    const join = () => editor.isOpen && editor.Add(hero);
    if (why === ENSHRINED) ask(why.texts[0]!, handler(this, this.leaveGloryHall, [hero, join]));
    else if (why === SERVES) GlobalRef.s_FJGrid.isSISCard(hero.OId, true, join);
    else if (why.texts.length) TipMsg.message(why.texts.map((text) => LT(text)).join(''));
    else TipMsg.StrErr('7.3', why.codes['7.2']);
  }

  private leaveGloryHall({ FakeCamp, glory }: Candidate, left: () => void) {
    const seat = { campid: FakeCamp, cellid: glory!.itemcount };
    GlobalRef.send2svr('3.206', seat, handler(this, left));
  }
}

function ask(text: number, agreed: Handler) {
  TipBox.STip(LT(text), agreed);
}

/** Only modes in which heroes stay wounded include their health. */
function isDead({ ext }: Candidate): boolean {
  return !!ext?.hpMax && !ext.hpnow;
}

function sitsInCrystal({ OId }: Candidate): boolean {
  return !!ifThere(GlobalRef.s_Crystal)?.isAdded(OId);
}

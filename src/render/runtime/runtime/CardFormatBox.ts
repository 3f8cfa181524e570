/**
 * The cell of a hero who can be put into a line-up. A tap puts him there or takes him out, a long press tells more of
 * him.
 */

import { classOf, ifThere } from '#classes';
import { type Handler, handler } from '#engine';
import { CardJobDefine } from '#enmu/card';
import { CretKind } from '#enmu/role/CretKind';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { LT } from '#utils/StrUtils';
import { hasStandIn, isLinked } from '../../card/formation/Filler';
import { MgrFormation } from '../../card/MgrFormation';
import { TipBox } from '../../msgBox/TipBox';
import { nameLook } from '../../tips/itemName';
import { TipMsg } from '../../tips/TipMsg';
import { CardGrid, type ShownHero } from './CardGrid';

/** A hero as single modes mark him. */
type Candidate = ShownHero & {
  /** The other line-up of the same editor in which he stands. */
  mulTeamType?: number;
  fighting?: boolean;
};

const HOLD_MS = 1000;

const FAMILY_IS_THERE = 101162;
const STANDS_ELSEWHERE = 101163;
const IS_FIGHTING = 101164;
const IS_DEAD = 101160;
const IS_LINKED = 201192;
const STAND_IN_IS_THERE = 200659;
const SITS_IN_GLORY_HALL = 201108;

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

  // ---- what it shows ---------------------------------------------------------------------------------

  protected override isGray(hero: Candidate): boolean {
    const { editor } = this;
    return (
      (this.isFamilyThere(hero) && !this.isThere(hero)) ||
      isDead(hero) ||
      CardUtils.checkGray(hero) ||
      !editor.canAdd2Formamtion(hero) ||
      hasStandIn(editor.draft.everybody, hero) ||
      isLinked(editor.draft.everybody, hero)
    );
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
      imgTip: { visible: !isThere && sitsInCrystal(hero) && this.editor.canAdd2Candi(hero) },
      imgHP: { visible: !!ext?.hpMax },
      progHP: { visible: !!ext?.hpMax, value: Math.min(1, (ext?.hpnow ?? 0) / (ext?.hpMax || 1)) },
      imgDead: { visible: isDead(hero) },
      imgHired: { visible: !!ext?.hireOnlyId },
      // The tick says it, also of what isn't saved yet.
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

  // ---- taps ------------------------------------------------------------------------------------------

  private held() {
    const hero = this._card!;
    if (this.isBarred(hero) || hero.OId < 0) return;
    if (CretKind.IsMonsterCard(hero.CardID)) classOf('LayMonCard').getMe().open(hero);
    else classOf('MgrHeroLay').getMe().ShowCardLay(hero);
  }

  private tapped() {
    const hero = this._card!;
    if (this.isBarred(hero)) return;
    if (isDead(hero)) TipMsg.messageLocal(IS_DEAD);
    else if (this.isThere(hero) || hero.mulTeamType !== undefined) this.leave(hero);
    else this.join(hero);
  }

  /** One who is linked to a hero in the line-up answers nothing else. */
  private isBarred(hero: Candidate): boolean {
    const isBarred = isLinked(this.editor.draft.everybody, hero);
    if (isBarred) TipMsg.messageLocal(IS_LINKED);
    return isBarred;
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

  private join(hero: Candidate) {
    const { editor } = this;
    const refusal = editor.refusal(hero);
    if (this.isFamilyThere(hero)) TipMsg.messageLocal(FAMILY_IS_THERE);
    else if (hasStandIn(editor.draft.everybody, hero)) TipMsg.messageLocal(STAND_IN_IS_THERE);
    else if (hero.glory?.itemid)
      ask(SITS_IN_GLORY_HALL, handler(this, this.leaveGloryHall, [hero]));
    else if (GlobalRef.s_FJGrid.isSISCard(hero.OId, true)) return;
    else if (refusal) TipMsg.message(refusal);
    else editor.Add(hero);
  }

  private leaveGloryHall({ FakeCamp, glory }: Candidate) {
    GlobalRef.send2svr('3.206', { campid: FakeCamp, cellid: glory!.itemcount });
  }
}

function ask(text: number, agreed: Handler) {
  TipBox.STip(LT(text), agreed);
}

/** Only modes in which heroes keep their wounds say how much health they have. */
function isDead({ ext }: Candidate): boolean {
  return !!ext?.hpMax && !ext.hpnow;
}

function sitsInCrystal({ OId }: Candidate): boolean {
  return !!ifThere(GlobalRef.s_Crystal)?.isAdded(OId);
}

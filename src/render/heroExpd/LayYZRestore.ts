/** The healing places of the expedition, with the state of all heroes. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { byWounds } from './woundedHeroes';

const HEALS = 100180;
const REVIVES = 100181;
const [SPRING, HEALER] = [101931, 101932];
const HEROES = '伙伴';
const WOUNDS_STAY = '伤会带到下一场，倒下的不能上场';
const WORDS = { colour: '#5c3b38', size: 27 };
/** Heights of the window with and without its button. */
const [TALL, LOW] = [700, 590];

/**
 * A place is given only when the window is opened for a spot on the map. Without it, the window
 * just lists the heroes.
 */
interface Shown {
  title: string;
  words: string;
  place?: { row: number; pos: number };
}

/**
 * One window for two uses: ShowYZRestore offers to go to a healing place, while ShowHeroes only
 * shows wounds. Both pass their texts through open, and Draw decides by the place.
 */
export class LayYZRestore extends TipsCmn<Views['yuanzheng3'], Shown> {
  constructor() {
    super(view('yuanzheng3'));
  }

  ShowYZRestore(row: number, pos: number, isRevive: boolean, type: number) {
    // Title and words are chosen independently: type picks the healer or the spring, isRevive
    // picks what the place does.
    const title = LT(type === 1 ? HEALER : SPRING);
    this.open({ title, words: LT(isRevive ? REVIVES : HEALS), place: { row, pos } });
  }
  ShowHeroes() {
    this.open({ title: HEROES, words: WOUNDS_STAY });
  }

  override InitLay() {
    BindLSTip(this.uiView!.listHeros, this.uiView!.imgTipMore);
  }
  override Draw() {
    const { title: labTitle, htmlDesc, listHeros, btnUse } = this.uiView!;
    const { title, words, place } = this.m_Data!;
    this.uiView!.height = place ? TALL : LOW;
    labTitle.text = title;
    htmlDesc.innerHTML = StrUtils.FmtHtm(words, WORDS.colour, WORDS.size);
    listHeros.array = byWounds(GlobalRef.s_YuanZhengMgr.HeroList);
    btnUse.visible = !!place;
    // The place can also be looked at from afar, but used only if the manager allows the move
    // there.
    btnUse.disabled = !!place && !GlobalRef.s_YuanZhengMgr.ChkCanMoveTo(place.row, place.pos);
  }

  protected override taps(): Taps<'yuanzheng3'> {
    return this.closingAfter({
      btnUse: () => {
        // The place exists here, because Draw hides the button without one.
        const { row, pos } = this.m_Data!.place!;
        GlobalRef.s_YuanZhengMgr.goTo(row, pos);
      },
    });
  }
}

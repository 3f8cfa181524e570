/**
 * Line-up editor for the purgatory tower, where handicaps may limit the number of heroes or exclude
 * the lord. Starts from the player's own line-up for this tower, or the main one, reduced to what
 * is allowed, and can save it without opening.
 */

import type { Handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { type Handicap, handicapsOf, restrictions } from '#logic/entity/handicaps';
import { type LineUp, lineUps } from '#logic/entity/LineUps';
import type { Row } from '#logic/tables/CmnTable';
import { keepNumbers, keptNumbers } from '#utils/keptNumbers';
import { LT } from '#utils/StrUtils';
import type { Taps } from '#views';
import { MAX_HEROES } from '../card/formation/Draft';
import { isSaved, MgrFormation } from '../card/MgrFormation';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { describe } from './handicapWords';

/**
 * Storage key of the player's own line-up: maximum number of heroes, lord, formation, then pairs of
 * place and hero. The one for floors with a limit is stored apart, with the ids of the heroes from
 * whom the player selected it: it is used until they change.
 */
const keyOf = (part: 'purgatoryLineUp' | 'purgatoryLimited' | 'purgatoryCandidates') =>
  `${GlobalData.data.Only64ID}.${part}`;

/** Returns to the main line-up, once the player has applied that one to all. */
export const followMainLineUp = () => keepNumbers(keyOf('purgatoryLineUp'), []);

const KIND = CardFormatDefine.CardFormatDefine_LianYuTa;
const MAIN = CardFormatDefine.CardFormatDefine_Normal;
const FIGHT = 100266;
const TOO_MANY = 200486;
const LORD_STAYS = 200487;

export class MgrLyFormation extends MgrFormation {
  override readonly saveText = FIGHT;
  override readonly isAlone = true;
  override get isFull(): string {
    return LT(TOO_MANY, [this.most]);
  }
  private taken: readonly Handicap[] = [];
  private fight: Handler | undefined;

  /** Applies the handicaps of a floor with these indices. */
  setBuff(floor: Row<'shiliantaH_cp'>, chosen: readonly number[]) {
    this.taken = handicapsOf(floor).filter((_, at) => chosen.includes(at));
    this.most = this.limits.most;
  }
  private get limits() {
    return restrictions(this.taken);
  }

  /** Saves the prepared line-up if it differs from the saved one. */
  UseOKFormation() {
    this.begin();
    if (this.draft.isChanged) this.draft.save();
  }

  OpenFor(fight: Handler) {
    this.fight = fight;
    this.Open(KIND);
  }

  override get takesLord(): boolean {
    return !this.limits.noLord;
  }

  // ---- selection of heroes ----------------------------------------------------------------------

  /**
   * The player's own line-up for this tower. Ignored if it was made for fewer heroes than allowed
   * now.
   */
  private ownIn(key: string): LineUp | undefined {
    const [room = 0, lord = 0, shape = 0, ...rest] = keptNumbers(key);
    const heroes = Object.fromEntries(
      pairsIn(rest).map(([postype, cardonlyid]) => [
        postype,
        { cardonlyid, postype, belongtype: KIND },
      ]),
    );
    const units = Object.values(heroes);
    const wasCut = units.length === room && room < this.limits.most;
    const able = this.draft.fitting(
      units.flatMap((unit) => CardUtils.getCard(unit.cardonlyid) ?? []),
    );
    const isWhole = units.length > 0 && able.length === units.length;
    return isWhole && !wasCut ? { ...lineUps.of(KIND), heroes, lord, shape } : undefined;
  }
  /** For floors without a limit: the own line-up, or the main one. */
  private get unlimited(): LineUp {
    return this.ownIn(keyOf('purgatoryLineUp')) ?? lineUps.of(MAIN);
  }
  private get isLimited(): boolean {
    return this.limits.most < MAX_HEROES;
  }
  /**
   * Stores only what the player has changed, and nothing if it is the line-up from which he would
   * start anyway: then later changes of that one count here, too.
   */
  private remember() {
    const { draft, isLimited, unlimited } = this;
    if (!draft.isTouched) return;
    const { heroes, lord, shape } = draft;
    const { most, noLord } = this.limits;
    const usual = isLimited ? unlimited : lineUps.of(MAIN);
    const isUsual = !draft.differsFrom(noLord ? { ...usual, lord: 0 } : usual);
    const units = Object.values(heroes).flatMap(({ postype, cardonlyid }) => [postype, cardonlyid]);
    const arranged = [most, noLord ? unlimited.lord : lord, shape, ...units];
    if (isLimited) keepNumbers(keyOf('purgatoryCandidates'), idsOf(unlimited));
    keepNumbers(keyOf(isLimited ? 'purgatoryLimited' : 'purgatoryLineUp'), isUsual ? [] : arranged);
  }

  /**
   * Starts from the own or the main line-up. If fewer heroes are allowed, keeps the leader and the
   * strongest in their places.
   */
  private begin() {
    const { most: max, noLord } = this.limits;
    const { isLimited, unlimited } = this;
    const isUpToDate = `${keptNumbers(keyOf('purgatoryCandidates'))}` === `${idsOf(unlimited)}`;
    const limited = isLimited && isUpToDate ? this.ownIn(keyOf('purgatoryLimited')) : undefined;
    const all = limited ?? unlimited;
    const strength = (id: number) => {
      const hero = CardUtils.getCard(id);
      return hero?.isLeader() ? Number.POSITIVE_INFINITY : (hero?.CP2 ?? 0);
    };
    const heroes = Object.entries(all.heroes)
      .sort(([, one], [, other]) => strength(other.cardonlyid) - strength(one.cardonlyid))
      .slice(0, max)
      .map(([place, hero]) => [place, { ...hero, belongtype: KIND }] as const);
    const lord = noLord ? 0 : all.lord;
    this.draft.load(KIND, { ...all, heroes: Object.fromEntries(heroes), lord });
  }
  override ChangeFormationType() {
    this.begin();
    this.DrawUI();
  }

  override AutoSet() {
    super.AutoSet();
    if (this.limits.noLord) this.SetLord(KIND, 0);
  }

  // ---- the editor -------------------------------------------------------------------------------

  protected override SetFriends() {
    StageMgr.GetMe().UnMutex(this, GlobalRef.p_LyChooseBuff);
  }
  override Opened() {
    super.Opened();
    const { boxGem, labDesc, htmlDesc } = this.uiView!;
    boxGem.visible = true;
    labDesc.text = '上阵要求';
    htmlDesc.innerHTML = this.taken.map((one) => describe(one).desc).join('　');
  }
  protected override taps(): Taps<'yingxiongbuzhen'> {
    const keepLord = () => TipMsg.messageLocal(LORD_STAYS);
    return { ...super.taps(), ...(this.limits.noLord && { btnLord: keepLord }) };
  }

  /** The next fight begins with it. */
  protected override keep() {
    this.remember();
    this.TurnOff();
  }
  override OnSetFormationRet(_code: string, result: number) {
    if (!this.isOpen || !isSaved(result)) return;
    this.remember();
    this.fight?.run();
  }
}

const idsOf = ({ heroes }: LineUp) => Object.values(heroes).map(({ cardonlyid }) => cardonlyid);
const pairsIn = (numbers: readonly number[]) =>
  numbers.flatMap((one, at) => (at % 2 ? [] : [[one, numbers[at + 1]!] as const]));

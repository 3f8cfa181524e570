/**
 * The line-up for a floor of the purgatory tower, whose handicaps may allow fewer heroes or no lord. It begins with those who
 * may come of the one that the player has arranged here, or else of the main one, and can save itself without being opened.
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
import { isSaved, MgrFormation } from '../card/MgrFormation';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { describe } from './handicapWords';

/** The line-up that he has arranged here himself: how many could come, lord, shape, then each place and its hero. */
const keyOfOwn = () => `${GlobalData.data.Only64ID}.purgatoryLineUp`;
const KIND = CardFormatDefine.CardFormatDefine_LianYuTa;
const MAIN = CardFormatDefine.CardFormatDefine_Normal;
const FIGHT = 100266;
const ASKS = 230026;
const TOO_MANY = 200486;
const LORD_STAYS = 200487;

export class MgrLyFormation extends MgrFormation {
  override readonly saveText = FIGHT;
  override readonly isAlone = true;
  override readonly isFull = TOO_MANY;
  private taken: readonly Handicap[] = [];
  private fight: Handler | undefined;

  /** For a floor, with the handicaps at these places. */
  setBuff(floor: Row<'shiliantaH_cp'>, chosen: readonly number[]) {
    this.taken = handicapsOf(floor).filter((_, at) => chosen.includes(at));
    this.most = this.limits.most;
  }
  private get limits() {
    return restrictions(this.taken);
  }

  /** Saves those who may come, if others are saved. */
  UseOKFormation() {
    this.begin();
    if (this.draft.isChanged) this.draft.save();
  }

  OpenFor(fight: Handler) {
    this.fight = fight;
    this.Open(KIND, null, true);
  }

  // ---- who comes -----------------------------------------------------------------------------------

  /** What he has arranged here himself; not when fewer could come then than now, and he would waste a place. */
  private get own(): LineUp | undefined {
    const [room = 0, lord = 0, shape = 0, ...rest] = keptNumbers(keyOfOwn());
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
  protected override keep() {
    const { heroes, lord, shape } = this.draft;
    const { most, noLord } = this.limits;
    const units = Object.values(heroes).flatMap(({ postype, cardonlyid }) => [postype, cardonlyid]);
    keepNumbers(keyOfOwn(), [most, noLord ? lineUps.of(MAIN).lord : lord, shape, ...units]);
  }

  /** His own line-up, else the main one. Where fewer may come, its leader and its strongest do, each at his place. */
  private begin() {
    const { most, noLord } = this.limits;
    const all = this.own ?? lineUps.of(MAIN);
    const strength = (id: number) => {
      const hero = CardUtils.getCard(id);
      return hero?.isLeader() ? Number.POSITIVE_INFINITY : (hero?.CP2 ?? 0);
    };
    const heroes = Object.entries(all.heroes)
      .sort(([, one], [, other]) => strength(other.cardonlyid) - strength(one.cardonlyid))
      .slice(0, most)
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

  // ---- the editor ----------------------------------------------------------------------------------

  protected override SetFriends() {
    StageMgr.GetMe().UnMutex(this, GlobalRef.p_LyChooseBuff);
  }
  override Opened() {
    super.Opened();
    const { boxGem, labDesc, htmlDesc } = this.uiView!;
    boxGem.visible = true;
    labDesc.text = LT(ASKS);
    htmlDesc.innerHTML = this.taken.map((one) => describe(one).desc).join('　');
  }
  protected override taps(): Taps<'yingxiongbuzhen'> {
    const keepLord = () => TipMsg.messageLocal(LORD_STAYS);
    return { ...super.taps(), ...(this.limits.noLord && { btnLord: keepLord }) };
  }

  override OnSetFormationRet(_code: string, result: number) {
    if (!this.isOpen || !isSaved(result)) return;
    this.keep();
    this.fight?.run();
  }
}

const pairsIn = (numbers: readonly number[]) =>
  numbers.flatMap((one, at) => (at % 2 ? [] : [[one, numbers[at + 1]!] as const]));

/** The player's amulets: bag, points, and number of recasts. */

import { mainTimer } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { amuletAttrs, amuletSkills, type Worn } from '#logic/entity/amulets';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import { makeEach } from '#logic/entity/makeEach';
import { SkyBook } from '#logic/entity/SkyBook';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { Messages, pbAmulet } from '#netData';
import { MgrCmn } from '../../MgrCmn';
import { TipMsg } from '../../tips/TipMsg';

/** Result code of successful upgrades and breakthroughs. */
const RAISED = 5;

/** Skills that raise a hero's power, by id. */
type Power = Record<number, Row<'jineng_cp'>>;

export class MgrBook extends MgrCmn {
  private readonly bag = new Map<number, SkyBook>();
  /** By quality. */
  private readonly recasts = new Map<number, number>();
  private points = 0;

  protected override takes(): Takes {
    return {
      '3.33': this.sync,
      '3.73': this.bagChanged,
      '3.61': this.worn,
      '3.78': ({ thecode }) => this.ended('3.78', thecode),
      '3.88': this.recast,
      '3.145': (answer) => this.raised('3.145', answer),
      '3.147': (answer) => this.raised('3.147', answer),
      '3.149': (answer) => this.raised('3.149', answer),
      '3.151': ({ thecode, newamulet }) =>
        !thecode && newamulet && this.bagChanged({ changed: [newamulet], isadd: true }),
      '3.160': ({ errcode, delamuletid }) => !errcode && this.remove(delamuletid),
      UIE_Rune: ({ finalValue }) => {
        this.points = Number(finalValue);
      },
    };
  }

  // ---- queries ----------------------------------------------------------------------------------

  get allRune(): SkyBook[] {
    return [...this.bag.values()];
  }
  /** Wearable amulets, without ashes. */
  get runeBag(): SkyBook[] {
    return this.allRune.filter(({ tpl }) => !tpl?.isExp);
  }
  /** Bag content with ashes combined into stacks. */
  get heaps(): EntityItem[] {
    const ashes = this.allRune.filter(({ tpl }) => tpl?.isExp);
    const kinds = [...new Set(ashes.map(({ baseid }) => baseid))];
    const countOf = (id: number) => ashes.filter(({ baseid }) => baseid === id).length;
    return [
      ...this.runeBag.map(({ data }) => data),
      ...kinds.map((id) => makeItem(id, countOf(id))),
    ];
  }
  get score(): number {
    return this.points;
  }
  exitBag(id: number): boolean {
    return this.bag.has(id);
  }
  GetCntByQua(quality: number): number {
    return this.recasts.get(quality) ?? 0;
  }
  setValByQua(quality: number, count: number) {
    this.recasts.set(quality, count);
  }

  /** The current state of an amulet, in the bag or on a hero. */
  find(id: number): SkyBook | undefined {
    const worn = () => wearerOf(id)?.rune.find(({ onlyid }) => onlyid === id);
    return this.bag.get(id) ?? worn();
  }

  GetAbi(hero: number) {
    return amuletAttrs(CardUtils.getCard(hero)?.rune ?? []);
  }
  getBounsAttr({ amulets }: { amulets: readonly pbAmulet[] }) {
    return amuletAttrs(amulets);
  }

  /**
   * Adds to a map, by id, the skills of amulets that raise a hero's power. Of equal ones, the
   * highest level stays.
   */
  getSkillsExtra(amulets: readonly Worn[], found: Power) {
    for (const [id, level] of amuletSkills(amulets)) {
      const skill = GetLB('jineng_cp').find(id)?.[level];
      if (skill?.bonusCP && level > (found[id]?.level ?? 0)) found[id] = skill;
    }
  }

  /** The same for the amulets of a hero, and of a hero as other players see him. */
  getSkillsExtraByID(hero: number, found: Power) {
    this.getSkillsExtra(CardUtils.getCard(hero)?.rune ?? [], found);
  }
  getSkillsExtraByFmt(
    { amulets }: { amulets: readonly pbAmulet[] },
    _owner: unknown,
    found: Power,
  ) {
    this.getSkillsExtra(amulets, found);
  }

  // ---- server messages --------------------------------------------------------------------------

  ClearDic() {
    this.bag.clear();
    this.recasts.clear();
  }

  private sync({ amulets, amuletpoint, refreshtimes }: Messages['3.33']) {
    this.ClearDic();
    this.addAll(amulets);
    for (const { itemid, itemcount } of refreshtimes) this.setValByQua(itemid, itemcount);
    this.RpcTo('UIE_Rune', { finalValue: amuletpoint });
    this.tellSoon();
  }

  private bagChanged({ changed, isadd }: Messages['3.73']) {
    if (!isadd) return this.remove(changed.map(({ onlyid }) => onlyid));
    this.addAll(changed);
    this.tellSoon();
  }
  private addAll(amulets: readonly pbAmulet[]) {
    const all = makeEach(amulets, (amulet) => new SkyBook(amulet));
    for (const amulet of all) this.bag.set(amulet.onlyid, amulet);
  }
  private remove(ids: readonly number[]) {
    for (const id of ids) this.bag.delete(id);
    this.tellSoon();
  }

  /** The worn amulet arrives with the hero, and one that it replaces in the bag. */
  private worn({ thecode, amuletonlyid }: Messages['3.61']) {
    if (!thecode) this.remove([amuletonlyid]);
    this.ended('3.61', thecode);
  }

  private recast({ thecode, target, refreshtype, refreshtime, optype }: Messages['3.88']) {
    TipMsg.StrErr('3.88', thecode);
    if (thecode) return;
    if (!optype) this.setValByQua(refreshtype, refreshtime);
    this.UpdateBook(target!);
  }

  private raised(code: string, { nRetVal, newInfo }: Messages['3.145']) {
    if (nRetVal === RAISED) this.UpdateBook(newInfo!);
    this.ended(code, nRetVal);
  }
  private ended(code: string, result: number) {
    TipMsg.StrErr(code, result);
    this.tellSoon();
  }

  /** Replaces an amulet's data, in the bag or on a hero. */
  private UpdateBook(amulet: pbAmulet) {
    const { onlyid } = amulet;
    const wearer = wearerOf(onlyid);
    if (this.bag.has(onlyid)) this.bag.set(onlyid, new SkyBook(amulet));
    else if (wearer) {
      const worn = wearer.Data.record.amulets ?? [];
      const amulets = worn.map((one) => (one.onlyid === onlyid ? amulet : one));
      GlobalRef.s_CardBagMgr.changeHero(wearer.OId, { amulets });
    }
    this.tellSoon();
  }

  /** Combines several messages of one change into a single update. */
  private tellSoon() {
    mainTimer.callLater(this, this.tell);
  }
  private tell() {
    this.RpcTo('UIE_RUNEUPDATE');
  }
}

/** The wearer of an amulet. */
export function wearerOf(id: number) {
  return GlobalRef.s_CardBagMgr.Cards.find(({ rune }) => rune.some(({ onlyid }) => onlyid === id));
}

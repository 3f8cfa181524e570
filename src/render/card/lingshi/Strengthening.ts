/**
 * Strengthens an ornament. Each level lights a lotus lamp; from level ten on, they turn golden.
 * Most levels cost material. The others take charms, which raise the chance or keep the level if
 * the attempt fails.
 */

import { handler } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import {
  charmOf,
  gainAt,
  isAtTop,
  MAX_EXTRA,
  OrnamentWork,
  type Step,
  stepTo,
} from '#logic/entity/ornaments';
import { IdCount } from '#logic/tables/IdCount';
import type { pbLSOpRet, stBaseAttrInfo } from '#netData';
import { LT } from '#utils/StrUtils';
import type { Taps } from '#views';
import { EffUtils } from '../../eff/EffUtils';
import { MessageBoxNext } from '../../msgBox/MessageBoxNext';
import { type Charm, LayLingShiQHChoose } from './LayLingShiQHChoose';
import { MgrLingShiTrans } from './MgrLingShiTrans';
import { OrnamentPage } from './OrnamentPage';
import { worthOf } from './ornamentLine';
import { canStrengthen } from './readiness';

const MAY_FALL = 200752;
const NO_GUARD = 200927;
const NO_LUCK = 200928;
const FAILED = 28;

const LAMPS = 10;
/** Centre of the first lamp and distance between lamps, in px. */
const FIRST_LAMP_X = 55;
const LAMP_DISTANCE = 71;
/** Effects for pink and golden lamps, and their animations. */
const effects = [11140, 11141] as const;
const LIGHTS_UP = 'texiao2';
const GOES_OUT = 'texiao4';
const WAITS = 'texiao5';

const PERCENT = 100;

/**
 * Drawing and sending share state: `show` first fills the picker, then `drawCost` reads the picker
 * for the chance and records the step's charms in `charms`. `strengthen` and `send` rely on that
 * record, so a tap acts on what was last drawn. `answered` later compares the new level with the
 * one that `send` stored.
 */
export class Strengthening extends OrnamentPage {
  /** The level before the last attempt. */
  private levelBefore = 0;
  /**
   * Refilled by each `drawCost`. It stays empty if the next level costs material or the ornament
   * is at the top, and then `send` passes no luck items and `strengthen` finds no guard.
   */
  private charms: { guard?: Charm; luck?: Charm } = {};

  private get picker() {
    return LayLingShiQHChoose.getMe();
  }
  private get step(): Step | undefined {
    return stepTo(this.pool.ornament.intenlv + 1);
  }
  /** By how many percent the selected charms raise the chance of success. */
  private get added(): number {
    // `cnt` of a luck charm is its gain in hundredths of a percent. With a `cnt` of 1000 and 5
    // charms selected, this gives 1000 * 5 / 100 = 50.
    const luck = charmOf(this.step?.lucky ?? '');
    return luck ? Math.floor((luck.cnt * this.picker.getSelectCount(luck.id)) / PERCENT) : 0;
  }
  /**
   * `rate` is in hundredths of a percent too, so 4550 counts as 45 before the charms are added.
   * The sum isn't capped and can exceed 100, which is why callers compare with `< PERCENT`.
   */
  private get chance(): number {
    return Math.floor((this.step?.rate ?? 0) / PERCENT) + this.added;
  }

  override leave() {
    this.picker.forget();
  }

  // ---- drawing ----------------------------------------------------------------------------------

  draw() {
    this.show(true);
  }

  /** Draws the page. `reselect` selects as many charms as one attempt allows and the player has. */
  show(reselect: boolean) {
    const { ornament } = this.pool;
    const { btnTransfer, btnUpgrade, upgradeTip, tiplab, labHisLev, labWay } = this.view;
    const isFull = isAtTop(ornament);
    // Must come before `drawCost`, because the chance and the charm hints drawn there depend on
    // the picker's counts.
    if (reselect) this.chooseCharms();
    btnTransfer.disabled = !ornament.intenlv;
    btnUpgrade.disabled = isFull;
    upgradeTip.visible = canStrengthen(ornament);
    tiplab.visible = isFull;
    labWay.parent!.visible = !isFull;
    labHisLev.text = ornament.MaxIntenLv ? `最高 +${ornament.MaxIntenLv}` : '';
    this.drawAttrs();
    this.drawLamps();
    this.drawCost(isFull ? undefined : this.step);
  }

  /** Attributes depend on the highest level that the ornament ever had. */
  private drawAttrs() {
    const { ornament } = this.pool;
    const { MaxIntenLv: level, attr } = ornament;
    const { exattrs } = attr!;
    // `qhvalue` is the gain at the highest level reached and `nextvalue` the gain one level above
    // it. An ornament that once had level 7 shows the gains for 7 and 8, even if it has since
    // fallen to 4.
    const rowOf = ({ attrtype: type, attrvalue: value }: stBaseAttrInfo) => ({
      type,
      value,
      worth: worthOf(type),
      qhvalue: gainAt(level, type),
      nextvalue: isAtTop(ornament) ? 0 : gainAt(level + 1, type),
    });
    // Missing attributes become null, so the list has `MAX_EXTRA` entries whatever the ornament
    // has.
    this.view.listAttrs.array = Array.from({ length: MAX_EXTRA }, (_, at) =>
      exattrs[at] ? rowOf(exattrs[at]) : null,
    );
  }

  private drawLamps() {
    const { listLev, boxNext } = this.view;
    const { intenlv: level } = this.pool.ornament;
    const lit = level % LAMPS;
    const isFull = isAtTop(this.pool.ornament);
    const isGolden = level >= LAMPS;
    // At level 13, `lit` is 3: lamps 0 to 2 are golden, lamp 3 is the next one, and the rest stay
    // pink from the first round. At a top level that is a multiple of ten, `lit` is 0, so the
    // extra check for `isFull` is what lights the whole row.
    const lampAt = (index: number) => {
      if (index < lit || (isFull && !lit)) return isGolden ? 'lamp_gold' : 'lamp_lit';
      if (index === lit && !isFull) return 'lamp_next';
      return isGolden ? 'lamp_lit' : 'lamp';
    };
    listLev.array = Array.from({ length: LAMPS }, (_, at) => `ui/lingshi/${lampAt(at)}.png`).map(
      (star) => ({ star }),
    );
    boxNext.visible = !isFull;
    boxNext.x = FIRST_LAMP_X + lit * LAMP_DISTANCE;
    // The waiting effect is added only while the box is empty. Redrawing then just moves the box,
    // for example to 55 + 3 * 71 = 268 at level 13, and doesn't stack another effect.
    if (!boxNext.children.length) EffUtils.playSkEffect(boxNext, effects[0], WAITS, true);
  }

  /** Shows material or charms for the next level, and the chance of success. */
  private drawCost(step: Step | undefined) {
    const { costBox, addRateBox, rateTextBox, listCost, labWay, addRate, currentRate } = this.view;
    const costs = step ? thingsOf(step.qhcost) : [];
    costBox.visible = costs.length > 0;
    addRateBox.visible = !!step && !costs.length;
    rateTextBox.visible = !!step;
    listCost.array = costs;
    labWay.text = costs.length ? '强化材料' : '辅助道具';
    // Reset before the early return, so that charms of an earlier step can't be sent with a later
    // attempt.
    this.charms = {};
    if (!step) return;
    if (!costs.length) this.drawCharms(step);
    const { added, chance } = this;
    addRate.text = added ? `(+${added}%)` : '';
    currentRate.text = `${chance}%`;
    currentRate.color = chance < PERCENT ? '#cb192b' : '#6a9523';
  }

  /**
   * `cnt` has a different meaning for each charm: for the guard it is the number needed, for luck
   * the gain per piece. The limit for luck therefore comes from `maxLuckyNum`.
   */
  private drawCharms({ baoHu, lucky, maxLuckyNum }: Step) {
    const { protectBox, luckyBox, imgTipProtect, imgTipLucky } = this.view;
    const [guard, luck] = [charmOf(baoHu), charmOf(lucky)];
    const bag = GlobalData.data.GetBag;
    const chosen = (id: number) => this.picker.getSelectCount(id);
    protectBox.visible = !!guard;
    luckyBox.visible = !!luck;
    if (guard) {
      const charm = { id: guard.id, most: guard.cnt, none: LT(NO_GUARD) };
      protectBox.dataSource = this.charms.guard = charm;
    }
    if (luck) {
      const charm = { id: luck.id, most: maxLuckyNum, none: LT(NO_LUCK) };
      luckyBox.dataSource = this.charms.luck = charm;
    }
    // A hint invites the player to add a charm that is in the bag but not selected at all. For the
    // guard it also requires that the attempt can still fail.
    const mayGuard = !!guard && !chosen(guard.id) && bag.GetItemCnt(guard.id) > 0;
    imgTipProtect.visible = mayGuard && this.chance < PERCENT;
    imgTipLucky.visible = !!luck && !chosen(luck.id) && bag.GetItemCnt(luck.id) > 0;
  }

  /** An attempt that can't fail needs no guard. */
  private chooseCharms() {
    const { step } = this;
    const [guard, luck] = [charmOf(step?.baoHu ?? ''), charmOf(step?.lucky ?? '')];
    const lucky = luck ? [new IdCount(luck.id, step!.maxLuckyNum)] : [];
    // Luck charms go in first because `chance` counts them through the picker. If a rate of 6000
    // gets 50 from luck, the chance is 110 and the guard is left out.
    this.picker.NorSelected(lucky);
    if (guard && this.chance < PERCENT) this.picker.NorSelected([guard, ...lucky]);
  }

  // ---- requests ---------------------------------------------------------------------------------

  taps(): Taps<'lingshiduanza'> {
    return {
      btnTransfer: () => MgrLingShiTrans.getMe().open(this.pool.m_Data!),
      btnUpgrade: this.strengthen,
    };
  }

  private strengthen() {
    const { failTo, intenlev } = this.step!;
    const { guard } = this.charms;
    // Asks for confirmation only if a failure would cost levels and fewer guards than `most` are
    // selected. `isSafe` is false in that branch, so a confirmed attempt is sent unprotected even
    // if some guards are selected. It is also false when nothing can be lost, so no guard is
    // claimed needlessly.
    const canFall = failTo < intenlev && this.chance < PERCENT;
    const isSafe = canFall && !!guard && this.picker.getSelectCount(guard.id) >= guard.most;
    if (canFall && !isSafe)
      MessageBoxNext.showMsg(
        LT(MAY_FALL),
        null,
        handler(this, this.send, [isSafe]),
        null,
        'center',
      );
    else this.send(isSafe);
  }
  private send(IsProtect: boolean) {
    const { luck } = this.charms;
    // Must be stored before paying, since `answered` reads the level after the attempt and needs
    // the old one to tell whether it fell.
    this.levelBefore = this.pool.ornament.intenlv;
    const LuckItem = luck ? this.picker.getSelectItems(luck.id) : [];
    this.pool.pay(OrnamentWork.strengthen, { IsProtect, LuckItem });
  }

  /** Lights the new lamp, or puts out a lamp if a failure has cost levels. */
  override answered(work: OrnamentWork, { thecode }: pbLSOpRet) {
    const { boxBurst } = this.view;
    const { intenlv: level } = this.pool.ornament;
    const hasRisen = !thecode && work === OrnamentWork.strengthen;
    // A failure that kept the level has nothing to animate, and neither has any other error or
    // kind of work.
    if (!hasRisen && (thecode !== FAILED || level >= this.levelBefore)) return;
    // After a rise the lamp is the one just reached: level 10 gives (10 - 1) % 10 = 9, the last
    // lamp. After a fall from 5 to 4 it is lamp 4, the one that went out.
    const last = hasRisen ? (level - 1) % LAMPS : level % LAMPS;
    boxBurst.x = FIRST_LAMP_X + last * LAMP_DISTANCE;
    // The tenth lamp still belongs to the pink round, so the golden effect starts at level 11.
    const effect = effects[level > LAMPS ? 1 : 0];
    EffUtils.playSkEffect(boxBurst, effect, hasRisen ? LIGHTS_UP : GOES_OUT);
  }
}

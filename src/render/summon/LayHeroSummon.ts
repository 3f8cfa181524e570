/**
 * Introduces a rare hero: he appears as a white silhouette, then in colour with name and skills.
 */

import { classOf } from '#classes';
import {
  brightness,
  type Channel,
  Ease,
  mainTimer,
  type PointerInput,
  shake,
  stopShake,
  Tween,
} from '#engine';
import { CardCampType, CardJobDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { FeatureUtils, type Figure } from '#logic/entity/FeatureUtils';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import type { AniSK } from '../eff/animate/AniSK';
import { EffUtils } from '../eff/EffUtils';
import { onceLoaded } from '../eff/onceLoaded';
import { aptitudeOf, isSuperRare } from '../icon/heroMarks';
import type { Got } from '../item/GotItems';
import { StageMgr } from '../StageMgr';
import { speak } from '../sound/heroVoice';
import { TipsCmn } from '../tips/TipsCmn';
import { burstStorm, greatSound, loadStorm, type Storm, stormOf } from './storms';

const HEIGHT = 640;
const WHITE = [brightness(255)];
/** Durations of the silhouette and of the growth in ms, and their scales. */
const WHITE_MS = 350;
const GROW_MS = 200;
const SMALL = 0.8;
const FULL = 0.9;
/** Time at which a storm strikes; hero and storm are pushed down briefly. */
const STRIKE_MS = 467;
const PUSH = { x: 0, y: 12 };
const PUSH_MS = 300;
/** Delay of the skill sound, so that it matches the strike. */
const SOUND_MS = 167;
const VOICE_MS = 600;
/** Time at which the idle motion resumes. */
const REST_MS = 900;
/** Slow growth of the storm while it is visible. */
const SWELL = 1.03;
const SWELL_MS = 5500;
/** Taps are ignored for this time. */
const LEAST_MS = 700;
/** Pause after which a tap on a skill is meant for it, and doesn't just continue. */
const PAUSE_MS = 1000;

/** Time at which the aptitude letters appear, and duration of the flash behind them. */
const LETTERS_MS = 600;
const BURST_MS = 400;
/** Time at which the seal for the highest aptitude appears. */
const SEAL_MS = 900;
/** Flash effects by minimum aptitude. */
const LETTERS = [
  [120, 'texiao4'],
  [110, 'texiao3'],
  [100, 'texiao2'],
  [93, 'texiao1'],
] as const;
const BEST = 5;

export class LayHeroSummon extends TipsCmn<Views['zhaohuan2'], EntityCard> {
  override readonly goesFirst = true;
  private figure: Figure | undefined;
  private effects: AniSK[] = [];
  private sounds: Channel[] = [];
  private openedAt = 0;
  /** Heroes who were introduced or listed. */
  private readonly met = new WeakSet<EntityCard>();

  constructor() {
    super(view('zhaohuan2'));
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { strict4Close: true, isMoment: true, noTween: true });
  }

  /**
   * If one of the rarest heroes has joined with these goods, introduces the best of them before the
   * list. Returns whether there is nothing else to list.
   */
  arriveBefore(goods: readonly Got[]): boolean {
    const joined = goods
      .map(({ dwBaseId, itemid }) => CmnTable.GetItemLB(dwBaseId || itemid || 0)?.cardID ?? 0)
      .filter((id) => EntityCardMgr.getMe().GetCardByID(id).some(this.isNewcomer, this));
    // The others are in the list. A later contract of theirs must not introduce them.
    for (const id of joined) this.meet(id);
    const heroes = joined.map((id) => CardUtils.getNewCard(id)).filter(({ Tpl }) => stormOf(Tpl));
    const [best] = heroes.sort((one, other) => other.Tpl.zizhi - one.Tpl.zizhi);
    if (!best || this.isOpen || this.isComing) return false;
    const [{ dwCount, itemcount } = {}] = goods;
    const isAlone = goods.length === 1 && (dwCount || itemcount || 1) === 1;
    this.open(best);
    return isAlone;
  }

  /** Whether a hero has joined since the login. Contracts in the bag have brought nobody yet. */
  private isNewcomer(hero: EntityCard): boolean {
    return !!hero.objData.isNew && !this.met.has(hero);
  }
  private meet(template: number) {
    for (const own of EntityCardMgr.getMe().GetCardByID(template)) this.met.add(own);
  }

  override Draw() {
    const hero = this.m_Data!;
    this.meet(hero.CardID);
    this.clear();
    this.openedAt = mainTimer.now;
    this.uiView!.listSkill.mouseEnabled = false;
    this.drawHero(hero);
    const { boxModel, boxStorm, ani1, ani2 } = this.uiView!;
    this.figure = boxModel.addChild(FeatureUtils.getFigure(hero, HEIGHT));
    boxModel.filters = WHITE;
    boxModel.scale(SMALL, SMALL);
    ani1.play();
    // Hides the texts until the hero appears.
    ani2.play(0, false);
    ani2.stop();

    const storm = stormOf(hero.Tpl);
    const files = [resPath('avatar', hero.ModelUI, `${hero.ModelUI}.sk`)];
    if (storm) {
      const preloaded = loadStorm(boxStorm, storm);
      preloaded.visible = false;
      this.effects.push(preloaded);
      files.push(preloaded.url!);
    }
    // Only summons preload their heroes.
    onceLoaded(this, files, this.begin);
  }

  private begin() {
    const hero = this.m_Data!;
    this.ignoreSkills();
    this.stepOut(hero);
    this.shine(hero);
    this.storm(hero);
    this.uiView!.ani2.play(0, false);
  }

  private drawHero({ Tpl, Name, FakeCamp, job, XingLev }: EntityCard) {
    const lay = this.uiView!;
    lay.labSuperName.text = Name;
    lay.imgZiZhi.skin = resPath('uiBaseImg', `${aptitudeOf(Tpl)}.png`);
    lay.imgType.skin = CardCampType.pictureOf(FakeCamp);
    lay.imgJob.skin = CardJobDefine.pictureOf(job);
    lay.labPos.text = CardJobDefine.nameOf(job);
    lay.listStar.Star = XingLev;
    lay.listSkill.array = StrUtils.GetNumArrParm2(Tpl.showSkills).map(([id, level]) =>
      new EntitySkill(id, level).readTbl(),
    );
  }

  private stepOut(hero: EntityCard) {
    const { boxModel } = this.uiView!;
    Tween.to(boxModel, { scaleX: FULL, scaleY: FULL }, GROW_MS, {
      ease: Ease.backOut,
      delay: GROW_MS,
    });
    mainTimer.once(stormOf(hero.Tpl) ? STRIKE_MS : WHITE_MS, this, this.takeColour);
  }
  private takeColour() {
    this.uiView!.boxModel.filters = [];
  }

  /** The rarest heroes appear with a storm, others with a spoken line. */
  private storm(hero: EntityCard) {
    const { boxStorm, imgShade } = this.uiView!;
    const storm = stormOf(hero.Tpl);
    imgShade.visible = !!storm;
    if (!storm) return this.speak(hero);
    mainTimer.once(storm.delay, this, this.burstStorm, [storm]);
    Tween.to(boxStorm, { scaleX: SWELL, scaleY: SWELL }, SWELL_MS);
    this.figure!.clock = mainTimer;
    this.figure!.MoveAPlay(false, 'cast2');
    mainTimer.once(SOUND_MS, this, this.roar, [hero]);
    mainTimer.once(STRIKE_MS, this, this.push);
    mainTimer.once(VOICE_MS, this, this.speak, [hero]);
    mainTimer.once(REST_MS, this, this.rest);
  }
  private burstStorm(storm: Storm) {
    this.effects.push(burstStorm(this.uiView!.boxStorm, storm));
  }
  private roar({ Tpl }: EntityCard) {
    this.keep(GlobalRef.s_Sound.PlayEffVoice(greatSound(Tpl)));
  }
  private push() {
    const { boxStorm, boxModel } = this.uiView!;
    for (const box of [boxStorm, boxModel]) shake(box, PUSH, PUSH_MS);
  }
  private rest() {
    this.figure!.MoveAPlay(true, 'idle', true);
  }

  private shine({ Tpl }: EntityCard) {
    const { boxLineEff, boxRareEff } = this.uiView!;
    boxRareEff.visible = isSuperRare(Tpl);
    this.light(boxLineEff, 11033);
    if (boxRareEff.visible) mainTimer.once(SEAL_MS, this, this.light, [boxRareEff, 11028]);
    const motion = LETTERS.find(([least]) => Tpl.zizhi >= least)?.[1];
    if (motion) mainTimer.once(LETTERS_MS, this, this.burst, [motion]);
  }
  private burst(motion: string) {
    const burst = EffUtils.playSkEffect(this.uiView!.zizhi, 11100, motion, true);
    this.effects.push(burst);
    Tween.to(burst, { alpha: 0 }, BURST_MS, { ease: Ease.quadIn });
  }
  /** Plays an effect's intro, then loops it. */
  private light(box: Views['zhaohuan2']['boxLineEff'], id: number) {
    const effect = EffUtils.playSkEffect(box, id, 'show');
    effect.once('stopped', effect, effect.play, ['loop', true]);
    this.effects.push(effect);
  }

  private speak({ XingLev, Tpl }: EntityCard) {
    if (XingLev >= BEST) this.keep(speak(Tpl));
  }
  private keep(sound: Channel | undefined) {
    if (sound) this.sounds.push(sound);
  }

  private clear() {
    const { boxStorm, boxModel } = this.uiView!;
    mainTimer.clearAll(this);
    for (const box of [boxStorm, boxModel]) {
      stopShake(box);
      Tween.clearAll(box);
    }
    boxStorm.scale(1, 1);
    this.figure?.destroy();
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
    for (const sound of this.sounds) sound.stop();
    this.sounds = [];
  }

  override Closed() {
    this.clear();
    this.uiView!.ani1.stop();
    classOf('SumAniPanel').getMe().playHeroAni();
  }

  override MClick({ target }: PointerInput) {
    const { btnShare, btnReborn, listSkill } = this.uiView!;
    if (target === btnShare) classOf('LayHeroComment').getMe().open(this.m_Data!);
    else if (target === btnReborn) classOf('TipHeroStory').getMe().open(this.m_Data!);
    else if (isWithin(target, listSkill)) return;
    else if (mainTimer.now - this.openedAt > LEAST_MS) this.TurnOff();
    else this.ignoreSkills();
  }

  /** Players who summon again and again still tap where a skill has appeared. */
  private ignoreSkills() {
    this.uiView!.listSkill.mouseEnabled = false;
    mainTimer.once(PAUSE_MS, this, this.offerSkills);
  }
  private offerSkills() {
    this.uiView!.listSkill.mouseEnabled = true;
  }
}

/** Whether the tap was within the area, such as on a skill. */
function isWithin(node: PointerInput['target'] | null, area: PointerInput['target']): boolean {
  return !!node && (node === area || isWithin(node.parent, area));
}

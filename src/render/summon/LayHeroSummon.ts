/** Announces a rare hero: he steps out of the light, first white, then in his colours, with his name and what he can do. */

import { classOf } from '#classes';
import { brightness, type Channel, Ease, mainTimer, type PointerInput, Tween } from '#engine';
import { CardCampType, CardJobDefine } from '#enmu/card';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { FeatureUtils, type Figure } from '#logic/entity/FeatureUtils';
import { resPath } from '#logic/loader/resTypes';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import type { AniSK } from '../eff/animate/AniSK';
import { EffUtils } from '../eff/EffUtils';
import { aptitudeOf, isSuperRare } from '../icon/heroMarks';
import { StageMgr } from '../StageMgr';
import { speak } from '../sound/heroVoice';
import { TipsCmn } from '../tips/TipsCmn';

const HEIGHT = 640;
const WHITE = [brightness(255)];
/** How long he is only a light, and how he grows, in ms. */
const WHITE_MS = 350;
const GROW_MS = 200;
const SMALL = 0.8;
const FULL = 0.9;
/** Before he is there to be seen, no tap sends him away. */
const LEAST_MS = 700;

/** When the letters fall on the picture; a light bursts behind them then, and is gone at once. */
const LETTERS_MS = 600;
const BURST_MS = 400;
/** That light, by aptitude. */
const LETTERS = [
  [120, 'texiao4'],
  [110, 'texiao3'],
  [100, 'texiao2'],
  [93, 'texiao1'],
] as const;
const BEST = 5;

export class LayHeroSummon extends TipsCmn<Views['zhaohuan2'], EntityCard> {
  private figure: Figure | undefined;
  private effects: AniSK[] = [];
  private voice: Channel | undefined;
  private openedAt = 0;

  constructor() {
    super(view('zhaohuan2'));
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { strict4Close: true, isMoment: true, noTween: true });
  }

  override Draw() {
    const hero = this.m_Data!;
    this.clear();
    this.openedAt = mainTimer.now;
    this.drawHero(hero);
    this.stepOut(hero);
    this.shine(hero);
    this.speak(hero);
    this.uiView!.ani1.play();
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
    this.figure = boxModel.addChild(FeatureUtils.getFigure(hero, HEIGHT));
    boxModel.filters = WHITE;
    boxModel.scale(SMALL, SMALL);
    Tween.to(boxModel, { scaleX: FULL, scaleY: FULL }, GROW_MS, {
      ease: Ease.backOut,
      delay: GROW_MS,
    });
    mainTimer.once(WHITE_MS, this, this.takeColour);
  }
  private takeColour() {
    this.uiView!.boxModel.filters = [];
  }

  private shine({ Tpl }: EntityCard) {
    const { boxLineEff, boxRareEff } = this.uiView!;
    boxRareEff.visible = isSuperRare(Tpl);
    this.light(boxLineEff, 11033);
    if (boxRareEff.visible) this.light(boxRareEff, 11028);
    const motion = LETTERS.find(([least]) => Tpl.zizhi >= least)?.[1];
    if (motion) mainTimer.once(LETTERS_MS, this, this.burst, [motion]);
  }
  private burst(motion: string) {
    const burst = EffUtils.playSkEffect(this.uiView!.zizhi, 11100, motion, true);
    this.effects.push(burst);
    Tween.to(burst, { alpha: 0 }, BURST_MS, { ease: Ease.quadIn });
  }
  /** Comes in, and then goes on shining. */
  private light(box: Views['zhaohuan2']['boxLineEff'], id: number) {
    const effect = EffUtils.playSkEffect(box, id, 'show');
    effect.once('stopped', effect, effect.play, ['loop', true]);
    this.effects.push(effect);
  }

  private speak({ XingLev, Tpl }: EntityCard) {
    if (XingLev >= BEST) this.voice = speak(Tpl);
  }

  private clear() {
    mainTimer.clearAll(this);
    Tween.clearAll(this.uiView!.boxModel);
    this.figure?.destroy();
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
    this.voice?.stop();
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
    else if (!isWithin(target, listSkill) && mainTimer.now - this.openedAt > LEAST_MS)
      this.TurnOff();
  }
}

/** A tap on a skill tells of that. */
function isWithin(node: PointerInput['target'] | null, area: PointerInput['target']): boolean {
  return !!node && (node === area || isWithin(node.parent, area));
}

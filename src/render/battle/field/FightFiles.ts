/**
 * Preloads the figures, effects and names of a fight, and releases those that no later round needs.
 */

import { handler, loader } from '#engine';
import { CardCampType } from '#enmu/card';
import { CretKind } from '#enmu/role/CretKind';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { ResHolder } from '#logic/loader/ResHolder';
import { resPath } from '#logic/loader/resTypes';
import { TaskLoader } from '#logic/loader/TaskLoader';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbCardActions, pbSingleRound, pbStatusChange } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { holderOf } from '../../eff/animate/AniSKBase';
import { COVER } from '../action/ActionStory';
import { skillOf } from '../action/makeAction';
import type { FProcMgr } from '../FProcMgr';
import { actionsOf, type FightAction } from '../fightRecord';
import { groundOf } from '../groundOf';
import { LORD } from './Fighters';
import { FONTS } from './Numbers';
import { headPicture } from './names';
import { BLOW_SOUNDS, soundsOf } from './Spotlight';

/** Effects that any fight may need at any moment. */
const ALWAYS = ['11011', '11071', '1170'];
/** Effects of a helper's entrance. */
const ENTRANCE = ['1171', '1172', '1173', '1174'];

/**
 * Used for plain images only. Skeleton files take their references from `holderOf` instead, so
 * `load` and `release` both split by `isPicture`.
 */
const pictures = LoaderTaskFactory.me.GetLoader('uiAtlasClip');
const GROUNDS = 'map/';
const isPicture = (url: string) => /\.(png|jpg)$/.test(url);

/**
 * `prepare` compares the files that two rounds need with those already held, and `load` takes one
 * reference per new url. Files that aren't in memory yet go through `await`, and `onLoaded`
 * reports each of them to the field. Fighters must be enlisted before `prepare` runs, because
 * figures and lords are read from them.
 */
export class FightFiles {
  /**
   * Urls on which this object has a reference. Each url is added once in `load` and given back
   * once in `release`, so the references stay balanced.
   */
  private readonly held = new Set<string>();
  /**
   * Urls that the fight still waits for. Pictures other than the ground never get in here.
   */
  private loading = new Set<string>();
  private requested = 0;

  constructor(private readonly field: FProcMgr) {}

  /** Loading progress from 0 to 1. */
  get progress(): number {
    // With 8 files requested and 2 still loading, this gives 1 - 2 / 8 = 0.75. If nothing had to
    // be requested, it is 1, which also avoids dividing by zero.
    return this.requested ? 1 - this.loading.size / this.requested : 1;
  }
  get isReady(): boolean {
    return !this.loading.size;
  }

  /** Loads the files for a round and the next one, and releases all others. */
  prepare(round: number) {
    // Rounds count from 1, the array from 0: round 3 takes the indexes 2 and 3, that is rounds 3
    // and 4. Round 0 gives only the first round, and the last round gives just itself.
    const rounds = this.field.FInfo!.rounds.slice(Math.max(0, round - 1), round + 1);
    // The set removes duplicates and keeps the order of insertion, so the ground is requested
    // first.
    const needed = new Set([
      groundOf(this.field.InsLB),
      ...this.figures(),
      ...this.field.lords.pictures,
      ...effectFiles(this.field.lords.figures()),
      ...rounds.flatMap((one) => this.filesIn(one)),
    ]);
    // Deleting from a set while iterating over it is well defined in JavaScript. Files that are
    // needed again stay held, so `load` skips them below.
    for (const url of this.held) if (!needed.has(url)) this.release(url);
    this.requested = 0;
    for (const url of needed) this.load(url);
    // Fonts bypass `held`: they don't count towards the progress, and `release` never sees them.
    for (const font of FONTS) loader.load(resPath('bitmapFont', font), 'bitmapFont');
    this.preloadSounds(rounds);
  }

  /** Preloads sounds. The fight doesn't wait for them, but the first blow should be audible. */
  private preloadSounds(rounds: readonly pbSingleRound[]) {
    const skills = rounds.flatMap(({ allaction }) => this.skillsOf(allaction));
    const files = skills.flatMap((skill) => soundsOf(skill).map(({ file }) => file));
    const { sounds } = this.field.lords;
    GlobalRef.s_Sound.preload(...new Set([...Object.values(BLOW_SOUNDS), ...sounds, ...files]));
  }

  clear() {
    for (const url of this.held) this.release(url);
    // A callback that arrives after this no longer finds its url in `loading`, so it doesn't
    // notify the field.
    this.loading.clear();
  }

  /**
   * Frees unused files immediately, except those that the player's heroes need in every fight: the
   * next one may start soon.
   */
  freeOthers() {
    // Without a last fight there are no actions, and only the figures, the lord's effects and
    // those in `ALWAYS` are kept.
    const { rounds = [] } = this.field.m_LastFight ?? {};
    const actions = rounds
      .flatMap(({ allaction }) => actionsOf(allaction))
      .filter(({ tmpid }) => this.field.GetCard(tmpid)?.isplayerteam);
    const own = this.field.fighters.all.filter(({ isplayerteam }) => isplayerteam);
    const needed = new Set([
      ...this.figures(own),
      ...effectFiles([
        ...ALWAYS,
        ...this.field.lords.figures(true),
        ...this.effectsOf({ actions }),
      ]),
      ...this.namesOf({ actions }),
    ]);
    ResHolder.clearCheckingRes(needed);
    TaskLoader.RunCleanNoneRef(true, needed);
  }

  private load(url: string) {
    // Files kept from the previous round end here, so they don't get a second reference.
    if (this.held.has(url)) return;
    this.held.add(url);
    if (isPicture(url)) {
      // Pictures load while the fighters walk in. The fight waits only for the ground.
      pictures.AddTaskRefOnce_Url(this, url);
      if (!url.startsWith(GROUNDS) || loader.get(url)) pictures.RunWithUrl(url);
      else this.await(url, 'uiAtlasClip');
      return;
    }
    holderOf(url).checkAddRef(this);
    // Files that the loader already has are not counted, so a round whose files are all present is
    // ready at once.
    if (!loader.get(url)) this.await(url, url.startsWith('avatar') ? 'avatar' : 'effect');
  }

  private await(url: string, kind: 'avatar' | 'effect' | 'uiAtlasClip') {
    this.requested++;
    // Must come before the loader runs: if it calls back immediately, `onLoaded` has to find the
    // url here.
    this.loading.add(url);
    LoaderTaskFactory.me.GetLoader(kind).RunWithUrl(url, handler(this, this.onLoaded, [url]));
  }

  /** Also called for missing files: the fight continues without them. */
  private onLoaded(url: string) {
    // `delete` returns true only the first time, so the field hears of each awaited file once.
    if (this.loading.delete(url)) this.field.fileLoaded();
  }

  private release(url: string) {
    // The url decides the branch here just as in `load`, so the reference goes back to where it
    // was taken.
    this.held.delete(url);
    if (isPicture(url)) pictures.DelTaskRefOnce_Url(this, url);
    else holderOf(url).checkDelRef(this);
  }

  /** Figures of the fighters, and their heads for the turn order. */
  private figures(fighters = this.field.fighters.all): string[] {
    // Lords have no avatar or head here; `prepare` and `freeOthers` add their figures as effects.
    const standing = fighters.filter(({ cardpos }) => cardpos !== LORD);
    return standing.flatMap(({ cardid, fashionTpl }) => {
      const table = GetLB(cardid >= 1_000_000 ? 'guaiwu_cp' : 'cards_cp');
      // `||` rather than `??`, so that a skin with an empty model falls back to the fighter's own.
      // If the table has no model either, `figure` returns no file.
      const model = fashionTpl?.modelScene || table.getDetail(cardid)?.sceneModel;
      return [...figure(model), headPicture(cardid)];
    });
  }

  private filesIn({ allaction, statuseffects, endstatuseffects }: pbSingleRound): string[] {
    const between = [...statuseffects, ...endstatuseffects];
    // Statuses can trigger actions of their own before and after the round's main ones, so their
    // effects and names are needed too.
    const lists = [allaction, ...between.map((one) => one.statusactions)];
    const ids = new Set([
      ...ALWAYS,
      ...lists.flatMap((list) => this.effectsOf(list)),
      ...between.flatMap((one) => this.statesIn(one.selfstatuschange)),
    ]);
    const steps = actionsOf(allaction).flatMap(({ tpl }) => tpl ?? []);
    // One cover serves the whole round, so a single step with an effect is enough to request it.
    const covers = steps.some(({ effID }) => !StrUtils.isEmpty(effID)) ? [COVER] : [];
    return [...effectFiles(ids), ...covers, ...lists.flatMap((list) => this.namesOf(list))];
  }

  /** Pictures of skill names, and portraits for close-ups. */
  private namesOf(list: pbCardActions | null | undefined): string[] {
    return actionsOf(list).flatMap((action) => {
      const { castWord, ultimateWord } = skillOf(this.field, action) ?? {};
      const words = [castWord, ultimateWord].filter((word) => !StrUtils.isEmpty(word));
      const { cardid = 0 } = this.field.GetCard(action.tmpid) ?? {};
      // Only skills with an ultimate word show a close-up, so other casters add no portrait.
      const caster = StrUtils.isEmpty(ultimateWord)
        ? undefined
        : CretKind.GetCardOrMonLoaderBase(cardid);
      return [...words.map((word) => resPath('icon', `${word}.png`)), ...figure(caster?.uiModel)];
    });
  }

  private effectsOf(list: pbCardActions | null | undefined): string[] {
    // The entrance effects are the same for every helper, so one replacement in the list adds them
    // once.
    const hasEntrance = actionsOf(list).some(({ replaceinfo }) => replaceinfo);
    const ofSkills = this.skillsOf(list).flatMap((skill) => {
      const { castEff, flyEff, beatEff, explodeEff, fullScreenEff, moveEff, beatenEffOnce } = skill;
      const lists = [castEff, flyEff, beatEff, explodeEff, fullScreenEff, moveEff, beatenEffOnce];
      return lists.flatMap(idsIn);
    });
    const ofStates = actionsOf(list).flatMap((action) => this.statesOf(action));
    return [...(hasEntrance ? ENTRANCE : []), ...ofSkills, ...ofStates];
  }

  /** Effects of the statuses that an action gives to its targets and the actor. */
  private statesOf({ castskills, selfstatuschange }: FightAction): string[] {
    const targets = castskills?.targets ?? [];
    const effects = targets.flatMap((one) => [one.maineffect, ...(one.specialeffects ?? [])]);
    // Either part can be missing in the record; `statesIn` turns a missing change into an empty
    // list.
    const changes = [selfstatuschange, ...effects.map((one) => one?.statuschange)];
    return changes.flatMap((change) => this.statesIn(change));
  }
  private statesIn(change: pbStatusChange | null | undefined): string[] {
    return (change?.changeInfo ?? []).flatMap(({ statusid, statuslv, tmpid }) => {
      const status = this.field.statuses.row(statusid, statuslv);
      // A status without a row in the table adds no files.
      if (!status) return [];
      const { effID, toggleEff, stackableEff, isRise } = status;
      // One entry per number of plies, joined by commas. A missing value becomes one empty string,
      // which `idsIn` drops.
      const ofPlies = (stackableEff ?? '').split(',');
      const light = isRise ? this.lightOf(tmpid) : undefined;
      return [effID, toggleEff, ...ofPlies, light?.effID].flatMap(idsIn);
    });
  }
  /** Status with the camp's light, which ascended fighters show. */
  private lightOf(tmpid: number) {
    const camp = CretKind.GetCardOrMonLoaderBase(this.field.GetCard(tmpid)?.cardid ?? 0)?.camp ?? 0;
    // `find` returns the rows of one status, of which the last is used.
    return GetLB('zhuangtai_cp').find(CardCampType.getCampBuffID(camp))?.at(-1);
  }

  private skillsOf(list: pbCardActions | null | undefined) {
    return actionsOf(list).flatMap((action) => skillOf(this.field, action) ?? []);
  }
}

/**
 * A missing model gives an empty list, so callers can spread the result without checking.
 */
const figure = (model: string | undefined) =>
  model ? [resPath('avatar', model, `${model}.sk`)] : [];

const effectFiles = (ids: Iterable<string>) =>
  [...ids].map((id) => resPath('effect', id, `${id}.sk`));

/** Parses the ids of effects, written as "id_x_y" and joined by "|". */
function idsIn(effects: string | undefined): string[] {
  if (StrUtils.isEmpty(effects)) return [];
  // "1170_0_2|1171_1_0" gives "1170" and "1171"; what follows the first underscore doesn't matter
  // for loading.
  return effects!.split('|').map((one) => one.split('_')[0]!);
}
